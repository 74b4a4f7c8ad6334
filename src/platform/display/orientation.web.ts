import type * as Native from './orientation';

/** Only a page in full screen may lock it. */
export const lockToPortrait: typeof Native.lockToPortrait = async () => {};
