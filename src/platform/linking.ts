import { startActivityAsync } from 'expo-intent-launcher';
import { clearInitialURL, getLinkingURL } from 'expo-linking';
import { Linking } from 'react-native';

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

/** The last link that the system brought, until it is forgotten. */
export function lastUrl(): string | null {
  return getLinkingURL() ?? null;
}

/** A reload would follow it again. */
export function forgetLastUrl(): void {
  clearInitialURL();
}
