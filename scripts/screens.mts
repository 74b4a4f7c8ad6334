// npm run screens -- [filter…] [--locale de] [--theme dark] [--width 1024] [--height 2200] [--sheet] [--out dir]
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import sharp from 'sharp';
import { collectProblems, launchBrowser, openApp, PHONE, settled } from '../e2e/browser';
import { supplyMapTiles } from '../e2e/mapTiles';
import { ROUTES, visitOf } from '../e2e/routes';
import { startTestBackend } from '../server/testing/backendProcess';
import { exportWeb, WEB_EXPORT } from './run';

const { values: options, positionals: filters } = parseArgs({
  allowPositionals: true,
  options: {
    locale: { type: 'string', default: 'pt' },
    theme: { type: 'string' },
    width: { type: 'string', default: String(PHONE.width) },
    height: { type: 'string', default: String(PHONE.height) },
    sheet: { type: 'boolean' },
    out: { type: 'string', default: '.screens' },
  },
});

const viewport = { width: Number(options.width), height: Number(options.height) };
const themes = (['light', 'dark'] as const).filter((theme) => !options.theme || theme === options.theme);

/** A filter is a piece of the path; a closing "$" asks for the whole path. */
const matches = (path: string, filter: string) =>
  filter.endsWith('$') ? `${path}$` === filter : path.includes(filter);

function sideBySide(pictures: Buffer[]) {
  if (pictures.length === 1) return sharp(pictures[0]).toBuffer();
  return sharp(pictures, { join: { across: pictures.length, shim: 12 } })
    .png()
    .toBuffer();
}

function save(name: string, picture: Buffer) {
  const file = join(options.out, `${name}.png`);
  writeFileSync(file, picture);
  console.log(file);
}

async function photograph(route: (typeof ROUTES)[number]) {
  const { user, address } = await visitOf(route);
  const name = `${route.path.replace(/[[\]]/g, '').slice(1).replaceAll('/', '-') || 'inicio'}.${options.locale}`;
  const problems: string[] = [];

  const pictures = await Promise.all(
    themes.map(async (theme) => {
      const page = await openApp(browser, user, address, {
        theme,
        viewport,
        locale: options.locale,
        before: async (page) => {
          collectProblems(page, problems);
          await supplyMapTiles(page);
        },
      });
      await settled(page).catch(() => problems.push('The screen never finished loading.'));
      const picture = await page.screenshot();
      await page.context().close();
      if (!options.sheet) save(`${name}.${theme}`, picture);
      return picture;
    }),
  );

  if (options.sheet) save(name, await sideBySide(pictures));
  for (const problem of new Set(problems)) console.warn(`  ! ${problem}`);
}

if (!process.env.QUORELA_URL) await exportWeb();
const stopBackend = await startTestBackend({ QUORELA_WEB: WEB_EXPORT });
const browser = await launchBrowser();
mkdirSync(options.out, { recursive: true });

for (const route of ROUTES) {
  if (filters.length > 0 && !filters.some((filter) => matches(route.path, filter))) continue;
  await photograph(route).catch((error) => {
    console.error(`${route.path}: ${error.message}`);
    process.exitCode = 1;
  });
}

await browser.close();
await stopBackend?.();
