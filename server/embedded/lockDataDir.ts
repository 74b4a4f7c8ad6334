import fs from 'node:fs/promises';
import path from 'node:path';
import { StartupError } from './StartupError';

/** PGlite lets two processes open one folder and corrupt it. Returns the function that unlocks. */
export async function lockDataDir(dataDir: string) {
  const lock = path.join(dataDir, 'backend.pid');
  await fs.mkdir(dataDir, { recursive: true });

  const holder = Number(await fs.readFile(lock, 'utf8').catch(() => ''));
  if (holder && isRunning(holder)) {
    throw new StartupError(
      `${dataDir} is in use by process ${holder}: stop it, or set QUORELA_DATA to another folder.`,
    );
  }
  const unlock = () => fs.rm(lock, { force: true });
  if (holder) await unlock();
  await fs.writeFile(lock, String(process.pid), { flag: 'wx' });
  return unlock;
}

function isRunning(pid: number) {
  try {
    return process.kill(pid, 0);
  } catch (error) {
    return (error as NodeJS.ErrnoException).code === 'EPERM';
  }
}
