import { eDeHoje } from '@/rules/bookings/inicio';
import { caducou, isBookingFinished } from '@/rules/bookings/windows';
import type { PayoutOption } from '@/rules/money/payout';
import { agoraDeRelogioMs } from '@/rules/time/relogio';
import { centimosDe } from '@/rules/wallet/dinheiro';
import type { MarcacaoDoMassagista } from './marcacoes';

const CHAVES = ['hoje', 'porResponder', 'ativas', 'historico'] as const;

/** Stands among today's sessions, between those that have begun and those to come. */
const AGORA = { id: '__now__', status: '__now__' } as const;

export type Seccao = {
  key: (typeof CHAVES)[number];
  marcacoes: MarcacaoDoMassagista[];
  /** The bookings and, in today's section, the now marker. */
  data: (MarcacaoDoMassagista | typeof AGORA)[];
};

function seccaoDe(m: MarcacaoDoMassagista, agoraMs: number): Seccao['key'] {
  if (caducou(m, agoraMs)) return 'historico';
  if (m.status === 'pending') return 'porResponder';
  const dePe = m.status === 'accepted' || m.status === 'completed';
  if (dePe && eDeHoje(m, agoraMs)) return 'hoje';
  return isBookingFinished(m, agoraMs) ? 'historico' : 'ativas';
}

function comAgora(deHoje: MarcacaoDoMassagista[], agoraMs: number): Seccao['data'] {
  const comecadas = deHoje.filter((m) => Date.parse(m.starts_at) <= agoraDeRelogioMs(agoraMs));
  return [...comecadas, AGORA, ...deHoje.slice(comecadas.length)];
}

/** The sections that have bookings. `rows` come latest first, which only the history keeps. */
export function seccoesDoMassagista(rows: readonly MarcacaoDoMassagista[], agoraMs: number): Seccao[] {
  const grupos: Record<Seccao['key'], MarcacaoDoMassagista[]> = {
    hoje: [],
    porResponder: [],
    ativas: [],
    historico: [],
  };
  for (const m of rows) grupos[seccaoDe(m, agoraMs)].push(m);

  return CHAVES.filter((key) => grupos[key].length > 0).map((key) => {
    const marcacoes = key === 'historico' ? grupos[key] : grupos[key].reverse();
    return { key, marcacoes, data: key === 'hoje' ? comAgora(marcacoes, agoraMs) : marcacoes };
  });
}

/** What the sessions that have been paid for leave the therapist, in cents. */
export function noBolsoCents(marcacoes: readonly MarcacaoDoMassagista[], opcao: PayoutOption, bps: number) {
  return marcacoes
    .filter((m) => m.payment_status === 'paid' || m.payment_status === 'released')
    .reduce((total, m) => total + centimosDe(m, opcao, bps), 0);
}
