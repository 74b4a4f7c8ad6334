import { WEB_EXPORT } from '../scripts/run';
import { startTestBackend } from '../server/testing/backendProcess';
import { requireBuild } from './sampleHost';

export default function globalSetup() {
  requireBuild(WEB_EXPORT);
  return startTestBackend({ QUORELA_WEB: WEB_EXPORT });
}
