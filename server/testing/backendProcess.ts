import { spawn } from 'node:child_process';
import { once } from 'node:events';
import fs from 'node:fs';
import os from 'node:os';
import path from 'node:path';

const ROOT = path.join(__dirname, '../..');

export const temporaryDataDir = () => fs.mkdtempSync(path.join(os.tmpdir(), 'quorela-'));

/** Starts a backend in a child process, on a free port. Rejects with its output if it gives up. */
export async function spawnBackend(dataDir: string, env: Record<string, string> = {}) {
  const child = spawn(process.execPath, ['--import', 'tsx', 'server/main.ts'], {
    cwd: ROOT,
    env: { ...process.env, PORT: '0', QUORELA_HOST: '', QUORELA_WEB: '', QUORELA_DATA: dataDir, ...env },
    stdio: ['ignore', 'pipe', 'pipe'],
  });
  const closed = once(child, 'close');

  let output = '';
  let stopping = false;
  const url = await new Promise<string>((resolve, reject) => {
    child.stdout.on('data', (chunk) => {
      const address = /ready at (\S+)/.exec(String(chunk))?.[1];
      if (address) resolve(address);
    });
    child.stderr.on('data', (chunk) => {
      output += chunk;
      // Lite logs every refusal, and tests provoke many; only our own reports are worth showing.
      if (String(chunk).includes('[backend]')) process.stderr.write(chunk);
    });
    closed.then(() => reject(new Error(output.trim())));
  });
  closed.then(() => {
    if (!stopping)
      console.error(`The backend under test ended by itself. Its last words:\n${output.slice(-2000)}`);
  });

  return {
    url,
    async stop() {
      stopping = true;
      child.kill();
      await closed;
    },
  };
}

/** One backend for a whole test run, unless QUORELA_URL names one that is running. Gives its teardown. */
export async function startTestBackend(env?: Record<string, string>) {
  if (process.env.QUORELA_URL) return undefined;

  const dataDir = temporaryDataDir();
  const backend = await spawnBackend(dataDir, env);
  process.env.QUORELA_URL = backend.url;
  return async () => {
    delete process.env.QUORELA_URL;
    await backend.stop();
    fs.rmSync(dataDir, { recursive: true, force: true });
  };
}
