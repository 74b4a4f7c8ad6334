import { showAlert } from './alert';
import { browserTexts } from './browserTexts';
import type * as Native from './linking';

const isPage = (url: string) => /^https?:/i.test(url);
const canOpen = (url: string) => isPage(url) || /^(mailto|tel|sms):/i.test(url);

export const openUrl: typeof Native.openUrl = async (url) => {
  if (!canOpen(url)) return false;
  const tab = isPage(url) ? window.open(url, '_blank') : null;
  // A browser may block a tab that opens after an await, as a signed document's does: this one serves then.
  if (tab) tab.opener = null;
  else window.location.assign(url);
  return true;
};

export const canOpenUrl: typeof Native.canOpenUrl = async (url) => canOpen(url);

/** No page may open the browser's settings, so this says where they are. */
export const openSettings: typeof Native.openSettings = async () => {
  showAlert(browserTexts().settingsTitle, browserTexts().settingsBody);
};

export const openAndroidActivity: typeof Native.openAndroidActivity = async () => false;

/** A page is always started by its address. */
export const lastUrl: typeof Native.lastUrl = () => window.location.href;

export const forgetLastUrl: typeof Native.forgetLastUrl = () => {};
