import { createHash, randomFillSync, randomUUID } from 'node:crypto';
import type { ImagePickerOptions } from 'expo-image-picker';
import type { LocationLastKnownOptions } from 'expo-location';
import type { NotificationAction, NotificationRequestInput } from 'expo-notifications';
import { aLocalNotification, device, endWatch, type FakePermission, TAP, type Watch } from './device';

// The stock mocks are hollow (all-zero random bytes, undefined permissions). These act on `device` instead.

const read = ({ status }: FakePermission) => ({
  status,
  granted: status === 'granted',
  canAskAgain: status !== 'denied',
});

function prompt(permission: FakePermission) {
  if (permission.status === 'undetermined') {
    permission.status = permission.answer;
    permission.prompts += 1;
  }
  return read(permission);
}

const picked = async () => ({
  canceled: !device.pickedFile,
  assets: device.pickedFile && [{ ...device.pickedFile, fileName: device.pickedFile.name }],
});

const isAndroid = () => require('react-native').Platform.OS === 'android';

/** Android re-encodes, yet copies the EXIF and reports the original's type and size. iOS re-encodes only JPEG and PNG. */
async function pickedImage(options: ImagePickerOptions) {
  if (!device.pickedFile) return { canceled: true, assets: null };
  const {
    uri,
    name,
    size,
    position = '',
    mimeType: original = 'image/jpeg',
    pixels: [width, height] = [750, 1000],
  } = device.pickedFile;
  const converted = !isAndroid() && options.preferredAssetRepresentationMode === 'compatible';
  const mimeType = converted && original === 'image/heic' ? 'image/jpeg' : original;
  const keepsPosition = isAndroid() || !['image/jpeg', 'image/png'].includes(mimeType);
  device.files.set(uri, Buffer.from(`${mimeType}${keepsPosition ? position : ''}`));
  const base64 = options.base64 ? btoa('image/jpeg') : null;
  const fileSize = isAndroid() ? size : device.files.get(uri)?.length;
  const asset = { uri, width, height, fileName: name, fileSize, mimeType, base64 };
  return { canceled: false, assets: [asset] };
}

/** An iPhone counts location that is switched off as refused. */
function locationPermission() {
  const { permission, coords } = device.location;
  return read(
    isAndroid() || coords || permission.status !== 'granted'
      ? permission
      : { ...permission, status: 'denied' },
  );
}

function currentFix() {
  const { coords } = device.location;
  if (coords) return { coords, timestamp: Date.now() };
  throw Object.assign(new Error('No fix'), { code: 'ERR_CURRENT_LOCATION_IS_UNAVAILABLE' });
}

/** It begins with the place that it last knew, however old. */
function startOnIphone(watch: Watch) {
  const { coords, lastKnown } = device.location;
  if (!coords) endWatch(watch);
  else if (lastKnown) watch.onFix(lastKnown);
}

const resolved = () => jest.fn(async () => {});

