import type { EmailMessage } from '@supabase/lite';

export type Email = { to: string; subject: string; text: string; code: string | null; sentAt: string };
export type Inbox = ReturnType<typeof createInbox>;

const KEPT = 500;

/** Receives every e-mail that sign-in sends. Nothing leaves this computer. */
export function createInbox(onEmail?: (email: Email) => void) {
  let emails: Email[] = [];
  return {
    async send({ to, subject, text = '' }: EmailMessage) {
      const code = /\b\d{8}\b/.exec(text.replace(/\S+[@/]\S+/g, ''))?.[0] ?? null;
      // A sign-in link would open no page of the app, and use up the code that came with it.
      const isCodeOnly = code !== null && !text.includes('type=email_change');
      const email = { to, subject, text: isCodeOnly ? code : text, code, sentAt: new Date().toISOString() };
      emails = [email, ...emails].slice(0, KEPT);
      onEmail?.(email);
    },
    /** Newest first. */
    list: (to?: string) => emails.filter((email) => !to || email.to === to.toLowerCase()),
  };
}
