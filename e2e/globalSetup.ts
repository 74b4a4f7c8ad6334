import { WEB_EXPORT } from '../scripts/run';
import { startTestBackend } from '../server/testing/backendProcess';

export default function globalSetup() {
  return startTestBackend({ QUORELA_WEB: WEB_EXPORT });
}
