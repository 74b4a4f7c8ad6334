import { getLocales } from 'expo-localization';
import { Dimensions, Platform } from 'react-native';

/** For reports to the server. To behave differently on one system, add a module to this folder instead. */
export const deviceOs = Platform.OS;

/** Of the whole screen, in points, whatever the size of the app's window. */
export function screenShortSide(): number {
  const { width, height } = Dimensions.get('screen');
  return Math.min(width, height);
}

/** In the user's order of preference. Empty when the system does not tell. */
export function preferredLanguages(): { languageTag: string; languageCode: string | null }[] {
  try {
    return getLocales();
  } catch {
    return [];
  }
}
