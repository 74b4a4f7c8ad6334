import { takeReturnLink } from '@/platform/browser';
import { takeLastUrl } from '@/platform/linking';

/** The router hears every link. The return of a hosted flow belongs to the screen that is waiting for it. */
export function redirectSystemPath({ path, initial }: { path: string; initial: boolean }): string | null {
  if (initial) return path;
  takeLastUrl();
  return takeReturnLink(path) ? null : path;
}
