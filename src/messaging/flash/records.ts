import type { Reply } from '@/core/backend/reply';
import type { SessionLocation } from '@/rules/records/booking';
import type { ServiceSlug } from '@/rules/services/catalogue';

/** Any such broadcast tells the therapists on watch to read their requests again. */
export const TOPICO_DOS_PEDIDOS = 'flash-requests';
export const EVENTO_DOS_PEDIDOS = 'flash';

export const LIMITES_DO_PEDIDO = { zone: 80, address: 300, note: 500 } as const;

export type FlashRequestStatus = 'open' | 'matched' | 'cancelled' | 'expired';

export type Pedido = {
  id: string;
  zone: string;
  service: ServiceSlug;
  duration_min: number;
  location: SessionLocation;
  created_at: string;
};

/** A row of `flash_requests`, as its client reads it. */
export type FlashRequest = Pedido & {
  status: FlashRequestStatus;
  expires_at: string | null;
  matched_booking_id: string | null;
};

/** A row of `flash_requests_sentinela`: an open request, as a therapist on watch reads it. */
export type FlashRequestSentinela = Pedido & {
  note: string | null;
  prefer_until: string | null;
  sou_preferido: boolean;
};

/** A row of `sentinelas_publicos`. */
export type SentinelaPublico = {
  id: string;
  full_name: string | null;
  zone: string | null;
  avg_rating: number | null;
};

export type FlashPedidoRequest = {
  zone: string;
  service: ServiceSlug;
  duration: number;
  location: SessionLocation;
  note: string | null;
  address: string | null;
  preferred: string | null;
};

export type FlashPedidoReply = Reply;

export type FlashConsentRequest = { bookingId: string; on: boolean };
export type FlashConsentReply = Reply;

/** A row of `flash_live_locations`. `updated_at` is by the clock of the therapist's phone. */
export type FlashLiveLocation = {
  booking_id: string;
  lat: number;
  lng: number;
  accuracy_m: number | null;
  updated_at: string;
};
