import { recover } from '@/core/failures';
import { ensurePushPermission } from '@/core/notifications/push';
import { deviceMaker } from '@/platform/deviceMaker';
import { openAndroidActivity, openSettings } from '@/platform/linking';
import { requestLocationPermission } from '@/platform/location';
import { storage } from '@/platform/storage';

const PERMS_ONBOARDED = 'quorela.perms_onboarded';
const AUTOSTART_NUDGED = 'quorela.autostart_nudged';

export const permsOnboarded = async () => (await storage.getItem(PERMS_ONBOARDED)) === '1';
export const markPermsOnboarded = () => storage.setItem(PERMS_ONBOARDED, '1');
export const autostartNudged = async () => (await storage.getItem(AUTOSTART_NUDGED)) === '1';
export const markAutostartNudged = () => storage.setItem(AUTOSTART_NUDGED, '1');

export function askNotifications(): Promise<boolean> {
  return ensurePushPermission(true).catch(recover('push', false));
}

export function askLocation(): Promise<boolean> {
  return requestLocationPermission().then(
    ({ granted }) => granted,
    () => false,
  );
}

const MIUI_MAKERS = ['xiaomi', 'redmi', 'poco'];
const AGGRESSIVE_MAKERS = [...MIUI_MAKERS, 'huawei', 'honor', 'oppo', 'vivo', 'realme'];
const MIUI_AUTOSTART = {
  packageName: 'com.miui.securitycenter',
  className: 'com.miui.permcenter.autostart.AutoStartManagementActivity',
};

const madeBy = (makers: string[]) => makers.some((maker) => deviceMaker().includes(maker));

/** Whether this phone's maker stops background apps, and their notifications with them. */
export function isAggressiveOem(): boolean {
  return madeBy(AGGRESSIVE_MAKERS);
}

export async function openAutostartSettings(): Promise<void> {
  if (madeBy(MIUI_MAKERS) && (await openAndroidActivity(MIUI_AUTOSTART))) return;
  await openSettings();
}
