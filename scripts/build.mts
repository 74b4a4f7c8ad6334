// Everything that ships, built once: the three bundles and both native projects.
import { cpSync, mkdtempSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { exportWeb, run } from './run';

const PREBUILD_INPUTS = ['app.config.ts', 'package.json', 'assets', 'src/core/checkSettings.ts'];

async function prebuildOutsideTheTree() {
  const copy = mkdtempSync(join(tmpdir(), 'quorela-prebuild-'));
  for (const input of PREBUILD_INPUTS) cpSync(input, join(copy, input), { recursive: true });
  symlinkSync(resolve('node_modules'), join(copy, 'node_modules'), 'junction');
  await run('expo prebuild --no-install', { cwd: copy, env: { CI: '1' } });
  rmSync(copy, { recursive: true });
}

await exportWeb();
await run('expo export --platform android --platform ios --output-dir dist/phones');
await prebuildOutsideTheTree();
