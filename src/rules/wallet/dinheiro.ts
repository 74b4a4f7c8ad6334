import { bpsDaMarcacao, COMMISSION_BPS } from '@/rules/money/commission';
import { ficaContigo } from '@/rules/money/ficaContigo';
import { numero, toCents } from '@/rules/money/numero';
import type { PayoutOption } from '@/rules/money/payout';
import type { Booking, BookingTransfer } from '@/rules/records/booking';

export const COLUNAS_TRANSFERENCIA = 'booking_id, amount_cents, penalties_cents, credits_cents';

export type Transferencia = Pick<BookingTransfer, 'amount_cents' | 'penalties_cents' | 'credits_cents'>;
/** The transfer is undefined while unknown. */
export type ComTransferencia<T> = T & { transferencia?: Transferencia | null };

type Pagamento = Pick<Booking, 'payment_status'> & { transferencia?: Transferencia | null };

export type MarcacaoComDinheiro = Pagamento & {
  price_eur?: number | null;
  travel_fee_eur?: number | null;
} & Partial<Pick<Booking, 'location' | 'comissao_bps'>>;

export type DinheiroDaMarcacao = {
  eur: number;
  /** True for the amount of a transfer, false for an estimate. */
  real: boolean;
  penalizacoesEur: number;
  creditosEur: number;
};

/** Joins each booking with its row of `booking_transfers` (the last one, should there be several). */
export function comTransferencias<T extends { id: string }>(
  bookings: readonly T[],
  transfers:
    | readonly ({ booking_id: string } & { [K in keyof Transferencia]?: unknown })[]
    | null
    | undefined,
): ComTransferencia<T>[] {
  const porMarcacao = new Map<string, Transferencia>();
  for (const row of transfers ?? []) {
    porMarcacao.set(row.booking_id, {
      amount_cents: numero(row.amount_cents),
      penalties_cents: numero(row.penalties_cents),
      credits_cents: numero(row.credits_cents),
    });
  }
  const semLinha = transfers ? null : undefined;
  return bookings.map((booking) => ({ ...booking, transferencia: porMarcacao.get(booking.id) ?? semLinha }));
}

/** Whether an estimate would pass for what was sent. */
export const envioPorSaber = ({ payment_status, transferencia }: Pagamento) =>
  payment_status === 'released' && transferencia === undefined;

/** A transfer counts only while its booking's money is released. */
export function transferenciaDe(booking: Pagamento): Transferencia | null {
  return booking.payment_status === 'released' ? (booking.transferencia ?? null) : null;
}

export function enviadoDeFactoEur(booking: Pagamento): number | null {
  const transferencia = transferenciaDe(booking);
  return transferencia ? transferencia.amount_cents / 100 : null;
}

/** The expected net in euros; `bps` applies when the booking has no rate of its own. */
export function estimativaDe(
  booking: Omit<MarcacaoComDinheiro, keyof Pagamento>,
  option: PayoutOption,
  bps: number,
): number {
  const { price_eur, travel_fee_eur, location } = booking;
  return ficaContigo(
    numero(price_eur),
    numero(travel_fee_eur),
    location,
    option,
    bpsDaMarcacao(booking, bps),
  );
}

export function dinheiroDe(
  booking: MarcacaoComDinheiro,
  option: PayoutOption = 'standard',
  bps = COMMISSION_BPS,
): DinheiroDaMarcacao {
  const transferencia = transferenciaDe(booking);
  if (!transferencia) {
    return { eur: estimativaDe(booking, option, bps), real: false, penalizacoesEur: 0, creditosEur: 0 };
  }
  return {
    eur: transferencia.amount_cents / 100,
    real: true,
    penalizacoesEur: transferencia.penalties_cents / 100,
    creditosEur: transferencia.credits_cents / 100,
  };
}

export function centimosDe(
  booking: MarcacaoComDinheiro,
  option: PayoutOption = 'standard',
  bps = COMMISSION_BPS,
): number {
  return transferenciaDe(booking)?.amount_cents ?? toCents(estimativaDe(booking, option, bps));
}
