import fs from 'node:fs';
import path from 'node:path';
import { pendingMigrations } from './migrations';
import type { Supabase } from './openSupabase';

const FOLDER = path.join(__dirname, '../../supabase/migrations');
const [first = '', ...later] = fs.readdirSync(FOLDER).sort();
const script = fs.readFileSync(path.join(FOLDER, first), 'utf8');

const pendingAfter = (...applied: object[]) =>
  pendingMigrations({ transaction: async () => applied } as unknown as Supabase);

test('only what has not been applied is pending', async () => {
  expect((await pendingAfter({ name: first, script })).map(({ name }) => name)).toEqual(later);
});

test.each([
  ['edited', { name: first, script: `${script}\n` }],
  ['removed or renamed', { name: '20200101000000_old.sql', script }],
  ['recorded without its content', { name: first, script: null }],
])('a migration that was since %s asks for a reset', async (_, applied) => {
  await expect(pendingAfter(applied)).rejects.toThrow(`${applied.name}: run \`npm run reset\``);
});
