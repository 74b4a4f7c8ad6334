import { randomUUID } from 'node:crypto';
import { html } from 'hono/html';
import { isGender } from '@/rules/records/massagista';
import { arrumarNome, nomeCompletoValido } from '@/rules/text/nomes';
import type {
  KycStartReply,
  OnboardingStatusReply,
  PayoutStartReply,
} from '@/therapist/profile/onboarding/replies';
import { hostedFlow } from '../kit/hostedFlow';
import { type Context, refuse } from '../kit/route';
import type { Sql } from '../kit/sql';

/** `name` and `gender` are what the profile already knows. */
type KycSession = { userId: string; sessionId: string; name: string | null; gender: string | null };

const SAMPLE_NAME = 'Carla Nunes';

export function onboardingStatus(sql: Sql, userId: string) {
  return sql.one<OnboardingStatusReply>`
    select role, kyc_status, kyc_session_id, stripe_account_id, stripe_onboarded, payout_option, discoverable,
      accepts_gender, pais
    from profiles where id = ${userId}`;
}

/** Only the latest session counts: a page left open cannot undo what a later one decided. */
export const identityPage = hostedFlow<KycSession>({
  name: 'identidade',
  title: 'Verificar a identidade',
  finishLabel: 'Confirmar a identidade',
  fields: ({ name, gender }) => html`
    <label>Nome completo <input name="name" value="${name ?? SAMPLE_NAME}" required /></label>
    <label>Género
      <select name="gender">
        <option value="feminino">Feminino</option>
        <option value="masculino" ${gender === 'masculino' && 'selected'}>Masculino</option>
      </select>
    </label>`,
  fault({ name = '', gender }) {
    if (!nomeCompletoValido(name)) return 'Escreve o primeiro e o último nome, sem números nem símbolos.';
    return isGender(gender) ? undefined : 'Escolhe o género.';
  },
  async finish({ sql }, { userId, sessionId }, { name = '', gender }) {
    await sql`
      update profiles set kyc_status = 'approved', full_name = ${arrumarNome(name)}, gender = ${gender}
      where id = ${userId} and kyc_session_id = ${sessionId}`;
    return 'kyc';
  },
  async abandon({ sql }, { userId, sessionId }) {
    await sql`update profiles set kyc_status = 'expired' where id = ${userId} and kyc_session_id = ${sessionId}`;
    return 'kyc';
  },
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
  const started = await context.sql.one<Pick<KycSession, 'name' | 'gender'>>`
    update profiles set kyc_session_id = ${sessionId} where id = ${userId} and kyc_status <> 'approved'
    returning full_name as name, coalesce(gender, declared_gender) as gender`;
  if (!started) refuse('ja_verificado', 409);
  return {
    url: identityPage.open(
      context,
      { ...started, userId, sessionId },
      'Aqui mostrarias um documento e tirarias uma selfie. Escreve o que o documento diria.',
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
