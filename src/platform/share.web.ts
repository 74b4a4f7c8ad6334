import { showAlert } from './alert';
import { browserTexts } from './browserTexts';
import { copyText } from './clipboard';
import type * as Native from './share';

export const share: typeof Native.share = async ({ message: text }) => {
  try {
    await navigator.share({ text });
  } catch (error) {
    const dismissed = error instanceof DOMException && error.name === 'AbortError';
    if (dismissed) return;
    showAlert((await copyText(text)) ? browserTexts().copied : browserTexts().copyByHand, text);
  }
};
