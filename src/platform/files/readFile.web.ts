import type * as Native from './readFile';

/** The pickers give blob or data addresses, and `fetch` reads both. */
export const readFile: typeof Native.readFile = async (uri) =>
  new Uint8Array(await (await fetch(uri)).arrayBuffer());
