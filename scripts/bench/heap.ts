import type { Browser } from '@playwright/test';
import { openApp, settled } from '../../e2e/browser';
import { ACCOUNTS } from '../../server/kit/people';
import { signIn } from '../../server/testing/accounts';
import type { Figure } from './figure';

const ROUND_TRIPS = 50;
/** The first visits load the screens and compile their code, which is no leak. */
const WARM_UP_TRIPS = 5;

const TABS = [
  ['Marcações', '/cliente/marcacoes'],
  ['Início', '/cliente'],
] as const;

export async function measureHeap(browser: Browser): Promise<Figure> {
  const page = await openApp(browser, await signIn(ACCOUNTS.cliente.email), '/cliente');
  const devTools = await page.context().newCDPSession(page);
  await settled(page);

  async function heapAfter(trips: number) {
    for (let trip = 0; trip < trips; trip++) {
      for (const [name, path] of TABS) {
        await page.getByRole('navigation').getByLabel(name).click();
        await page.waitForURL(path);
      }
    }
    await settled(page);
    await devTools.send('HeapProfiler.collectGarbage');
    return (await devTools.send('Runtime.getHeapUsage')).usedSize;
  }

  const before = await heapAfter(WARM_UP_TRIPS);
  const after = await heapAfter(ROUND_TRIPS);
  await page.context().close();
  return {
    name: `Heap growth after ${ROUND_TRIPS} round trips between tabs`,
    value: 100 * (after / before - 1),
    budget: 10,
    unit: '%',
  };
}
