import { Platform } from 'react-native';

export type AppWindow = ReturnType<typeof createWindow>;

/** What iOS takes to fade a window or a system sheet out. */
const FADE_MS = 500;
const ON_IOS = Platform.OS === 'ios';

const windows = new Set<AppWindow>();

/**
 * System sheets that stand over the app, and whatever still fades out. Meanwhile iOS refuses a new window, and one that
 * closes leaves a layer behind that takes every touch. Android minds neither.
 */
const inTheWay = new Set<object>();
let fadedOut = Promise.resolve();

function settle() {
  for (const wanted of [false, true]) {
    for (const window of windows) {
      if (inTheWay.size > 0) return;
      if (window.wanted !== wanted || window.open === wanted || (wanted && hasNeighbour(window))) continue;
      window.open = wanted;
      if (!wanted) fadeOut();
      window.changed();
    }
  }
}

/** iOS opens a window only from the topmost one, and never two side by side. */
function hasNeighbour({ beneath }: AppWindow): boolean {
  return ON_IOS && [...windows].some((other) => other.open && other.beneath === beneath);
}

function fadeOut() {
  if (!ON_IOS) return;
  const fading = {};
  inTheWay.add(fading);
  fadedOut = new Promise((resolve) => {
    setTimeout(() => {
      inTheWay.delete(fading);
      resolve();
      settle();
    }, FADE_MS);
  });
}

/**
 * A window that opens and closes as soon as the phone can. Of several that change together, closing comes first.
 * `beneath` is the one that it opens from, if any.
 */
export function createWindow(beneath: object | null) {
  const window = {
    beneath,
    wanted: false,
    open: false,
    changed() {},
    isOpen: () => window.open,
    want(wanted: boolean) {
      window.wanted = wanted;
      windows.add(window);
      // Once the whole screen has changed.
      void Promise.resolve().then(settle);
    },
    /** It was taken off the screen, open or not. */
    remove() {
      windows.delete(window);
      if (window.open) fadeOut();
      window.open = false;
    },
    subscribe(listener: () => void) {
      window.changed = listener;
      return () => {};
    },
  };
  return window;
}

/** Around a request that the system answers with a sheet over the app. */
export async function underSystemSheet<T>(request: () => Promise<T>): Promise<T> {
  if (!ON_IOS) return request();
  // iOS would drop the sheet, and its answer would never come.
  await fadedOut;
  const sheet = {};
  inTheWay.add(sheet);
  try {
    return await request();
  } finally {
    fadeOut();
    inTheWay.delete(sheet);
    settle();
  }
}

/** A test begins with nothing on the phone's screen. */
export function clearWindows() {
  windows.clear();
  inTheWay.clear();
  fadedOut = Promise.resolve();
}
