import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { existsSync } from 'node:fs';

// Expo reads .env by itself; the backend and these scripts get it here.
if (existsSync('.env')) process.loadEnvFile();

type Options = {
  env?: Record<string, string>;
  cwd?: string;
  /** Shows only warnings and errors. */
  quiet?: boolean;
};

export function launch(command: string, { env, cwd, quiet }: Options = {}): ChildProcess {
  // The command takes the shell's place, so that a signal to this child reaches it.
  return spawn(process.platform === 'win32' ? command : `exec ${command}`, {
    cwd,
    shell: true,
    stdio: ['inherit', quiet ? 'ignore' : 'inherit', 'inherit'],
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
export const PHONES_EXPORT = 'dist/phones';

/** The builds that need no backend, by folder. */
export const SAMPLE_EXPORTS = {
  'dist/demo': { EXPO_PUBLIC_DEMO: '1' },
  'dist/web-preview': { EXPO_PUBLIC_WEB_PREVIEW: '1' },
  'dist/therapist-preview': { EXPO_PUBLIC_DEMO: '1', EXPO_PUBLIC_PREVIEW_PAPEL: 'massagista' },
};

function exportTo(folder: string, flags: string, env?: Options['env']) {
  console.log(`Building ${folder}`);
  return run(`expo export --output-dir ${folder} ${flags}`, { env, quiet: true });
}

export const exportWeb = () => exportTo(WEB_EXPORT, '--platform web --source-maps');

export const exportPhones = () => exportTo(PHONES_EXPORT, '--platform android --platform ios --source-maps');

/** Quick after `exportWeb`: only the settings module is transformed again. */
export async function exportSamples() {
  for (const [folder, env] of Object.entries(SAMPLE_EXPORTS)) await exportTo(folder, '--platform web', env);
}
