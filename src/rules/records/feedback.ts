export type FeedbackKind = 'bug' | 'ideia';

export const FEEDBACK_MAX_LENGTH = 2000;
export const FEEDBACK_MAX_SCREENSHOT_BYTES = 5 * 1024 * 1024;

/** The body of POST /api/feedback. */
export type FeedbackRequest = {
  kind: FeedbackKind;
  message: string;
  /** A file in the bucket "feedback". */
  screenshotPath?: string;
  /** The path of the screen the report was written on. */
  page: string;
  platform: 'native';
  appVersion: string;
};

export type FeedbackReply = { ok?: boolean };
