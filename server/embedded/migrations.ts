import fs from 'node:fs/promises';
import path from 'node:path';
import type { Supabase } from './openSupabase';
import { StartupError } from './StartupError';

const MIGRATIONS = path.join(__dirname, '../../supabase/migrations');

type Migration = { name: string; script: string };

async function readMigrations(): Promise<Migration[]> {
  const names = (await fs.readdir(MIGRATIONS)).filter((name) => name.endsWith('.sql')).sort();
  return Promise.all(
    names.map(async (name) => ({ name, script: await fs.readFile(path.join(MIGRATIONS, name), 'utf8') })),
  );
}

/** In the order in which they apply. Rejects if one that was applied has since been edited, renamed or removed. */
export async function pendingMigrations(supabase: Supabase): Promise<Migration[]> {
  const migrations = await readMigrations();
  const applied = await supabase.transaction(
    ({ sql }) =>
      sql<{ name: string; script: string | null }>`
        select name, statements[1] as script from supabase_migrations.schema_migrations`,
  );
  const changed = applied.find(
    (old) => !migrations.some(({ name, script }) => name === old.name && script === old.script),
  );
  if (changed) {
    throw new StartupError(
      `The local data is older than supabase/migrations/${changed.name}: run \`npm run reset\`, or set QUORELA_DATA to another folder.`,
    );
  }
  return migrations.filter(({ name }) => !applied.some((old) => old.name === name));
}

export async function applyMigration(supabase: Supabase, { name, script }: Migration) {
  await supabase.transaction(async ({ sql, exec }) => {
    await sql`
      insert into supabase_migrations.schema_migrations (version, name, statements)
      values (${name.split('_')[0]}, ${name}, array[${script}])`;
    await exec(script);
  });
  await supabase.forgetSchema();
}
