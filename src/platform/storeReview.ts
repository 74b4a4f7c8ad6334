import { isAvailableAsync, requestReview } from 'expo-store-review';

/** False in a browser. */
export function canAskForReview(): Promise<boolean> {
  return isAvailableAsync();
}

/** Whether the prompt really shows is the store's decision. */
export function askForReview(): Promise<void> {
  return requestReview();
}
