import { type EstadoDaMarcacao, estadoDaMarcacao } from '@/rules/bookings/estadoDaMarcacao';
import type { Booking } from '@/rules/records/booking';

/** What a conversation knows of its booking. */
export type ResumoDaMarcacao = Pick<
  Booking,
  'service' | 'kind' | 'starts_at' | 'created_at' | 'status' | 'payment_status' | 'location' | 'duration_min'
> &
  Partial<Pick<Booking, 'release_requested_at' | 'resposta_ate'>>;

export function estadoNaConversa(
  resumo: ResumoDaMarcacao,
  souMassagista: boolean,
  agora: number,
): EstadoDaMarcacao {
  const estado = estadoDaMarcacao(resumo, agora);
  // The wait for the payout is the therapist's business alone.
  return estado === 'emFila' && !souMassagista ? 'concluida' : estado;
}
