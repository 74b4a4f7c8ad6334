import type { Reply } from '@/core/backend/reply';
import type { Row } from '@/rules/records/database';

export const MENSAGEM_MAX = 2000;

/** A row of `messages`. Only the server writes it. */
export type Message = Row<'messages', 'id' | 'sender_id' | 'body' | 'created_at'>;
export type MessageSendRequest = { bookingId: string; body: string };
export type MessageSendReply = Reply;

export const REPORT_REASONS = [
  'comportamento',
  'contacto_fora',
  'nao_compareceu',
  'spam',
  'seguranca',
  'outro',
] as const;
export const DETALHES_MAX = 1000;

export type ReportReason = (typeof REPORT_REASONS)[number];
/** What the app writes of a row of `reports`. */
export type Report = Row<'reports', 'id' | 'booking_id' | 'reason' | 'details'>;
export type ReportSubmittedRequest = { bookingId: string; reason: 'seguranca' };

export type CheckinKind = BookingCheckinStatus['kind'];

/** A row of `booking_checkins_status`. */
export type BookingCheckinStatus = Row<'booking_checkins_status', 'user_id' | 'kind' | 'created_at'>;

export type BookingCheckinRequest = {
  bookingId: string;
  kind: CheckinKind;
  lat: number;
  lng: number;
  /** A radius in metres. */
  accuracy: number | null;
};
