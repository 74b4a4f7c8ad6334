import type * as Native from './screenReader';

const ANNOUNCE_DELAY_MS = 100;
const ANNOUNCE_LIFE_MS = 5_000;

/** A browser does not tell, and the stock answer of "always" would hide every gesture. */
export const useScreenReader: typeof Native.useScreenReader = () => false;

export const announce: typeof Native.announce = (text) => {
  const region = document.createElement('div');
  region.ariaLive = 'polite';
  region.style.cssText = 'position:fixed;width:1px;height:1px;overflow:hidden;clip-path:inset(50%)';
  document.body.append(region);
  // A live region speaks only what changes after it has joined the page.
  setTimeout(() => region.append(text), ANNOUNCE_DELAY_MS);
  setTimeout(() => region.remove(), ANNOUNCE_LIFE_MS);
};

export const useLiveAnnouncement: typeof Native.useLiveAnnouncement = () => {};
