// Everything that ships, built once and inspected: the bundles, the sample builds and both native projects.
import { cpSync, mkdtempSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join, resolve } from 'node:path';
import { checkBundles } from './build/bundles';
import { checkPermissions } from './build/permissions';
import { exportPhones, exportSamples, exportWeb, NO_SETTINGS, PHONES_EXPORT, run, WEB_EXPORT } from './run';

const PREBUILD_INPUTS = [
  'app.config.ts',
  'package.json',
  'assets',
  'src/catalogues',
  'src/core/checkSettings.ts',
  'src/rules/locales.ts',
];

async function checkNativeProjects() {
  const copy = mkdtempSync(join(tmpdir(), 'quorela-prebuild-'));
  for (const input of PREBUILD_INPUTS) cpSync(input, join(copy, input), { recursive: true });
  symlinkSync(resolve('node_modules'), join(copy, 'node_modules'), 'junction');
  await run('expo prebuild --no-install', { cwd: copy, env: { ...NO_SETTINGS, CI: '1' } });
  const problems = checkPermissions(copy);
  rmSync(copy, { recursive: true });
  return problems;
}

await Promise.all([exportWeb().then(exportSamples), exportPhones()]);

const problems = [...[WEB_EXPORT, PHONES_EXPORT].flatMap(checkBundles), ...(await checkNativeProjects())];
if (problems.length > 0) {
  console.error(`\nThe build must not ship:\n${problems.join('\n')}`);
  process.exit(1);
}
