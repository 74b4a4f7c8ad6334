import { takeReturnLink } from '@/platform/browser';

/** The router hears every link. The return of a hosted flow belongs to the screen that is waiting for it. */
export function redirectSystemPath({ path, initial }: { path: string; initial: boolean }): string | null {
  return !initial && takeReturnLink(path) ? null : path;
}
