import type { DadosDaMontra } from '@/client/montra/dados';
import { eDeHoje } from '@/rules/bookings/inicio';
import { caducou } from '@/rules/bookings/windows';
import { estadoDaSentinela } from '@/rules/flash/timing';
import { compareText } from '@/rules/intl';
import { COMMISSION_BPS } from '@/rules/money/commission';
import { numero } from '@/rules/money/numero';
import { opcaoEfetiva } from '@/rules/money/payout';
import type { Row } from '@/rules/records/database';
import type { MassagistaPorLink } from '@/rules/records/massagista';
import { alcancavelPorLink, apareceNaProcura } from '@/rules/therapist/visibilidade';
import { ymdLocal } from '@/rules/time/calendario';
import { carteiraDe } from '@/rules/wallet/carteira';
import {
  type Conta,
  contarAbertas,
  type ExtrasDaMontra,
  entradaDaConta,
  type MarcacaoAberta,
  montraPropria,
  visibilidadeDe,
} from '../account/conta';

/** All but `abertas` may be unknown. */
export type LeiturasDaPagina = {
  abertas: MarcacaoAberta[];
  conta: Conta | null;
  /** The row that clients see, if any, and what stands beside it. */
  publica: [MassagistaPorLink | null, ExtrasDaMontra] | null;
  /** The paid and released bookings, each with its transfer. */
  comDinheiro: (Parameters<typeof carteiraDe>[0][number] & Row<'bookings', 'comissao_bps'>)[] | null;
};

/** What is null is unknown, and its cards wait. */
export type DadosDaPagina = ReturnType<typeof paginaDe>;

export const comissaoDe = ({ perfil }: Conta) => numero(perfil.comissao_bps) || COMMISSION_BPS;

export function paginaDe({ abertas, conta, publica, comDinheiro }: LeiturasDaPagina, nowMs: number) {
  const { porResponder, porConfirmar } = contarAbertas(abertas, nowMs);

  return {
    abertas,
    pedidos: porResponder,
    porConfirmar,
    conta: conta && contaDaPagina(conta),
    carteira:
      conta &&
      comDinheiro &&
      carteiraDe(comDinheiro, opcaoEfetiva(conta.perfil.payout_option), nowMs, comissaoDe(conta)),
    vista: conta && publica && vistaDaPagina(conta, publica, nowMs),
  };
}

/** Today's accepted sessions, paid or not, in order. */
export function sessoesDeHoje(abertas: readonly MarcacaoAberta[], nowMs: number): MarcacaoAberta[] {
  const diaDoAparelho = ymdLocal(new Date(nowMs));
  return abertas
    .filter((m) => m.status === 'accepted' && eDeHoje(m, nowMs, diaDoAparelho) && !caducou(m, nowMs))
    .sort((a, b) => compareText(a.starts_at, b.starts_at));
}

function contaDaPagina(conta: Conta) {
  const { slug, discoverable } = conta.perfil;
  return {
    menu: conta.services.map(({ service, duration_min, price_eur }) => ({
      service,
      duration: duration_min,
      price: price_eur,
    })),
    entrada: entradaDaConta(conta),
    /** Null while the link would not open the page. */
    slug: alcancavelPorLink(visibilidadeDe(conta)) ? slug : null,
    listado: discoverable,
  };
}

function vistaDaPagina(
  conta: Conta,
  [porLink, extras]: NonNullable<LeiturasDaPagina['publica']>,
  nowMs: number,
) {
  const { sentinel_on, sentinel_on_since } = conta.perfil;
  const verifiedCerts = porLink?.verified_certs ?? [];
  // The search goes by the certificates that clients can see; the onboarding steps by the therapist's own.
  const naProcura = apareceNaProcura({
    ...visibilidadeDe(conta),
    temCertificadoVerificado: verifiedCerts.length > 0,
  });
  const montra: DadosDaMontra = {
    ...montraPropria(conta, extras),
    // The audience note is addressed to clients.
    accepts_gender: null,
    ...(porLink && {
      verifiedCerts,
      formacoes: porLink.formacoes,
      avgRating: porLink.avg_rating,
      reviewCount: porLink.review_count,
      recommendPct: porLink.recommend_pct,
      recommendCount: porLink.recommend_count,
    }),
  };
  return {
    montra,
    naProcura,
    /** Means nothing out of the search. */
    sentinela: estadoDaSentinela(sentinel_on, sentinel_on_since, nowMs).estado === 'ligada',
  };
}
