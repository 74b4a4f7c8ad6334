import { WEB_EXPORT } from '../scripts/run';
import { startTestBackend } from '../server/testing/backendProcess';
import { unpackBrowser } from './browser';
import { requireBuild } from './sampleHost';

export default async function globalSetup() {
  requireBuild(WEB_EXPORT);
  await unpackBrowser();
  return startTestBackend({ QUORELA_WEB: WEB_EXPORT });
}
