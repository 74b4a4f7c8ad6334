import { apiFetch } from '@/core/backend/apiFetch';
import { newIntention } from '@/core/backend/intentions';
import { recover } from '@/core/failures';
import { SAMPLES } from '@/core/settings';
import { deviceOs } from '@/platform/device';
import {
  canReceivePush,
  getNotificationPermission,
  getPushToken,
  requestNotificationPermission,
  setAndroidChannel,
} from '@/platform/notifications';

type PushTokenRequest = { token: string; platform: 'android' | 'ios' };
type PushTokenDeleteRequest = { token: string };

const TOKEN_PATH = '/api/app/push/token';

export async function ensureAndroidChannel(): Promise<void> {
  await setAndroidChannel('Avisos da Quorela').catch(recover('push'));
}

/** Whether pushes may be shown, after prompting for it when `ask` is set and they may not yet. */
export async function ensurePushPermission(ask: boolean): Promise<boolean> {
  if (SAMPLES || !canReceivePush()) return false;
  // Android shows its prompt only to an app that has a channel.
  await ensureAndroidChannel();
  if ((await getNotificationPermission()).granted) return true;
  return ask && (await requestNotificationPermission()).granted;
}

let lastPost: Promise<unknown> = Promise.resolve();

/** Ties this device to the signed-in account or, signed out, unties it. Device and network failures reject. */
export async function registerPushToken(ask: boolean): Promise<{ ok: boolean; token?: string }> {
  if (!(await ensurePushPermission(ask))) return { ok: false };
  const token = await getPushToken();
  const request: PushTokenRequest = { token, platform: deviceOs === 'ios' ? 'ios' : 'android' };
  // One at a time, so that the phone ends up with the account that came last.
  const post = lastPost.then(() => apiFetch(TOKEN_PATH, { intention: newIntention(), body: request }));
  lastPost = post.catch(() => {});
  return { ok: (await post).ok, token };
}

/** @public */
export async function unregisterPushToken(token: string): Promise<void> {
  const request: PushTokenDeleteRequest = { token };
  await apiFetch(TOKEN_PATH, { intention: newIntention(), method: 'DELETE', body: request }).catch(
    recover('push'),
  );
}
