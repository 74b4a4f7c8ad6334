import type { Reply } from '@/core/backend/reply';
import type { SessionLocation } from '@/rules/records/booking';
import type { Row } from '@/rules/records/database';
import type { ServiceSlug } from '@/rules/services/catalogue';

/** Any such broadcast tells the therapists on watch to read their requests again. */
export const TOPICO_DOS_PEDIDOS = 'flash-requests';
export const EVENTO_DOS_PEDIDOS = 'flash';

export const LIMITES_DO_PEDIDO = { zone: 80, address: 300, note: 500 } as const;

export type FlashRequestStatus = FlashRequest['status'];

export type Pedido = Row<
  'flash_requests',
  'id' | 'zone' | 'service' | 'duration_min' | 'location' | 'created_at'
>;

/** A row of `flash_requests`, as its client reads it. */
export type FlashRequest = Pedido & Row<'flash_requests', 'status' | 'expires_at' | 'matched_booking_id'>;

/** A row of `flash_requests_sentinela`: an open request, as a therapist on watch reads it. */
export type FlashRequestSentinela = Row<'flash_requests_sentinela'>;

/** A row of `sentinelas_publicos`. */
export type SentinelaPublico = Row<'sentinelas_publicos'>;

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
export type FlashLiveLocation = Row<'flash_live_locations'>;
