import type { DeclaredGender } from '@/rules/audience/publicoAlvo';
import type { ServiceSlug } from '@/rules/services/catalogue';
import type { HoraDeRelogio } from '@/rules/time/relogio';

// Units, in every record: `_eur` is decimal euros, `_cents` whole cents, `_bps` hundredths of a
// percent and `_min` whole minutes. Every timestamp but `starts_at` is a real instant.

export type BookingStatus = 'pending' | 'accepted' | 'declined' | 'cancelled' | 'completed';
export type PaymentStatus = 'none' | 'paid' | 'released' | 'refunded';
export type SessionLocation = 'espaco-massagista' | 'casa-cliente' | 'hotel';

/** Only `flash` has rules of its own; whatever else the server sends is an ordinary booking. */
export type BookingKind = 'flash' | 'normal' | (string & {});

/** A row of `bookings`. Only the server writes it. */
export type Booking = {
  id: string;
  cliente_id: string;
  massagista_id: string;
  kind: BookingKind;
  /** Shared by the bookings of one session for two. */
  group_id: string | null;
  status: BookingStatus;
  payment_status: PaymentStatus;
  service: ServiceSlug;
  duration_min: number;
  starts_at: HoraDeRelogio;
  location: SessionLocation | null;
  price_eur: number;
  travel_fee_eur: number;
  /** Null when none was fixed: the therapist's current rate applies. */
  comissao_bps: number | null;
  created_at: string;
  /** Until when the therapist may answer a pending booking. */
  resposta_ate: string | null;
  /** When the therapist confirmed the session and asked for the money. */
  release_requested_at: string | null;
  released_at: string | null;
  /** Set while the server holds the booking's money locked; its content is the server's. */
  money_lock: string | null;
  credit_id: string | null;
  live_location_consent: boolean;
};

/** A row of `bookings_detalhe`, which only the booking's two parties can read. */
export type BookingDetalhe = Pick<
  Booking,
  | 'id'
  | 'cliente_id'
  | 'massagista_id'
  | 'status'
  | 'payment_status'
  | 'service'
  | 'duration_min'
  | 'starts_at'
  | 'location'
  | 'price_eur'
  | 'travel_fee_eur'
  | 'comissao_bps'
  | 'created_at'
  | 'release_requested_at'
> & {
  refund_amount_cents: number | null;
  note: string | null;
  cliente_nome: string | null;
  cliente_nome_confirmado: boolean;
  /** Therapists are never shown `nao_dizer`. */
  cliente_genero: DeclaredGender | null;
  cliente_genero_verificado: boolean;
  cliente_recommend_pct: number | null;
  cliente_recommend_count: number;
  massagista_nome: string | null;
  /** A bucket path or a full address: pass it through `avatarUrl`. */
  massagista_avatar: string | null;
  viewer_reviewed: boolean;
};

/** A row of `booking_transfers`: the money actually sent to the therapist for one booking. */
export type BookingTransfer = {
  booking_id: string;
  massagista_id: string;
  /** After the two adjustments below. */
  amount_cents: number;
  /** Zero or negative. */
  penalties_cents: number;
  /** Zero or positive. */
  credits_cents: number;
};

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
