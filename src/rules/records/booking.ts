import type { Row } from './database';

// Units, in every record: `_eur` is decimal euros, `_cents` whole cents, `_bps` hundredths of a
// percent and `_min` whole minutes. Every timestamp but `starts_at` is a real instant.

export type BookingStatus = Booking['status'];
export type PaymentStatus = Booking['payment_status'];
export type SessionLocation = NonNullable<Booking['location']>;

/** Only `flash` has rules of its own: any other is an ordinary booking. */
export type BookingKind = Booking['kind'];

/**
 * Only the server writes it. The bookings of one session for two share a `group_id`, and with a null
 * `comissao_bps` the therapist's current rate applies.
 */
export type Booking = Row<'bookings'>;

/** Only the booking's two parties can read it. Pass `massagista_avatar` through `avatarUrl`. */
export type BookingDetalhe = Row<'bookings_detalhe'>;

/** The money actually sent to the therapist for one booking: `amount_cents` is after penalties and credits. */
export type BookingTransfer = Row<'booking_transfers'>;

/** @public Screens take their labels from the catalogues instead. */
export const STATUS_LABEL: Record<BookingStatus, string> = {
  pending: 'Pendente',
  accepted: 'Aceite',
  declined: 'Recusada',
  cancelled: 'Cancelada',
  completed: 'Concluída',
};

/** @public Screens take their labels from the catalogues instead. */
export const LOCATION_LABEL: Record<SessionLocation, string> = {
  hotel: 'Hotel',
  'casa-cliente': 'Em casa do cliente',
  'espaco-massagista': 'No espaço do massagista',
};

/** Whether the therapist travels: such a session needs an address and may carry a travel fee. */
export function seDesloca(location: string | null | undefined): boolean {
  return location === 'casa-cliente' || location === 'hotel';
}
