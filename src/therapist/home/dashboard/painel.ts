import type { PasseReply } from '@/pass/replies';
import { eur } from '@/rules/money/eur';
import { ficaContigo } from '@/rules/money/ficaContigo';
import type { PayoutOption } from '@/rules/money/payout';
import { primeiroNome } from '@/rules/text/nomes';
import { passosDaEntrada } from '@/rules/therapist/passosDaEntrada';
import { apareceNaProcura, motivoForaDaProcura } from '@/rules/therapist/visibilidade';
import {
  CONTA_VAZIA,
  type Conta,
  contarAbertas,
  entradaDaConta,
  type MarcacaoAberta,
  visibilidadeDe,
} from '../account/conta';
import { disponivel, type MilestoneCreditCarteira } from '../cards/creditos';

type Acessorios = {
  /** Null while clients cannot reach the page. */
  slug: string | null;
  /** Null while unknown, or while it is unknown whether the pass takes the place of the milestones. */
  totalFeitas: number | null;
  passe: PasseReply | null;
  credits: MilestoneCreditCarteira[];
};

export type DadosDoPainel = ReturnType<typeof painelDe>;

export const SEM_ACESSORIOS: Acessorios = { slug: null, totalFeitas: null, passe: null, credits: [] };

export function painelDe(
  lida: Conta | null,
  abertas: MarcacaoAberta[],
  acessorios: Acessorios,
  nowMs: number,
) {
  const conta = lida ?? CONTA_VAZIA;
  const { perfil, services, availability, certificados } = conta;
  const precos = services.map(({ price_eur }) => price_eur);
  const { aguardaPagamento, ...contagens } = contarAbertas(abertas, nowMs);
  return {
    ...acessorios,
    ...contagens,
    full_name: perfil.full_name ?? '',
    headline: perfil.headline,
    bio: perfil.bio,
    avatar_url: perfil.avatar_url,
    priceMin: precos.length > 0 ? Math.min(...precos) : null,
    priceMax: precos.length > 0 ? Math.max(...precos) : null,
    verifiedCerts: certificados.filter(({ status }) => status === 'verified').map(({ type }) => type),
    availableDays: new Set(availability.map(({ weekday }) => weekday)).size,
    /** Accepted bookings that cannot be paid until payouts are connected. */
    aEsperaDePagamentos: perfil.stripe_onboarded ? 0 : aguardaPagamento,
    /** Null while the account is unknown: its cards wait. */
    entrada: lida && entradaDaConta(lida),
    visibilidade: visibilidadeDe(conta),
  };
}

export const PAINEL_VAZIO = painelDe(null, [], SEM_ACESSORIOS, 0);

/** Which of the dashboard's cards show. */
export function cartoesDe({ entrada, visibilidade, bio, credits, passe }: DadosDoPainel) {
  const visivel = apareceNaProcura(visibilidade);
  const passos = !entrada || passosDaEntrada(entrada).mostrar;
  const perfilCompleto = !!entrada?.temMenu && Boolean(bio);
  const contaCompleta = perfilCompleto && visibilidade.kycAprovado && entrada.cert && entrada.stripe;
  return {
    visivel,
    passos,
    perfilCompleto,
    creditos: credits.some(disponivel) && passe?.valesAtivos !== false,
    foraDaProcura: contaCompleta ? motivoForaDaProcura(visibilidade) : null,
    pagamentos: !passos && !entrada.stripe,
  } as const;
}

type Utilizador = { email?: string; user_metadata?: Record<string, unknown> };

export function nomeDaSaudacao(fullName: string, user: Utilizador | null | undefined): string {
  const { full_name, name } = user?.user_metadata ?? {};
  return primeiroNome(fullName, full_name, name, user?.email?.split('@')[0]);
}

/** What the therapist keeps of their price range: "50,21–137,38 €". */
export function textoDoLiquido(min: number, max: number, opcao: PayoutOption, bps: number): string {
  const liquido = (preco: number) => eur(ficaContigo(preco, 0, null, opcao, bps));
  return min === max ? liquido(min) : `${liquido(min).replace(' €', '')}–${liquido(max)}`;
}
