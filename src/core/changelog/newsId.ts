import { CHANGELOG } from './entries';

/** Marks how far the news were read: "<number of entries>#<newest date and time>". */
export type NewsId = string;

export function latestNewsId(): NewsId {
  const [newest] = CHANGELOG;
  return newest ? `${CHANGELOG.length}#${newest.date} ${newest.time ?? ''}`.trim() : '';
}

export function newsCountFromId(id: string): number {
  return Number(/^(\d+)#/.exec(id)?.[1] ?? 0);
}

// The web site keeps its own marker in the browser's storage, which phones and locked-down browsers lack.
const BROWSER_KEY = 'quorela_news_seen';

function withBrowserStorage<T>(fallback: T, action: (storage: Storage) => T): T {
  try {
    return action(localStorage);
  } catch {
    return fallback;
  }
}

/** @public */
export function unseenNewsCount(): number {
  return withBrowserStorage(0, (storage) =>
    Math.max(0, CHANGELOG.length - newsCountFromId(storage.getItem(BROWSER_KEY) ?? '')),
  );
}

/** @public */
export function isNewsUnseen(): boolean {
  return unseenNewsCount() > 0;
}

/** @public */
export function markNewsSeen(): void {
  withBrowserStorage(undefined, (storage) => storage.setItem(BROWSER_KEY, latestNewsId()));
}
