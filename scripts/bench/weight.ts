import { globSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Browser } from '@playwright/test';
import { openApp, settled } from '../../e2e/browser';
import { PHONES_EXPORT, WEB_EXPORT } from '../run';
import type { Figure } from './figure';

const MB = 1_000_000;

/** Every script that a visitor's browser has fetched by the time the landing page is at rest. */
export async function measureFirstPage(browser: Browser): Promise<Figure> {
  const scripts = new Set<string>();
  const page = await openApp(browser, null, '/', {
    before: (page) =>
      page.on('request', (request) => {
        const { pathname } = new URL(request.url());
        if (pathname.endsWith('.js')) scripts.add(decodeURIComponent(pathname));
      }),
  });
  await settled(page);
  await page.context().close();

  const bytes = [...scripts].reduce(
    (sum, path) => sum + gzipSync(readFileSync(join(WEB_EXPORT, path))).length,
    0,
  );
  return { name: 'First page, gzipped script', value: bytes / MB, budget: 1, unit: 'MB' };
}

export function measureBytecode(): Figure[] {
  return ['android', 'ios'].map((platform) => {
    const [bundle] = globSync(`${PHONES_EXPORT}/_expo/static/js/${platform}/*.hbc`);
    const value = bundle ? statSync(bundle).size / MB : Number.NaN;
    return { name: `Hermes bytecode, ${platform}`, value, budget: 17, unit: 'MB' };
  });
}
