import { StartupError } from './embedded/StartupError';
import { ACCOUNTS } from './kit/people';
import { startBackend } from './startBackend';

const DEFAULT_PORT = 4000;

export function portSetting(name: 'PORT' | 'QUORELA_APP_PORT', usual: number) {
  const value = process.env[name] || usual;
  const port = Number(value);
  if (!Number.isInteger(port) || port < 0 || port > 65_535) {
    giveUp(new StartupError(`${name} must be the number of a port, and is "${value}".`));
  }
  return port;
}

export const dataDir = () => process.env.QUORELA_DATA || '.data';

/** Runs the backend for a person at a terminal: settings from the environment, codes on the screen. */
export async function serve(webDir = process.env.QUORELA_WEB || undefined) {
  const backend = await startBackend({
    port: portSetting('PORT', DEFAULT_PORT),
    host: process.env.QUORELA_HOST || undefined,
    dataDir: dataDir(),
    webDir,
    onEmail: ({ to, code }) => console.log(`Code for ${to}: ${code}`),
  }).catch(giveUp);

  const accounts = Object.values(ACCOUNTS).map(({ email }) => email);
  console.log(`Local backend ready at ${backend.url}`);
  console.log(`Sign in as ${accounts.join(', ')} or any new address.`);
  console.log(`The codes appear here and at ${backend.url}/dev/inbox`);

  // Run with `node --import tsx`: the `tsx` command kills a child that is busy closing its database.
  for (const signal of ['SIGINT', 'SIGTERM']) {
    process.on(signal, () => backend.stop().finally(() => process.exit()));
  }
  // npm runs this in a shell, and hands a signal to that shell alone.
  if (process.env.npm_lifecycle_event) {
    const shell = process.ppid;
    setInterval(() => process.ppid === shell || process.kill(process.pid, 'SIGTERM'), 500).unref();
  }
  return backend;
}

export function giveUp(error: unknown): never {
  console.error(error instanceof StartupError ? error.message : error);
  process.exit(1);
}
