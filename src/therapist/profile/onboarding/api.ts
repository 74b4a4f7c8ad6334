import { apiFetch } from '@/core/backend/apiFetch';
import type { Intention } from '@/core/backend/intentions';
import { getJson } from '@/core/backend/postJson';
import { logFault } from '@/core/failures';
import { openHostedFlow } from '@/platform/browser';
import type { KycStartReply, OnboardingStatusReply, PayoutStartReply } from './replies';

/** "done" only says that the page came back: whether it succeeded is read from the server afterwards. */
export type HostedFlowResult = 'done' | 'cancelled' | 'plataforma' | 'error';

export const fetchOnboardingStatus = () => getJson<OnboardingStatusReply>('/api/app/onboarding/status');

async function runHostedFlow(path: string, intention: Intention): Promise<HostedFlowResult> {
  try {
    // The body alone decides, whatever the HTTP status.
    const reply: KycStartReply | PayoutStartReply = await (await apiFetch(path, { intention })).json();
    if (reply.error === 'plataforma') return 'plataforma';
    if (!reply.url) return 'error';
    return (await openHostedFlow(reply.url)).returned ? 'done' : 'cancelled';
  } catch (error) {
    logFault('entrada', error);
    return 'error';
  }
}

/** Lasts until the hosted page closes, which can take minutes. Never rejects. */
export const startKyc = (intention: Intention) => runHostedFlow('/api/app/kyc/start', intention);

/** Lasts until the hosted page closes, which can take minutes. Never rejects. */
export const startPayout = (intention: Intention) => runHostedFlow('/api/app/payout/start', intention);
