import { StartupError } from './embedded/StartupError';
import { ACCOUNTS } from './kit/people';
import { startBackend } from './startBackend';

const DEFAULT_PORT = 4000;

export const dataDir = () => process.env.QUORELA_DATA || '.data';

/** Runs the backend for a person at a terminal: settings from the environment, codes on the screen. */
export async function serve(webDir = process.env.QUORELA_WEB || undefined) {
  const backend = await startBackend({
    port: Number(process.env.PORT || DEFAULT_PORT),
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
  return backend;
}

export function giveUp(error: unknown): never {
  console.error(error instanceof StartupError ? error.message : error);
  process.exit(1);
}
