import { execFileSync } from 'node:child_process';

const LIVE = 'https://live.example';
const SHOW = `import('./scripts/run.ts').then(({ run }) => run('node -p process.env.EXPO_PUBLIC_SUPABASE_URL'))`;

test.each([
  ['a start or a test is told nothing of the live project', '', ''],
  ['a build on EAS is told its servers', 'store', LIVE],
])('%s', (_, EAS_BUILD_PROFILE, told) => {
  const env = { ...process.env, EAS_BUILD_PROFILE, EXPO_PUBLIC_SUPABASE_URL: LIVE };
  const shown = execFileSync(process.execPath, ['--import', 'tsx', '-e', SHOW], { env, encoding: 'utf8' });
  expect(shown.trim()).toBe(told);
});
