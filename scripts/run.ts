import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync } from 'node:fs';

// Expo reads .env by itself; the backend and these scripts get it here.
if (existsSync('.env')) process.loadEnvFile();

type Options = { env?: Record<string, string>; cwd?: string };

export function launch(command: string, { env, cwd }: Options = {}): ChildProcess {
  return spawn(command, {
    cwd,
    shell: true,
    stdio: 'inherit',
    env: { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', ...process.env, ...env },
  });
}

/** Runs a command to its end; when it fails, the script fails with it. */
export async function run(command: string, options?: Options): Promise<void> {
  const [code] = await once(launch(command, options), 'exit');
  if (code === 0) return;
  console.error(`\nFailed: ${command}`);
  process.exit(1);
}

export const WEB_EXPORT = 'dist/web';

export const exportWeb = () => run(`expo export --platform web --output-dir ${WEB_EXPORT}`);
