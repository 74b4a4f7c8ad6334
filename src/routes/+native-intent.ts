import { takeReturnLink } from '@/platform/browser';
import { forgetLastUrl, lastUrl } from '@/platform/linking';

/** The router hears every link. The return of a hosted flow belongs to the screen that is waiting for it. */
export function redirectSystemPath({ path, initial }: { path: string; initial: boolean }): string | null {
  // When a link brings back an app that Android had ended, only the library has heard of it.
  if (initial) return lastUrl() ?? path;
  forgetLastUrl();
  return takeReturnLink(path) ? null : path;
}
