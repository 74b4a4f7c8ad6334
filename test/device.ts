import type { Notification, NotificationResponse } from 'expo-notifications';
import { type AlertButton, type AppStateStatus, Platform } from 'react-native';
import type { Place } from '@/platform/location';

type Status = 'granted' | 'denied' | 'undetermined';

/** `answer` is what the user says when prompted. */
export type FakePermission = { status: Status; answer: Status; prompts: number };

export type Watch = { onFix: (fix: object) => void; onError?: (reason: string) => void };
type Coords = { latitude: number; longitude: number; accuracy?: number };

const unasked = (): FakePermission => ({ status: 'undetermined', answer: 'granted', prompts: 0 });

const newPhone = () => ({
  isPhysical: true,
  brand: 'google',
  languages: ['pt-PT'],
  /** What the app has told the system about its layout, for the next start. */
  rtl: { allowed: true, forced: false },
  secrets: new Map<string, string>(),
  /** `text` is all that can be read: the title, and under it the message. `goBack` is Android's back button. */
  alerts: [] as { text: string; buttons: AlertButton[]; goBack?: () => void }[],
  shared: [] as { message?: string; url?: string }[],
  clipboard: '',
  /** Whatever was handed to the system, a browser tab or a hosted flow. The settings page is "app-settings:". */
  openedUrls: [] as string[],
  /** The address at which a hosted flow ends, or null when the user closes it. */
  hostedFlowReturn: null as string | null,
  /** A photo's `position` ends up in its file wherever the real picker leaves it there. */
  pickedFile: null as {
    uri: string;
    name?: string;
    size?: number;
    mimeType?: string;
    position?: string;
    /** Its width and height. */
    pixels?: readonly [number, number];
  } | null,
  files: new Map<string, Uint8Array>(),
  storeReview: { available: true, requests: 0 },
  location: {
    permission: unasked(),
    /** Null while location is switched off: see `moveTo`. */
    coords: { latitude: 38.7223, longitude: -9.1393, accuracy: 20 } as Coords | null,
    /** What the system last knew, when that is not where the phone is now. */
    lastKnown: null as { coords: Coords; timestamp: number } | null,
    watches: new Set<Watch>(),
    place: { city: 'Lisboa', subregion: null, district: null } as Place | null,
  },
  notifications: {
    permission: unasked(),
    lastResponse: null as NotificationResponse | null,
    shown: [] as { title: string; body: string; data?: object; category?: string; channel?: string }[],
    dismissed: [] as string[],
    replyButton: null as string | null,
    replyOpensApp: false,
  },
});

function events<T>() {
  const listeners = new Set<(event: T) => void>();
  return {
    listen(listener: (event: T) => void) {
      listeners.add(listener);
      return { remove: () => listeners.delete(listener) };
    },
    emit(event: T) {
      for (const listener of [...listeners]) listener(event);
    },
  };
}

export function endWatch(watch: Watch) {
  device.location.watches.delete(watch);
  watch.onError?.('Cannot obtain current location');
}

let reading = 0;

/** The phone behind the faked libraries. Wrap the calls that reach a mounted component in `act`. */
export const device = {
  ...newPhone(),
  appState: 'active' as AppStateStatus,
  tasks: new Map<string, (body: { data: unknown }) => Promise<void>>(),
  events: {
    appState: events<AppStateStatus>(),
    link: events<{ url: string }>(),
    notification: events<Notification>(),
    response: events<NotificationResponse>(),
  },

  reset() {
    Object.assign(device, newPhone(), { appState: 'active' });
  },

  setAppState(state: AppStateStatus) {
    device.appState = state;
    device.events.appState.emit(state);
  },

  /** Null switches location off. Only an iPhone tells its watches, and they never report again. */
  moveTo(coords: Coords | null) {
    device.location.coords = coords;
    for (const watch of device.location.watches) {
      if (coords) watch.onFix({ coords, timestamp: Date.now() });
      else if (Platform.OS === 'ios') endWatch(watch);
    }
  },

  /** By someone who takes two seconds to read, after each answer anew. */
  pressAlertButton(text: string) {
    const button = device.alerts.at(-1)?.buttons.find((candidate) => candidate.text === text);
    if (!button) throw new Error(`The latest alert has no button "${text}"`);
    const { now } = performance;
    reading += 2000;
    performance.now = () => now.call(performance) + reading;
    button.onPress?.();
    performance.now = now;
  },

  respondToNotification(response: NotificationResponse) {
    device.notifications.lastResponse = response;
    device.events.response.emit(response);
  },
};

export const TAP = 'expo.modules.notifications.actions.DEFAULT';

let delivered = 0;

type Push = { title?: string; body?: string; data?: object; dataString?: string; category?: string };

/** What the app shows by itself. Each system then tells of it, too. */
export function aLocalNotification(identifier: string, content: object) {
  return { date: Date.now(), request: { identifier, content, trigger: null } } as Notification;
}

/** A push as each system hands it over. Its data may also come as JSON in its field `body`. */
export function aNotification({ title, body, data, dataString, category }: Push) {
  const text = { title: title ?? null, body: body ?? null, categoryIdentifier: category ?? null };
  const sent: object = Platform.select({
    ios: {
      content: { ...text, data: dataString ? JSON.parse(dataString) : null },
      trigger: { type: 'push', payload: { aps: { alert: text }, ...data } },
    },
    default: {
      content: { ...text, ...(dataString ? { dataString } : { data: { title, message: body, ...data } }) },
      // Without a `notification` block, as the contract asks: in the foreground nothing shows it.
      trigger: { type: 'push', remoteMessage: { notification: null } },
    },
  });
  return { date: 1_700_000_000_000, request: { identifier: `push-${++delivered}`, ...sent } } as Notification;
}

export function aResponse(notification: Notification, actionIdentifier = TAP, userText?: string) {
  return { notification, actionIdentifier, userText };
}
