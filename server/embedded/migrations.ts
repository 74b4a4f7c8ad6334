import fs from 'node:fs/promises';
import path from 'node:path';
import type { Supabase } from './openSupabase';

const MIGRATIONS = path.join(__dirname, '../../supabase/migrations');

/** File names, in the order in which they apply. */
export async function pendingMigrations(supabase: Supabase) {
  const applied = await supabase.transaction(
    ({ sql }) => sql<{ name: string }>`select name from supabase_migrations.schema_migrations`,
  );
  const names = (await fs.readdir(MIGRATIONS)).filter((name) => name.endsWith('.sql')).sort();
  return names.filter((name) => !applied.some((row) => row.name === name));
}

export async function applyMigration(supabase: Supabase, name: string) {
  const script = await fs.readFile(path.join(MIGRATIONS, name), 'utf8');
  await supabase.transaction(async ({ sql, exec }) => {
    await sql.insert('supabase_migrations.schema_migrations', { version: name.split('_')[0], name });
    await exec(script);
  });
  await supabase.forgetSchema();
}
