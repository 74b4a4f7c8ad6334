import { Platform } from 'react-native';

export type AppWindow = ReturnType<typeof createWindow>;

/** What iOS takes to fade a window in or out, or a system sheet out. */
const FADE_MS = 500;
/** Until a system sheet covers the app, a touch may still reach it. */
const OPENING_MS = 2000;
const ON_IOS = Platform.OS === 'ios';

const windows = new Set<AppWindow>();

/**
 * While a system sheet stands over the app, or something fades, iOS refuses a new window, and one that closes leaves a
 * layer behind that takes every touch. Android minds neither.
 */
let systemSheet: { openedAt: number } | null = null;
const fades = new Set<object>();
let faded = Promise.resolve();

function settle() {
  for (const wanted of [false, true]) {
    for (const window of windows) {
      if (systemSheet || fades.size > 0) return;
      if (isWanted(window) !== wanted || window.open === wanted) continue;
      if (isCovered(wanted ? window.beneath : window)) continue;
      window.open = wanted;
      fade();
      window.changed();
    }
  }
}

type Wish = { wanted: boolean; beneath: Wish | null };

/** A window goes with the one beneath it, and comes back with it. */
function isWanted({ wanted, beneath }: Wish): boolean {
  return wanted && (!beneath || isWanted(beneath));
}

/** iOS opens a window only from the topmost one, and told to close another it closes those above instead. */
function isCovered(window: object | null): boolean {
  return ON_IOS && [...windows].some((other) => other.open && other.beneath === window);
}

function fade() {
  if (!ON_IOS) return;
  const fading = {};
  fades.add(fading);
  faded = new Promise((resolve) => {
    setTimeout(() => {
      fades.delete(fading);
      resolve();
      settle();
    }, FADE_MS);
  });
}

/**
 * A window that opens and closes as soon as the phone can. Of several that change together, closing comes first.
 * `beneath` is the one that it opens from, if any.
 */
export function createWindow(beneath: Wish | null) {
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
  if (systemSheet) return;
  const sheet = { openedAt: Number.POSITIVE_INFINITY };
  systemSheet = sheet;
  try {
    // It drops one over a window that still fades, too.
    do await faded;
    while (fades.size > 0);
    sheet.openedAt = Date.now();
    return await request();
  } finally {
    if (systemSheet === sheet) endSystemSheet();
  }
}

function endSystemSheet() {
  systemSheet = null;
  fade();
}

/**
 * A touch reaches the app only once no system sheet covers it. iOS answers later when it still fetches the chosen photo,
 * and never when somebody left the app that they were sharing with.
 */
export function noticeTouch() {
  if (systemSheet && Date.now() - systemSheet.openedAt > OPENING_MS) endSystemSheet();
}

/** A test begins with nothing on the phone's screen. */
export function clearWindows() {
  windows.clear();
  systemSheet = null;
  fades.clear();
  faded = Promise.resolve();
}
