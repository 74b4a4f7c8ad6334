import { faultsOf } from './bundles';
import { comparePermissions } from './permissions';

test.each([
  [`abcsb_secret_${'0f'.repeat(32)}def`, ['a Supabase secret key']],
  [`abcsk_live_${'a1'.repeat(12)}def`, ['a Stripe secret']],
  ['key.startsWith("sb_secret_"),"sb_publishable_quorela_local"', []],
])('secrets are told from public keys: %s', (bundle, faults) => {
  expect(faultsOf(bundle, [], 'hermes')).toEqual(faults);
});

test('server and test code are told from the app and its libraries', () => {
  const foreign = ['/server/kit/sql.ts', '/src/globe/testing/glFalso.ts', '/node_modules/hono/dist/index.js'];
  const own = ['/src/core/backend/supabase.ts', '/node_modules/expo-router/build/server/index.js'];
  const sources = [...own, ...foreign].map((path) => ({ path, code: '' }));
  expect(faultsOf('', sources, 'browser')).toEqual(foreign);
});

test('what Hermes lacks is refused in a phone bundle only', () => {
  const sources = [{ path: '/src/a.ts', code: 'names.toSorted()' }];
  expect(faultsOf('', sources, 'hermes')).toEqual(['.toSorted( in /src/a.ts']);
  expect(faultsOf('', sources, 'browser')).toEqual([]);
});

test("a library's permission counts unless the app strikes it out, and a needed one may not be struck", () => {
  const tag = (name: string, more = '') =>
    `<uses-permission\n android:name="android.permission.${name}"${more}/>`;
  const library = tag('CAMERA') + tag('READ_CONTACTS') + tag('VIBRATE');
  const app = tag('CAMERA', ' tools:node="remove"') + tag('VIBRATE', ' tools:node="remove"');

  const problems = comparePermissions([app, library], '<key>NSMotionUsageDescription</key>');

  expect(problems.filter((problem) => problem.endsWith('not used.'))).toEqual([
    'READ_CONTACTS is asked for but not used.',
    'NSMotionUsageDescription is asked for but not used.',
  ]);
  expect(problems).toContain('VIBRATE is used but not asked for.');
});