const LIBRARIES = {
  'expo-calendar': {
    EntityTypes: { EVENT: 'event' },
    requestCalendarPermissions: async () => ({ granted: true }),
    getCalendars: async () => [],
  },
  'expo-clipboard': {
    setStringAsync: async (text: string) => {
      device.clipboard = text;
      return true;
    },
  },
  'expo-crypto': {
    getRandomValues: randomFillSync,
    randomUUID,
    CryptoDigestAlgorithm: { SHA256: 'sha256' },
    digestStringAsync: async (algorithm: string, text: string) =>
      createHash(algorithm).update(text).digest('hex'),
  },
  'expo-device': {
    get isDevice() {
      return device.isPhysical;
    },
    get brand() {
      return device.brand;
    },
  },
  'expo-document-picker': { getDocumentAsync: picked },
  'expo-file-system': {
    File: function File(uri: string) {
      const bytes = async () => device.files.get(uri) ?? Promise.reject(new Error(`No file at ${uri}`));
      return {
        bytes,
        base64: async () => Buffer.from(await bytes()).toString('base64'),
        write: async (text: string, options?: { encoding: BufferEncoding }) =>
          device.files.set(uri, Buffer.from(text, options?.encoding)),
        get size() {
          return device.files.get(uri)?.length ?? 0;
        },
      };
    },
  },
  'expo-image-picker': {
    UIImagePickerPreferredAssetRepresentationMode: { Compatible: 'compatible' },
    launchImageLibraryAsync: pickedImage,
  },
  'expo-localization': {
    getLocales: () => device.languages.map((tag) => ({ languageTag: tag, languageCode: tag.split('-')[0] })),
  },
  'expo-location': {
    Accuracy: { Low: 2, Balanced: 3, High: 4 },
    getForegroundPermissionsAsync: async () => locationPermission(),
    requestForegroundPermissionsAsync: async () => {
      prompt(device.location.permission);
      return locationPermission();
    },
    hasServicesEnabledAsync: async () => device.location.coords !== null,
    getLastKnownPositionAsync: async ({ maxAge = Number.POSITIVE_INFINITY }: LocationLastKnownOptions) => {
      const { coords, lastKnown } = device.location;
      const known = lastKnown ?? (coords && { coords, timestamp: Date.now() });
      return known && Date.now() - known.timestamp <= maxAge ? known : null;
    },
    getCurrentPositionAsync: async () => currentFix(),
    watchPositionAsync: async (_: object, onFix: () => void, onError?: () => void) => {
      const watch = { onFix, onError };
      device.location.watches.add(watch);
      if (!isAndroid()) setTimeout(startOnIphone, 0, watch);
      return { remove: () => device.location.watches.delete(watch) };
    },
    reverseGeocodeAsync: async () => (device.location.place ? [device.location.place] : []),
  },
  'expo-notifications': {
    DEFAULT_ACTION_IDENTIFIER: TAP,
    AndroidImportance: { HIGH: 6 },
    getPermissionsAsync: async () => read(device.notifications.permission),
    requestPermissionsAsync: async () => prompt(device.notifications.permission),
    getDevicePushTokenAsync: async () => ({ data: 'device-token' }),
    setNotificationHandler: jest.fn(),
    setNotificationChannelAsync: resolved(),
    registerTaskAsync: async () => {
      if (!isAndroid()) throw new Error('Background remote notifications have not been configured');
    },
    setNotificationCategoryAsync: async (_id: string, [action]: NotificationAction[]) => {
      device.notifications.replyOpensApp = action?.options?.opensAppToForeground ?? true;
      device.notifications.replyButton = action?.buttonTitle ?? null;
    },
    scheduleNotificationAsync: async ({ identifier, content, trigger }: NotificationRequestInput) => {
      const { categoryIdentifier: category, ...shown } = content as {
        title: string;
        body: string;
        data?: object;
        categoryIdentifier?: string;
      };
      const channel =
        trigger && typeof trigger === 'object' && 'channelId' in trigger
          ? trigger.channelId
          : 'Miscellaneous';
      device.notifications.shown.push({ ...shown, category, ...(isAndroid() && { channel }) });
      if (device.appState === 'active')
        device.events.notification.emit(aLocalNotification(identifier ?? randomUUID(), content));
    },
    dismissNotificationAsync: async (id: string) => device.notifications.dismissed.push(id),
    dismissAllNotificationsAsync: async () => {
      device.notifications.shown = [];
    },
    addNotificationReceivedListener: device.events.notification.listen,
    addNotificationResponseReceivedListener: device.events.response.listen,
    getLastNotificationResponse: () => device.notifications.lastResponse,
    clearLastNotificationResponse: () => {
      device.notifications.lastResponse = null;
    },
  },
  'expo-screen-orientation': { OrientationLock: { PORTRAIT_UP: 3 }, lockAsync: resolved() },
  'expo-secure-store': {
    getItemAsync: async (key: string) => device.secrets.get(key) ?? null,
    setItemAsync: async (key: string, value: string) => device.secrets.set(key, value),
    deleteItemAsync: async (key: string) => device.secrets.delete(key),
  },
  'expo-store-review': {
    isAvailableAsync: async () => device.storeReview.available,
    requestReview: async () => device.storeReview.requests++,
  },
  'expo-task-manager': { defineTask: device.tasks.set.bind(device.tasks) },
  'expo-web-browser': {
    openBrowserAsync: async (url: string) => device.openedUrls.push(url),
    openAuthSessionAsync: async (url: string) => {
      device.openedUrls.push(url);
      if (!device.hostedFlowReturn) return { type: isAndroid() ? 'dismiss' : 'cancel' };
      // On Android the return is an ordinary link, which every listener hears.
      if (isAndroid()) device.events.link.emit({ url: device.hostedFlowReturn });
      return { type: 'success', url: device.hostedFlowReturn };
    },
  },
};

for (const [name, fake] of Object.entries(LIBRARIES)) {
  jest.doMock(name, () => Object.assign(fake, { __esModule: true }));
}
