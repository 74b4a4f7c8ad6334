import { applyMigration, pendingMigrations } from './embedded/migrations';
import type { Supabase } from './embedded/openSupabase';
import { StartupError } from './embedded/StartupError';
import { areaFiles } from './kit/areaFiles';
import type { Route } from './kit/route';
import type { Seed } from './kit/seed';

export async function migrate(supabase: Supabase) {
  for (const migration of await pendingMigrations(supabase)) {
    await install(`supabase/migrations/${migration.name}`, () => applyMigration(supabase, migration));
  }
}

/** Migrates, seeds each area once and gives the areas' routes. The first file that fails stops the start. */
export async function installAreas(supabase: Supabase) {
  await migrate(supabase);

  const seeds: (Seed & { area: string })[] = [];
  for (const { area, file } of areaFiles('seed.ts')) {
    await install(`server/${area}/seed.ts`, () => seeds.push({ area, ...require(file).seed }));
  }
  for (const seed of seeds.sort((a, b) => a.order - b.order)) {
    await install(`server/${seed.area}/seed.ts`, () => seedOnce(supabase, seed.area, seed));
  }

  const routes: Route[] = [];
  for (const { area, file } of areaFiles('routes.ts')) {
    await install(`server/${area}/routes.ts`, () => routes.push(...require(file).routes));
  }
  return routes;
}

async function install(file: string, work: () => unknown) {
  try {
    await work();
  } catch (cause) {
    const reason = cause instanceof Error ? cause.message : cause;
    throw new StartupError(`The backend cannot start, because ${file} failed: ${reason}`, { cause });
  }
}

function seedOnce(supabase: Supabase, area: string, seed: Seed) {
  return supabase.transaction(async ({ sql, files }) => {
    const firstTime = await sql.one`
      insert into supabase_migrations.seed_files (path, hash) values (${area}, '')
      on conflict do nothing returning path`;
    if (firstTime) await seed.run({ sql, files });
  });
}
