// The production web build and the local backend, on one port.
import { serve } from '../server/serve';
import { exportWeb, WEB_EXPORT } from './run';

await exportWeb();
const { url } = await serve(WEB_EXPORT);
console.log(`\nOpen Quorela at ${url}`);
