import { randomUUID } from 'node:crypto';
import type { KycStatus } from '@/rules/records/massagista';
import type {
  KycStartReply,
  OnboardingStatusReply,
  PayoutStartReply,
} from '@/therapist/profile/onboarding/replies';
import { hostedFlow } from '../kit/hostedFlow';
import { type Context, refuse } from '../kit/route';
import type { Sql } from '../kit/sql';

type KycSession = { userId: string; sessionId: string };

export function onboardingStatus(sql: Sql, userId: string) {
  return sql.one<OnboardingStatusReply>`
    select role, kyc_status, kyc_session_id, stripe_account_id, stripe_onboarded, payout_option, discoverable,
      accepts_gender, pais
    from profiles where id = ${userId}`;
}

/** Only the latest session counts: a page left open cannot undo what a later one decided. */
const endKycAs =
  (status: KycStatus) =>
  async ({ sql }: Context, { userId, sessionId }: KycSession) => {
    await sql`update profiles set kyc_status = ${status} where id = ${userId} and kyc_session_id = ${sessionId}`;
    return 'kyc';
  };

export const identityPage = hostedFlow<KycSession>({
  name: 'identidade',
  title: 'Verificar a identidade',
  finishLabel: 'Confirmar a identidade',
  finish: endKycAs('approved'),
  abandon: endKycAs('expired'),
});

export const payoutPage = hostedFlow<{ userId: string }>({
  name: 'conta-de-pagamentos',
  title: 'Ligar a conta de pagamentos',
  finishLabel: 'Ligar a conta',
  async finish({ sql }, { userId }) {
    await sql`update profiles set stripe_onboarded = true where id = ${userId} and stripe_account_id is not null`;
    return 'stripe';
  },
  abandon: () => 'stripe',
});

export async function startKyc(context: Context, userId: string): Promise<KycStartReply> {
  const sessionId = randomUUID();
  const started = await context.sql.one`
    update profiles set kyc_session_id = ${sessionId} where id = ${userId} and kyc_status <> 'approved' returning id`;
  if (!started) refuse('ja_verificado', 409);
  return {
    url: identityPage.open(
      context,
      { userId, sessionId },
      'Aqui mostrarias um documento e tirarias uma selfie.',
    ),
  };
}

/** The account exists from here on, which fixes its country, even if the page is never finished. */
export async function startPayout(context: Context, userId: string): Promise<PayoutStartReply> {
  await context.sql`
    update profiles
    set stripe_account_id = coalesce(stripe_account_id, ${`acct_${randomUUID()}`}), pais = coalesce(pais, 'PT')
    where id = ${userId}`;
  return { url: payoutPage.open(context, { userId }, 'Aqui indicarias os teus dados e o teu IBAN.') };
}
