import { COMMISSION_BPS } from '@/rules/money/commission';
import type { PayoutOption } from '@/rules/money/payout';
import type { Booking } from '@/rules/records/booking';
import { sessaoTerminou } from '@/rules/time/relogio';
import { DAY_MS } from '@/rules/time/units';
import { centimosDe, type MarcacaoComDinheiro, type Transferencia, transferenciaDe } from './dinheiro';

/** How long the card processor holds released money before it can leave for the bank. */
export const TRAVA_STRIPE_DIAS = 7;

const ESTADOS = ['retido', 'porConfirmar', 'emFila', 'aCaminho', 'enviado'] as const;
export type EstadoDaCarteira = (typeof ESTADOS)[number];

export type LinhaDaCarteira = {
  estado: EstadoDaCarteira;
  eur: number;
  n: number;
  /** For `aCaminho`: when the first of its bookings can leave for the bank. */
  levantaEm: string | null;
  /** At least one booking of the line has no transfer yet. */
  estimado: boolean;
  penalizacoesEur: number;
  creditosEur: number;
};

export type Carteira = {
  linhas: LinhaDaCarteira[];
  /** Every line but `enviado`. */
  aReceberEur: number;
  aReceberEstimado: boolean;
  enviadoEur: number;
};

type Percurso = Pick<Booking, 'payment_status' | 'starts_at'> &
  Partial<Pick<Booking, 'duration_min' | 'release_requested_at' | 'released_at'>>;
type Marcacao = Percurso & MarcacaoComDinheiro;

const soma = (values: number[]) => values.reduce((total, value) => total + value, 0);
export const fimDaTravaMs = (releasedAt: string) => Date.parse(releasedAt) + TRAVA_STRIPE_DIAS * DAY_MS;

/** Where a booking's money stands at the real time `nowMs`; null when there is none to follow. */
export function estadoDe(booking: Percurso, nowMs: number): EstadoDaCarteira | null {
  if (booking.payment_status === 'released' && booking.released_at) {
    return nowMs < fimDaTravaMs(booking.released_at) ? 'aCaminho' : 'enviado';
  }
  if (booking.payment_status !== 'paid') return null;
  if (!sessaoTerminou(booking, nowMs)) return 'retido';
  return booking.release_requested_at ? 'emFila' : 'porConfirmar';
}

function primeiroLevantamento(bookings: Marcacao[]): string {
  const moments = bookings.flatMap(({ released_at }) => (released_at ? fimDaTravaMs(released_at) : []));
  return new Date(Math.min(...moments)).toISOString();
}

function linhaDe(
  estado: EstadoDaCarteira,
  bookings: Marcacao[],
  option: PayoutOption,
  bps: number,
): LinhaDaCarteira {
  const transferencias = bookings.flatMap((booking) => transferenciaDe(booking) ?? []);
  const euros = (campo: keyof Transferencia) =>
    soma(transferencias.map((transferencia) => transferencia[campo])) / 100;
  return {
    estado,
    eur: soma(bookings.map((booking) => centimosDe(booking, option, bps))) / 100,
    n: bookings.length,
    levantaEm: estado === 'aCaminho' ? primeiroLevantamento(bookings) : null,
    estimado: transferencias.length < bookings.length,
    penalizacoesEur: euros('penalties_cents'),
    creditosEur: euros('credits_cents'),
  };
}

export function carteiraDe(
  bookings: readonly Marcacao[],
  option: PayoutOption = 'standard',
  now: Date | number = Date.now(),
  bps = COMMISSION_BPS,
): Carteira {
  const estados = bookings.map((booking) => estadoDe(booking, Number(now)));
  const linhas = ESTADOS.flatMap((estado) => {
    const doEstado = bookings.filter((_, index) => estados[index] === estado);
    return doEstado.length > 0 ? linhaDe(estado, doEstado, option, bps) : [];
  });
  const aReceber = linhas.filter((linha) => linha.estado !== 'enviado');
  return {
    linhas,
    aReceberEur: soma(aReceber.map((linha) => linha.eur)),
    aReceberEstimado: aReceber.some((linha) => linha.estimado),
    enviadoEur: linhas.find((linha) => linha.estado === 'enviado')?.eur ?? 0,
  };
}
