import * as Device from 'expo-device';
import * as Notifications from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { Platform } from 'react-native';
import type { Permission } from './permission';

export type Notice = {
  id: string;
  date: number;
  title: string | null;
  body: string | null;
  data: Record<string, unknown>;
};

export type NoticeResponse = {
  notice: Notice;
  /** The button that was pressed; null for a tap on the notification itself. */
  action: string | null;
  text?: string;
};

export type ReplyAction = { id: string; title: string; submit: string; placeholder: string };

/** Android's, for pushes and local notices alike. The contract and the build's settings name it too. */
const CHANNEL = 'avisos';

/** iOS runs no task for a response, and does not stay awake for a request: there the app has to come forward. */
const RESPONDS_IN_BACKGROUND = Platform.OS === 'android';

/** Android hands a background task the data still serialised, and iOS leaves a push's own in its trigger. */
function dataOf(
  content: Notifications.NotificationContent & { dataString?: string },
  trigger: Notifications.NotificationTrigger,
): Notice['data'] {
  const payload = trigger && 'payload' in trigger ? trigger.payload : {};
  try {
    return { ...payload, ...(content.data ?? JSON.parse(content.dataString ?? '{}')) };
  } catch {
    return { ...payload };
  }
}

function toNotice({ date, request }: Notifications.Notification): Notice {
  const { identifier, content, trigger } = request;
  return { id: identifier, date, title: content.title, body: content.body, data: dataOf(content, trigger) };
}

function toResponse({
  notification,
  actionIdentifier,
  userText,
}: Notifications.NotificationResponse): NoticeResponse {
  const isTap = actionIdentifier === Notifications.DEFAULT_ACTION_IDENTIFIER;
  return { notice: toNotice(notification), action: isTap ? null : actionIdentifier, text: userText };
}

/** Emulators get no pushes. */
export function canReceivePush(): boolean {
  return Device.isDevice;
}

/** Never asks. */
export function getNotificationPermission(): Promise<Permission> {
  return Notifications.getPermissionsAsync();
}

export function requestNotificationPermission(): Promise<Permission> {
  return Notifications.requestPermissionsAsync();
}

export async function getPushToken(): Promise<string> {
  return String((await Notifications.getDevicePushTokenAsync()).data);
}

/**
 * Android itself shows a push without a `notification` block only while the app is away, and the app needs that kind:
 * no other reaches it in the background.
 */
function isLeftToTheApp({ request: { content, trigger } }: Notifications.Notification): boolean {
  const isDataOnly = trigger && 'remoteMessage' in trigger && !trigger.remoteMessage?.notification;
  return Boolean(isDataOnly && (content.title || content.body));
}

/** While the app is open a notification still gets its banner and sound, and leaves the icon's badge alone. */
export function presentInForeground(): void {
  Notifications.addNotificationReceivedListener((received) => {
    if (!isLeftToTheApp(received)) return;
    const { identifier, content } = received.request;
    const { title, body, categoryIdentifier } = content;
    Notifications.scheduleNotificationAsync({
      identifier,
      content: {
        title,
        body,
        data: toNotice(received).data,
        categoryIdentifier: categoryIdentifier ?? undefined,
      },
      trigger: { channelId: CHANNEL },
    }).catch(() => {});
  });
  Notifications.setNotificationHandler({
    handleNotification: async () => ({
      shouldShowBanner: true,
      shouldShowList: true,
      shouldPlaySound: true,
      shouldSetBadge: false,
    }),
  });
}

export async function setAndroidChannel(name: string): Promise<void> {
  await Notifications.setNotificationChannelAsync(CHANNEL, {
    name,
    importance: Notifications.AndroidImportance.HIGH,
  });
}

/** Gives a category one button that takes typed text. */
export async function setReplyCategory(category: string, action: ReplyAction): Promise<void> {
  await Notifications.setNotificationCategoryAsync(category, [
    {
      identifier: action.id,
      buttonTitle: action.title,
      textInput: { submitButtonTitle: action.submit, placeholder: action.placeholder },
      options: { opensAppToForeground: !RESPONDS_IN_BACKGROUND },
    },
  ]);
}

export async function showLocalNotice(content: {
  title: string;
  body: string;
  data?: Notice['data'];
}): Promise<void> {
  await Notifications.scheduleNotificationAsync({ content, trigger: { channelId: CHANNEL } });
}

export function dismissNotice(id: string): Promise<void> {
  return Notifications.dismissNotificationAsync(id);
}

/** Takes away all that the system still shows of this app. */
export async function dismissNotices(): Promise<void> {
  await Notifications.dismissAllNotificationsAsync();
}

/** Notifications that arrive while the app is open. Returns the function that stops listening. */
export function onNotice(listener: (notice: Notice) => void): () => void {
  const subscription = Notifications.addNotificationReceivedListener((received) => {
    // It comes again, once it is shown.
    if (!isLeftToTheApp(received)) listener(toNotice(received));
  });
  return () => subscription.remove();
}

export function onNoticeResponse(listener: (response: NoticeResponse) => void): () => void {
  const subscription = Notifications.addNotificationResponseReceivedListener((raw) =>
    listener(toResponse(raw)),
  );
  return () => subscription.remove();
}

/** The latest response, such as the tap that started the app. Null on any failure. */
export function lastNoticeResponse(): NoticeResponse | null {
  try {
    const response = Notifications.getLastNotificationResponse();
    return response ? toResponse(response) : null;
  } catch {
    return null;
  }
}

/** Stops `response` from being the latest, once it has been acted on. A newer one stays. */
export function clearNoticeResponse({ notice, action }: NoticeResponse): void {
  const last = lastNoticeResponse();
  if (last?.notice.id !== notice.id || last.notice.date !== notice.date || last.action !== action) return;
  try {
    Notifications.clearLastNotificationResponse();
  } catch {
    // Callers also remember what they have acted on.
  }
}

/** Must run while the bundle loads: Android may start the app for this task alone, with no screen. */
export function defineResponseTask(name: string, handle: (response: NoticeResponse) => Promise<void>): void {
  if (!RESPONDS_IN_BACKGROUND) return;
  defineTask<Notifications.NotificationTaskPayload>(name, async ({ data }) => {
    if (typeof data === 'object' && data !== null && 'actionIdentifier' in data)
      await handle(toResponse(data));
  });
  Notifications.registerTaskAsync(name).catch(() => {});
}
