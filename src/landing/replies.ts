import type { Reply } from '@/core/backend/reply';

export type BetaReply = {
  /** Signed up, and has not left. */
  inscrito: boolean;
  /** On the store's list of testers. */
  convidado: boolean;
  googleEmail: string | null;
  /** When the test period began. */
  inicio: string | null;
};

export type BetaPostRequest = { googleEmail: string };
export type BetaPostReply = Reply;

export type PartilhaExemploReply = { perfil?: { slug?: string; nome?: string } };
