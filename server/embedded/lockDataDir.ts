import { once } from 'node:events';
import fs from 'node:fs/promises';
import { type AddressInfo, connect, createServer } from 'node:net';
import path from 'node:path';
import { StartupError } from './StartupError';

/** PGlite lets two processes open one folder and corrupt it. Returns the function that unlocks. */
export async function lockDataDir(dataDir: string) {
  const lock = path.join(dataDir, 'backend.pid');
  await fs.mkdir(dataDir, { recursive: true });

  const [holder = 0, port = 0] = (await fs.readFile(lock, 'utf8').catch(() => '')).split(' ').map(Number);
  if (holder && isRunning(holder) && (await isOpen(port))) {
    throw new StartupError(
      `${dataDir} is in use by process ${holder}: stop it, or set QUORELA_DATA to another folder.`,
    );
  }
  // After a crash the number may be given to another program. A port closes with its process.
  const sign = createServer((socket) => socket.destroy())
    .listen(0, '127.0.0.1')
    .unref();
  await once(sign, 'listening');
  const unlock = () => {
    sign.close();
    return fs.rm(lock, { force: true });
  };
  if (holder) await fs.rm(lock, { force: true });
  await fs.writeFile(lock, `${process.pid} ${(sign.address() as AddressInfo).port}`, { flag: 'wx' });
  return unlock;
}

function isRunning(pid: number) {
  try {
    return process.kill(pid, 0);
  } catch (error) {
    return (error as NodeJS.ErrnoException).code === 'EPERM';
  }
}

async function isOpen(port: number) {
  const socket = connect(port, '127.0.0.1');
  try {
    await once(socket, 'connect');
    return true;
  } catch {
    return false;
  } finally {
    socket.destroy();
  }
}
