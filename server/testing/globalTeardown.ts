export default async function globalTeardown() {
  await globalThis.stopTestBackend?.();
  globalThis.stopTestBackend = undefined;
}
