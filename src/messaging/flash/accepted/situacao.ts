import { estadoDaMarcacao, semEfeito } from '@/rules/bookings/estadoDaMarcacao';
import { type Booking, seDesloca } from '@/rules/records/booking';
import type { ColumnsOf } from '@/rules/records/database';
import type { BookingCheckinStatus } from '../../records';

export const COLUNAS_DA_ACEITE =
  'id, massagista_id, kind, status, payment_status, service, duration_min, location, price_eur, travel_fee_eur, starts_at, created_at, release_requested_at, live_location_consent, comissao_bps';

export type MarcacaoAceite = Pick<Booking, ColumnsOf<typeof COLUNAS_DA_ACEITE>> & {
  /** Null while unknown. */
  carimbos: BookingCheckinStatus[] | null;
};

export type Situacao = ReturnType<typeof situacaoDoAceite>;

export function situacaoDoAceite(marcacao: MarcacaoAceite, agora: number) {
  const { status, payment_status, massagista_id, carimbos } = marcacao;
  const encerrada = !!carimbos?.some(({ kind }) => kind === 'out');
  const estado = estadoDaMarcacao(marcacao, agora);
  const noCliente = seDesloca(marcacao.location);
  // She travels to the client, or the client to her.
  const chegou = carimbos?.some(
    ({ kind, user_id }) => kind === 'in' && (user_id === massagista_id) === noCliente,
  );

  return {
    estado,
    viva: !semEfeito(estado) && status !== 'pending',
    paga: payment_status === 'paid',
    jaPagou: payment_status === 'paid' || payment_status === 'released',
    noCliente,
    porComecar: !encerrada && chegou === false,
    /** Either party has checked out, and no position may be shared. */
    encerrada,
  };
}
