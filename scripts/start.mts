// The local backend and Expo's development server, together. Other arguments go to `expo start`.
import { once } from 'node:events';
import { createServer } from 'node:net';
import { networkInterfaces } from 'node:os';
import { giveUp, serve } from '../server/serve';
import { launch } from './run';

const APP_PORT = process.env.QUORELA_APP_PORT || '8081';

/** A phone cannot reach "localhost", so an open backend is named by this computer's network address. */
function addressForTheApp(backendUrl: string) {
  const url = new URL(backendUrl);
  const network = Object.values(networkInterfaces())
    .flat()
    .find((address) => address?.family === 'IPv4' && !address.internal);
  if (process.env.QUORELA_HOST === '0.0.0.0' && network) url.hostname = network.address;
  return url.origin;
}

/** Expo would notice only once the address had been announced, and then offer another. */
async function checkAppPort() {
  const probe = createServer().listen(Number(APP_PORT));
  await once(probe, 'listening').catch(() =>
    giveUp(`Port ${APP_PORT} is in use: stop what holds it, or set QUORELA_APP_PORT to another.`),
  );
  await once(probe.close(), 'close');
}

await checkAppPort();
const backend = await serve();
console.log(`\nOpen Quorela at http://localhost:${APP_PORT}\n`);

const expo = launch(['expo start --port', APP_PORT, ...process.argv.slice(2)].join(' '), {
  env: { EXPO_PUBLIC_WEB_ORIGIN: process.env.EXPO_PUBLIC_WEB_ORIGIN || addressForTheApp(backend.url) },
});
process.on('exit', () => expo.kill());

const [code] = await once(expo, 'exit');
await backend.stop();
process.exit(code ?? 0);
