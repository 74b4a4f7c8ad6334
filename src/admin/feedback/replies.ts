/** "visto" is archived. */
export const FEEDBACK_STATUSES = ['novo', 'resolvido', 'visto'] as const;
export type FeedbackStatus = (typeof FEEDBACK_STATUSES)[number];

export type AdminFeedbackItem = {
  id: string;
  kind: string;
  message: string;
  status: string;
  created_at: string;
  page: string | null;
  platform: string | null;
  app_version: string | null;
  author: string;
  authorId: string | null;
  authorRole: string | null;
  screenshotUrl: string | null;
  /** A screenshot was attached, even if it has no address. */
  temPrint: boolean;
};

export type Totais = { porResolver: number; resolvidos: number; arquivados: number };

/** `items` may be only the newest; `totais` counts them all. */
export type AdminFeedbackReply = { items: AdminFeedbackItem[]; totais?: Totais };
export type AdminFeedbackPostRequest = { id: string; status: FeedbackStatus };
