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
import type { EstadoDaEntrada } from '@/rules/therapist/passosDaEntrada';
import { alcancavelPorLink, apareceNaProcura } from '@/rules/therapist/visibilidade';
import { ymdLocal } from '@/rules/time/calendario';
import { type Carteira, carteiraDe } from '@/rules/wallet/carteira';
import type { ItemDoMenu } from '@/therapist/bookings/proposal/PropostaCard';
import {
  type Conta,
  contarAbertas,
  type ExtrasDaMontra,
  entradaDaConta,
  type MarcacaoAberta,
  montraPropria,
  visibilidadeDe,
} from '../account/conta';

export type LeiturasDaPagina = {
  conta: Conta;
  porLink: MassagistaPorLink | null;
  extras: ExtrasDaMontra;
  abertas: MarcacaoAberta[];
  /** The paid and released bookings, each with its transfer. */
  comDinheiro: (Parameters<typeof carteiraDe>[0][number] & Row<'bookings', 'comissao_bps'>)[];
};

export type DadosDaPagina = {
  montra: DadosDaMontra;
  menu: ItemDoMenu[];
  entrada: EstadoDaEntrada;
  carteira: Carteira;
  /** Null while the link would not open the page. */
  slugProprio: string | null;
  listado: boolean;
  /** Today's accepted sessions, paid or not, in order. */
  hoje: MarcacaoAberta[];
  pedidos: number;
  porConfirmar: number;
  naProcura: boolean;
  /** Null out of the search, where the watch means nothing. */
  sentinela: boolean | null;
};

export const comissaoDe = ({ perfil }: Conta) => numero(perfil.comissao_bps) || COMMISSION_BPS;

export function paginaDe(leituras: LeiturasDaPagina, nowMs: number): DadosDaPagina {
  const { conta, porLink, extras, abertas, comDinheiro } = leituras;
  const { perfil } = conta;
  const verifiedCerts = porLink?.verified_certs ?? [];
  // The search goes by the certificates that clients can see; the onboarding steps by the therapist's own.
  const naProcura = apareceNaProcura({
    ...visibilidadeDe(conta),
    temCertificadoVerificado: verifiedCerts.length > 0,
  });
  const sentinela = estadoDaSentinela(perfil.sentinel_on, perfil.sentinel_on_since, nowMs);
  const { porResponder, porConfirmar } = contarAbertas(abertas, nowMs);
  const diaDoAparelho = ymdLocal(new Date(nowMs));

  return {
    montra: {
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
    },
    menu: conta.services.map(({ service, duration_min, price_eur }) => ({
      service,
      duration: duration_min,
      price: price_eur,
    })),
    entrada: entradaDaConta(conta),
    carteira: carteiraDe(comDinheiro, opcaoEfetiva(perfil.payout_option), nowMs, comissaoDe(conta)),
    slugProprio: alcancavelPorLink(visibilidadeDe(conta)) ? perfil.slug : null,
    listado: perfil.discoverable,
    hoje: abertas
      .filter((m) => m.status === 'accepted' && eDeHoje(m, nowMs, diaDoAparelho) && !caducou(m, nowMs))
      .sort((a, b) => compareText(a.starts_at, b.starts_at)),
    pedidos: porResponder,
    porConfirmar,
    naProcura,
    sentinela: naProcura ? sentinela.estado === 'ligada' : null,
  };
}
