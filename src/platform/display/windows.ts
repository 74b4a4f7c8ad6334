import { Platform } from 'react-native';

export type AppWindow = ReturnType<typeof createWindow>;

/** What iOS takes to fade a window in or out, or a system sheet out. */
const FADE_MS = 500;
const ON_IOS = Platform.OS === 'ios';

const windows = new Set<AppWindow>();

/**
 * A system sheet that stands over the app, and whatever still fades. Meanwhile iOS refuses a new window, and one that
 * closes leaves a layer behind that takes every touch. Android minds neither.
 */
const inTheWay = new Set<object>();
const SYSTEM_SHEET = {};
let faded = Promise.resolve();

function settle() {
  for (const wanted of [false, true]) {
    for (const window of windows) {
      if (inTheWay.size > 0) return;
      if (window.wanted !== wanted || window.open === wanted) continue;
      if (isCovered(wanted ? window.beneath : window)) continue;
      window.open = wanted;
      fade();
      window.changed();
    }
  }
}

/** iOS opens a window only from the topmost one, and told to close another it closes those above instead. */
function isCovered(window: object | null): boolean {
  return ON_IOS && [...windows].some((other) => other.open && other.beneath === window);
}

function fade() {
  if (!ON_IOS) return;
  const fading = {};
  inTheWay.add(fading);
  faded = new Promise((resolve) => {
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
      if (!wanted) for (const above of windows) if (above.beneath === window) above.want(false);
      // Once the whole screen has changed.
      void Promise.resolve().then(settle);
    },
    /** It was taken off the screen, open or not. */
    remove() {
      windows.delete(window);
      if (window.open) fade();
      window.open = false;
    },
    subscribe(listener: () => void) {
      window.changed = listener;
      return () => {};
    },
  };
  return window;
}

/**
 * Around a request that the system answers with a sheet over the app. Nothing comes of a second one meanwhile, as by a
 * double press: iOS would drop one of the two, and its answer would never come.
 */
export async function underSystemSheet<T>(request: () => Promise<T>): Promise<T | undefined> {
  if (!ON_IOS) return request();
  if (inTheWay.has(SYSTEM_SHEET)) return;
  inTheWay.add(SYSTEM_SHEET);
  try {
    // It drops one over a window that still fades, too.
    await faded;
    return await request();
  } finally {
    fade();
    inTheWay.delete(SYSTEM_SHEET);
  }
}

/** A test begins with nothing on the phone's screen. */
export function clearWindows() {
  windows.clear();
  inTheWay.clear();
  faded = Promise.resolve();
}
