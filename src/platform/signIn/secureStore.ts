import * as SecureStore from 'expo-secure-store';

// The reply task reads the session while the phone is locked, which the keychain's default class forbids.
const OPTIONS = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };

/** Small secrets, kept by the keystore or the keychain. Failures reach the caller. */
export const secureStore = {
  getItem: (key: string) => SecureStore.getItemAsync(key, OPTIONS),
  setItem: (key: string, value: string) => SecureStore.setItemAsync(key, value, OPTIONS),
  removeItem: (key: string) => SecureStore.deleteItemAsync(key, OPTIONS),
};
