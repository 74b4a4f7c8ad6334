import type * as Native from './secureStore';

const PREFIX = 'quorela.secure.';

/** A browser has no keystore: these values are guarded by the page's origin and nothing more. */
export const secureStore: typeof Native.secureStore = {
  getItem: async (key) => localStorage.getItem(PREFIX + key),
  setItem: async (key, value) => localStorage.setItem(PREFIX + key, value),
  removeItem: async (key) => localStorage.removeItem(PREFIX + key),
};
