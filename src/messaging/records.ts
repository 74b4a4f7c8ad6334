import type { Reply } from '@/core/backend/reply';

export const MENSAGEM_MAX = 2000;

/** A row of `messages`. Only the server writes it. */
export type Message = { id: string; sender_id: string; body: string; created_at: string };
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
export type Report = { booking_id: string; reason: ReportReason; details: string | null };
export type ReportSubmittedRequest = { bookingId: string; reason: 'seguranca' };

export type CheckinKind = 'in' | 'out';

/** A row of `booking_checkins_status`. */
export type BookingCheckinStatus = { user_id: string; kind: CheckinKind; created_at: string };

export type BookingCheckinRequest = {
  bookingId: string;
  kind: CheckinKind;
  lat: number;
  lng: number;
  /** A radius in metres. */
  accuracy: number | null;
};
