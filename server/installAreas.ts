import { applyMigration, pendingMigrations } from './embedded/migrations';
import type { Supabase } from './embedded/openSupabase';
import { areaFiles } from './kit/areaFiles';
import type { Route } from './kit/route';
import type { Seed } from './kit/seed';

/**
 * Migrates, seeds each area once and gathers the areas' routes. A file that fails is reported and
 * skipped, so that one area under repair does not stop work on the others; the tests insist that
 * there are no such problems.
 */
export async function installAreas(supabase: Supabase) {
  const problems: string[] = [];
  async function attempt(what: string, work: () => Promise<unknown>) {
    try {
      await work();
    } catch (error) {
      const problem = `${what}: ${error instanceof Error ? error.message : error}`;
      problems.push(problem);
      console.error(`[backend] SKIPPED ${problem}`);
    }
  }

  for (const name of await pendingMigrations(supabase)) {
    await attempt(name, () => applyMigration(supabase, name));
  }

  const seeds: (Seed & { area: string })[] = [];
  for (const { area, file } of areaFiles('seed.ts')) {
    await attempt(`${area}/seed.ts`, async () => seeds.push({ area, ...require(file).seed }));
  }
  for (const seed of seeds.sort((a, b) => a.order - b.order)) {
    await attempt(`${seed.area}/seed.ts`, () => seedOnce(supabase, seed.area, seed));
  }

  const routes: Route[] = [];
  for (const { area, file } of areaFiles('routes.ts')) {
    await attempt(`${area}/routes.ts`, async () => routes.push(...require(file).routes));
  }
  return { routes, problems };
}

function seedOnce(supabase: Supabase, area: string, seed: Seed) {
  return supabase.transaction(async ({ sql, files }) => {
    const firstTime = await sql.one`
      insert into supabase_migrations.seed_files (path, hash) values (${area}, '')
      on conflict do nothing returning path`;
    if (firstTime) await seed.run({ sql, files });
  });
}
