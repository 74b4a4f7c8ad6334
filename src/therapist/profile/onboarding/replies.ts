import type { AcceptsGender } from '@/rules/audience/publicoAlvo';
import type { PayoutOption } from '@/rules/money/payout';
import type { KycStatus } from '@/rules/records/massagista';

/** `GET /api/app/onboarding/status`. */
export type OnboardingStatusReply = {
  role: string;
  kyc_status: KycStatus;
  kyc_session_id: string | null;
  /** Set once a payout account exists, even while its set-up is incomplete. */
  stripe_account_id: string | null;
  stripe_onboarded: boolean;
  payout_option: PayoutOption;
  discoverable: boolean;
  accepts_gender: AcceptsGender;
  pais: string | null;
};

/** "plataforma": our own connection to the provider is not active, so trying again will not help. */
export type KycStartReply = { url?: string; error?: 'plataforma' };
export type PayoutStartReply = KycStartReply;
