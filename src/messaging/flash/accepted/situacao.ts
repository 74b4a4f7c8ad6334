import { estadoDaMarcacao } from '@/rules/bookings/estadoDaMarcacao';
import { type Booking, seDesloca } from '@/rules/records/booking';
import type { ColumnsOf } from '@/rules/records/database';

export const COLUNAS_DA_ACEITE =
  'id, kind, status, payment_status, service, duration_min, location, price_eur, travel_fee_eur, starts_at, created_at, release_requested_at, live_location_consent, comissao_bps';

export type MarcacaoAceite = Pick<Booking, ColumnsOf<typeof COLUNAS_DA_ACEITE>>;

export type Situacao = ReturnType<typeof situacaoDoAceite>;

export function situacaoDoAceite(marcacao: MarcacaoAceite, agora: number) {
  const { status, payment_status } = marcacao;
  const anulada = status === 'cancelled' || status === 'declined' || payment_status === 'refunded';

  let estado = estadoDaMarcacao(marcacao, agora);
  if (anulada) estado = status === 'declined' ? 'recusada' : 'cancelada';

  return {
    estado,
    viva: !anulada && estado !== 'expirou' && status !== 'pending',
    paga: payment_status === 'paid',
    jaPagou: payment_status === 'paid' || payment_status === 'released',
    noCliente: seDesloca(marcacao.location),
  };
}
