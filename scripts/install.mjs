// Runs before anything is installed, on whatever Node the computer has: no packages, no TypeScript.
import { execSync } from 'node:child_process';
import { statSync } from 'node:fs';

const changedAt = (file) => statSync(file, { throwIfNoEntry: false })?.mtimeMs ?? 0;

if (changedAt('node_modules/.package-lock.json') + 5_000 < changedAt('package-lock.json')) {
  console.log('Installing packages…');
  execSync('npm ci --include=dev --loglevel=error', { stdio: 'inherit' });
}
