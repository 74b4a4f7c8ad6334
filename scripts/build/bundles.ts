import { globSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

// Bytecode runs its strings together, so a pattern cannot rely on what stands before or after it.
const SECRETS = {
  'a Supabase secret key': /sb_secret_([\w-]{22}_[\w-]{8}|[0-9a-f]{64})/,
  'a signed token': /eyJ[\w-]{10,}\.eyJ[\w-]{10,}\.[\w-]{20,}/,
  'a Stripe secret': /[sr]k_(live|test)_[0-9A-Za-z]{24}|whsec_[0-9A-Za-z]{32}/,
  'a private key': /-----BEGIN [A-Z ]*PRIVATE KEY-----\s*(\\n)?[0-9A-Za-z+/]{40}/,
  'a database password': /postgres(ql)?:\/\/[^\s:/]+:[^\s@/]+@/,
};

const NOT_THE_APP = [
  /^\/(server|supabase|scripts|e2e|test)\//,
  /^\/src\/.*(\/testing\/|\.test\.)/,
  /\/node_modules\/(hono|@hono|@electric-sql|@supabase\/lite)\//,
];

/** Node and the browser have these, so no test would miss them; Hermes cannot be relied on for any. */
const NOT_IN_HERMES =
  /\bIntl\.(RelativeTimeFormat|ListFormat|DisplayNames|Segmenter|Locale|DurationFormat)\(|\.(toSorted|formatRange|isSubsetOf)\(|\b(Object|Map)\.groupBy\(|\bArray\.fromAsync\(|\bcrypto\.(subtle|randomUUID|getRandomValues)/g;

type Source = { path: string; code: string };
type SourceMap =
  { sources: string[]; sourcesContent: (string | null)[] } | { sections: { map: SourceMap }[] };

function sourcesOf(map: SourceMap): Source[] {
  if ('sections' in map) return map.sections.flatMap((section) => sourcesOf(section.map));
  return map.sources.map((path, i) => ({ path, code: map.sourcesContent[i] ?? '' }));
}

/** What a bundle must not hold, given its contents and the modules that it was made from. */
export function faultsOf(bundle: string, sources: Source[], engine: 'browser' | 'hermes'): string[] {
  const own = sources.filter(({ path }) => path.startsWith('/src/'));
  return [
    ...Object.entries(SECRETS).flatMap(([kind, pattern]) => (pattern.test(bundle) ? [kind] : [])),
    ...sources.flatMap(({ path }) => (NOT_THE_APP.some((pattern) => pattern.test(path)) ? [path] : [])),
    ...(engine === 'hermes' ? own : []).flatMap(({ path, code }) =>
      (code.match(NOT_IN_HERMES) ?? []).map((call) => `${call} in ${path}`),
    ),
  ];
}

export function checkBundles(folder: string): string[] {
  const bundles = globSync('_expo/**/*.{js,hbc}', { cwd: folder }).map((name) => {
    const file = join(folder, name);
    return { file, sources: sourcesOf(JSON.parse(readFileSync(`${file}.map`, 'utf8'))) };
  });
  // Should the maps ever spell their paths otherwise, the patterns would pass everything.
  if (!bundles.some(({ sources }) => sources.some(({ path }) => path === '/src/core/settings.ts'))) {
    return [`The source maps in ${folder} do not name the app's modules.`];
  }

  return bundles.flatMap(({ file, sources }) =>
    faultsOf(readFileSync(file, 'latin1'), sources, file.endsWith('.hbc') ? 'hermes' : 'browser').map(
      (fault) => `${file} holds ${fault}.`,
    ),
  );
}
