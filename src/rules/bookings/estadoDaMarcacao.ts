import type { Booking } from '@/rules/records/booking';
import { sessaoTerminou } from '@/rules/time/relogio';
import { type ComPrazos, caducou } from './windows';

/** The one plain state under which a therapist sees a booking; also its `estadoMarcacao` key. */
export type EstadoDaMarcacao =
  | 'porResponder'
  | 'expirou'
  | 'aguardaPagamento'
  | 'paga'
  | 'porConfirmar'
  | 'emFila'
  | 'concluida'
  | 'recusada'
  | 'cancelada';

type Marcacao = ComPrazos & Partial<Pick<Booking, 'release_requested_at'>>;

/** `nowMs` is the real time; the session's end is judged on the Lisbon clock, as in the wallet. */
export function estadoDaMarcacao(booking: Marcacao, nowMs = Date.now()): EstadoDaMarcacao {
  if (caducou(booking, nowMs)) return 'expirou';
  switch (booking.status) {
    case 'pending':
      return 'porResponder';
    case 'accepted':
      return estadoDaAceite(booking, sessaoTerminou(booking, nowMs));
    case 'completed':
      return booking.payment_status === 'paid' && booking.release_requested_at ? 'emFila' : 'concluida';
    case 'declined':
      return 'recusada';
    default:
      return 'cancelada';
  }
}

function estadoDaAceite(booking: Marcacao, terminou: boolean): EstadoDaMarcacao {
  switch (booking.payment_status) {
    case 'released':
      return 'concluida';
    case 'refunded':
      return 'cancelada';
    case 'paid':
      if (booking.release_requested_at) return 'emFila';
      return terminou ? 'porConfirmar' : 'paga';
    default:
      return 'aguardaPagamento';
  }
}

/** The states of a session that nobody gives any more. */
export function semEfeito(estado: EstadoDaMarcacao): boolean {
  return estado === 'expirou' || estado === 'recusada' || estado === 'cancelada';
}

/** The states of an accepted session that is not over: the other party may pay for it or call it off at any moment. */
export function porAcabar(estado: EstadoDaMarcacao): boolean {
  return estado === 'aguardaPagamento' || estado === 'paga';
}

/** The states that wait on the therapist. */
export function precisaDeTi(estado: EstadoDaMarcacao): boolean {
  return estado === 'porResponder' || estado === 'porConfirmar';
}
