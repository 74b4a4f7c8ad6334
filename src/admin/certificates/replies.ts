import type { CertType } from '@/rules/certificates/selos';
import type { KycStatus } from '@/rules/records/massagista';
import type { RejectionReason } from '@/therapist/profile/certificates/certificados';

export const REJECTION_REASONS = [
  'ilegivel',
  'nome',
  'nao_massagem',
  'outro',
] as const satisfies RejectionReason[];

export type AdminCertItem = {
  id: string;
  nome: string | null;
  /** The tier that the therapist declared. */
  type: CertType;
  submittedAt: string;
  docUrl: string | null;
  kyc?: KycStatus;
  temDocumento?: boolean;
  massagistaId: string;
};

/** Oldest first. */
export type AdminCertificadosReply = { certs: AdminCertItem[] };

export type Decisao =
  | {
      decision: 'approve';
      type: CertType;
      course_name: string;
      issuer: string;
      hours: number | null;
      completed_on: string;
    }
  | { decision: 'reject'; motivo: RejectionReason; nota: string }
  | { decision: 'duplicate' };

export type CertDecision = Decisao['decision'];

export type AdminCertificadosPostRequest = { id: string } & (Decisao | { action: 'documento' });
export type AdminCertificadosPostReply = { url?: string };
