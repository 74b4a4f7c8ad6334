import type * as Native from './notifications';
import type { Permission } from './permission';

// A browser gets no pushes. A local notice still reaches the app's own banner.

const UNAVAILABLE: Permission = { status: 'unavailable', granted: false, canAskAgain: false };
const listeners = new Set<(notice: Native.Notice) => void>();
let shown = 0;

export const showLocalNotice: typeof Native.showLocalNotice = async ({ title, body, data = {} }) => {
  const notice = { id: `local-${++shown}`, date: Date.now(), title, body, data };
  for (const listener of listeners) listener(notice);
};

export const onNotice: typeof Native.onNotice = (listener) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

export const canReceivePush: typeof Native.canReceivePush = () => false;
export const getNotificationPermission: typeof Native.getNotificationPermission = async () => UNAVAILABLE;
export const requestNotificationPermission: typeof Native.requestNotificationPermission = async () =>
  UNAVAILABLE;
export const getPushToken: typeof Native.getPushToken = () =>
  Promise.reject(new Error('No push in a browser'));
export const presentInForeground: typeof Native.presentInForeground = () => {};
export const setAndroidChannel: typeof Native.setAndroidChannel = async () => {};
export const setReplyCategory: typeof Native.setReplyCategory = async () => {};
export const dismissNotice: typeof Native.dismissNotice = async () => {};
export const dismissNotices: typeof Native.dismissNotices = async () => {};
export const onNoticeResponse: typeof Native.onNoticeResponse = () => () => {};
export const lastNoticeResponse: typeof Native.lastNoticeResponse = () => null;
export const clearNoticeResponse: typeof Native.clearNoticeResponse = () => {};
export const defineResponseTask: typeof Native.defineResponseTask = () => {};
