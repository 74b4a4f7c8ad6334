import { type EstadoDaMarcacao, estadoDaMarcacao } from '@/rules/bookings/estadoDaMarcacao';
import { flashPaymentExpired } from '@/rules/bookings/windows';
import { type Booking, seDesloca } from '@/rules/records/booking';

export type MarcacaoAceite = Omit<
  Booking,
  'cliente_id' | 'massagista_id' | 'group_id' | 'resposta_ate' | 'released_at' | 'money_lock' | 'credit_id'
>;

export type Situacao = ReturnType<typeof situacaoDoAceite>;

export function situacaoDoAceite(marcacao: MarcacaoAceite, agora: number) {
  const { kind, status, payment_status, created_at } = marcacao;
  const anulada = status === 'cancelled' || status === 'declined' || payment_status === 'refunded';
  const caducou = flashPaymentExpired(kind, created_at, payment_status, agora);

  let estado: EstadoDaMarcacao = caducou ? 'expirou' : estadoDaMarcacao(marcacao, agora);
  if (anulada) estado = status === 'declined' ? 'recusada' : 'cancelada';

  return {
    estado,
    viva: !anulada && !caducou && status !== 'pending',
    paga: payment_status === 'paid',
    jaPagou: payment_status === 'paid' || payment_status === 'released',
    noCliente: seDesloca(marcacao.location),
  };
}
