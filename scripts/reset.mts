// Forgets the local backend's data, so that the next start seeds it afresh.
import { existsSync, rmSync } from 'node:fs';
import { lockDataDir } from '../server/embedded/lockDataDir';
import { readSecrets } from '../server/embedded/secrets';
import { dataDir, giveUp } from '../server/serve';
import './run';

const folder = dataDir();
if (existsSync(folder)) {
  // QUORELA_DATA could name any folder; only one that holds the backend's secrets is ours to erase.
  await readSecrets(folder).catch(() => giveUp(`${folder} is not a data folder of the local backend.`));
  const unlock = await lockDataDir(folder).catch(giveUp);
  // Windows erases no open file.
  unlock();
  rmSync(folder, { recursive: true });
}
console.log('The next start begins with fresh sample data.');
