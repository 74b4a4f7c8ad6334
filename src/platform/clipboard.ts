import { setStringAsync } from 'expo-clipboard';

/** Whether the text reached the clipboard. It never rejects. */
export function copyText(text: string): Promise<boolean> {
  return setStringAsync(text).catch(() => false);
}
