import type * as Native from './playHaptic';

/** A browser can only buzz, which is no substitute for a tick under the finger. */
export const playHaptic: typeof Native.playHaptic = () => {};
