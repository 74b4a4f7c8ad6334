import type * as Native from './deviceMaker';

/** No maker holds back a browser's pages, and telling them apart would cost every visitor a library. */
export const deviceMaker: typeof Native.deviceMaker = () => '';
