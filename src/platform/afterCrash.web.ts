import type * as Native from './afterCrash';

/**
 * The router remembers a script that failed to download, so only a reload fetches it again.
 * Not while offline, though, which would trade the app for the browser's own error page.
 */
export const retryAfterCrash: typeof Native.retryAfterCrash = (redraw) => {
  fetch('/', { method: 'HEAD', cache: 'no-store' }).then(() => location.reload(), redraw);
};
