import { isAvailableAsync, requestReview } from 'expo-store-review';

/** False in a browser. */
export const canAskForReview = isAvailableAsync;

/** Whether the prompt really shows is the store's decision. */
export const askForReview = requestReview;
