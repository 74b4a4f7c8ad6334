import { startTestBackend } from './backendProcess';

declare global {
  var stopTestBackend: (() => Promise<void>) | undefined;
}

export default async function globalSetup() {
  globalThis.stopTestBackend = await startTestBackend();
}
