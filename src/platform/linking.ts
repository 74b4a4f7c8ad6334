import { startActivityAsync } from 'expo-intent-launcher';
import { clearInitialURL, getLinkingURL } from 'expo-linking';
import { Linking, Platform } from 'react-native';

async function succeeds(work: () => Promise<unknown>): Promise<boolean> {
  try {
    await work();
    return true;
  } catch {
    return false;
  }
}

/** Hands an address to the system. False when nothing could open it. */
export function openUrl(url: string): Promise<boolean> {
  return succeeds(() => Linking.openURL(url));
}

export function canOpenUrl(url: string): Promise<boolean> {
  return Linking.canOpenURL(url).catch(() => false);
}

/** Opens the app's own page in the system settings. It never rejects. */
export async function openSettings(): Promise<void> {
  await succeeds(() => Linking.openSettings());
}

/** Starts a screen of another Android app. False when it is missing, and on every other system. */
export function openAndroidActivity(activity: { packageName: string; className: string }): Promise<boolean> {
  return succeeds(() => startActivityAsync('android.intent.action.MAIN', activity));
}

/** The last link that the system brought, once: a reload would find it again. */
export function takeLastUrl(): string | null {
  const url = getLinkingURL() ?? null;
  clearInitialURL();
  return url;
}

/**
 * The link that started the app, if any. It is `lost` when Android restored an app that it had ended: the link then
 * comes before the router listens.
 */
export async function startingLink(): Promise<{ url: string; lost: boolean } | null> {
  const last = takeLastUrl();
  const first = await Linking.getInitialURL().catch(() => null);
  const url = last ?? first;
  return url ? { url, lost: Platform.OS === 'android' && url !== first } : null;
}
