import { Platform } from 'react-native';

type AppWindow = { wanted: boolean; open: boolean; changed: () => void };

/** What iOS takes to fade a window or a system sheet out. */
const FADE_MS = 500;

const windows = new Set<AppWindow>();

/**
 * How many system sheets stand over the app, or things still fade out. Meanwhile iOS refuses a new window, and one that
 * closes leaves a layer behind that takes every touch. Android minds neither.
 */
let inTheWay = 0;

function settle() {
  for (const wanted of [false, true]) {
    for (const window of windows) {
      if (inTheWay > 0) return;
      if (window.wanted !== wanted || window.open === wanted) continue;
      window.open = wanted;
      if (!wanted) fadeOut();
      window.changed();
    }
  }
}

function fadeOut() {
  if (Platform.OS !== 'ios') return;
  inTheWay += 1;
  setTimeout(() => {
    inTheWay -= 1;
    settle();
  }, FADE_MS);
}

/** A window that opens and closes as soon as the phone can. Of several that change together, closing comes first. */
export function createWindow() {
  const window: AppWindow = { wanted: false, open: false, changed() {} };
  return {
    isOpen: () => window.open,
    want(wanted: boolean) {
      window.wanted = wanted;
      windows.add(window);
      // Once the whole screen has changed.
      void Promise.resolve().then(settle);
    },
    subscribe(listener: () => void) {
      window.changed = listener;
      return () => void windows.delete(window);
    },
  };
}

/** Around a request that the system answers with a sheet over the app. */
export async function underSystemSheet<T>(request: Promise<T>): Promise<T> {
  if (Platform.OS !== 'ios') return request;
  inTheWay += 1;
  try {
    return await request;
  } finally {
    fadeOut();
    inTheWay -= 1;
    settle();
  }
}
