import { createHash, randomFillSync, randomUUID } from 'node:crypto';
import { device, type FakePermission, TAP } from './device';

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
      return { bytes: async () => device.files.get(uri) ?? Promise.reject(new Error(`No file at ${uri}`)) };
    },
  },
  'expo-image-picker': {
    requestMediaLibraryPermissionsAsync: async () => ({ granted: true }),
    launchImageLibraryAsync: picked,
  },
  'expo-localization': {
    getLocales: () => device.languages.map((tag) => ({ languageTag: tag, languageCode: tag.split('-')[0] })),
  },
  'expo-location': {
    Accuracy: { Low: 2, Balanced: 3, High: 4 },
    getForegroundPermissionsAsync: async () => read(device.location.permission),
    requestForegroundPermissionsAsync: async () => prompt(device.location.permission),
    hasServicesEnabledAsync: async () => device.location.coords !== null,
    getLastKnownPositionAsync: async () => device.location.coords && { coords: device.location.coords },
    getCurrentPositionAsync: async () =>
      device.location.coords
        ? { coords: device.location.coords }
        : Promise.reject(Object.assign(new Error('No fix'), { code: 'ERR_CURRENT_LOCATION_IS_UNAVAILABLE' })),
    watchPositionAsync: async (_options: object, listener: () => void) =>
      device.events.position.listen(listener),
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
    registerTaskAsync: resolved(),
    setNotificationCategoryAsync: async (_id: string, [action]: [{ buttonTitle: string }]) => {
      device.notifications.replyButton = action.buttonTitle;
    },
    scheduleNotificationAsync: async ({ content }: { content: { title: string; body: string } }) =>
      device.notifications.shown.push(content),
    dismissNotificationAsync: async (id: string) => device.notifications.dismissed.push(id),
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
      return device.hostedFlowReturn ? { type: 'success', url: device.hostedFlowReturn } : { type: 'cancel' };
    },
  },
};

for (const [name, fake] of Object.entries(LIBRARIES)) {
  jest.doMock(name, () => Object.assign(fake, { __esModule: true }));
}
