import { CHANGELOG } from '@/core/changelog/entries';
import { latestNewsId, newsCountFromId } from '@/core/changelog/newsId';
import { storage, strictStorage } from '@/platform/storage';

const STORAGE_KEY = 'quorela.news_seen';

export async function markNewsSeenNative(): Promise<void> {
  await storage.setItem(STORAGE_KEY, latestNewsId());
}

/** How many news were added since the user last looked. A new install starts with none. */
export async function readUnseenNews(): Promise<number> {
  // Strictly: a failed read must not pass for a new install and overwrite the marker.
  const marker = await strictStorage.getItem(STORAGE_KEY);
  if (marker) return Math.max(0, CHANGELOG.length - newsCountFromId(marker));
  await markNewsSeenNative();
  return 0;
}
