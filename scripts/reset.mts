// Forgets the local backend's data, so that the next start seeds it afresh.
import { existsSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { lockDataDir } from '../server/embedded/lockDataDir';
import { dataDir, giveUp } from '../server/serve';
import './run';

const folder = dataDir();
if (existsSync(folder)) {
  // QUORELA_DATA could name any folder; only what the backend made in it is ours to erase.
  const started = ['backend.lock', 'secrets.json'].every((name) => existsSync(join(folder, name)));
  if (!started) giveUp(`${folder} is not a data folder of the local backend.`);
  const unlock = await lockDataDir(folder).catch(giveUp);
  // Windows erases no open file.
  unlock();
  for (const name of ['files', 'postgres']) rmSync(join(folder, name), { recursive: true, force: true });
}
console.log('The next start begins with fresh sample data.');
