// Measures, in a real browser, the script time of a keystroke in the filter of a full list of accounts.
import type { Browser } from '@playwright/test';
import { TETO_DE_CONTAS } from '@/admin/users/replies';
import { contaDeExemplo, MOCK_PORTAS } from '@/admin/users/samples';
import { openApp, settled } from '../../e2e/browser';
import { ACCOUNTS } from '../../server/kit/people';
import { cycle } from '../../server/kit/seed';
import { CLIENTS, THERAPISTS } from '../../server/marketplace/samples/people';
import { signIn } from '../../server/testing/accounts';
import { type Figure, median } from './figure';

const BUDGET_MS = 50;
const QUERIES = ['mariana', 'conta19', 'arto'];
const KEYS = QUERIES.flatMap((query) => [...query, ...Array.from(query, () => 'Backspace')]);
/** A key counts with its median over the runs, which leaves out a hiccup of the machine. */
const RUNS = 3;

const people = [...THERAPISTS, ...CLIENTS];
const users = Array.from({ length: TETO_DE_CONTAS }, (_, i) => contaDeExemplo(i + 1, cycle(people, i).name));

/** Each key's script time on a fresh page, so that the first key finds the code cold. */
async function typeAll(browser: Browser) {
  const page = await openApp(browser, await signIn(ACCOUNTS.admin.email), '/admin/utilizadores', {
    before: (page) =>
      page.route('**/api/app/admin/utilizadores', (route) =>
        route.fulfill({ json: { users, portas: MOCK_PORTAS } }),
      ),
  });
  await page.getByLabel('Procurar conta por nome ou email').focus();
  await settled(page);

  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });

  async function scriptMs() {
    await page.evaluate('new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done)))');
    const { metrics } = await devTools.send('Performance.getMetrics');
    return 1000 * (metrics.find(({ name }) => name === 'ScriptDuration')?.value ?? Number.NaN);
  }

  const times: number[] = [];
  for (const key of KEYS) {
    const before = await scriptMs();
    await page.keyboard.press(key);
    times.push((await scriptMs()) - before);
  }
  await page.context().close();
  return times;
}

export async function measureAccountFilter(browser: Browser): Promise<Figure> {
  const runs: number[][] = [];
  for (let run = 0; run < RUNS; run++) runs.push(await typeAll(browser));
  const times = KEYS.map((_, key) => median(runs.map((run) => run[key] ?? Number.NaN)));
  return {
    name: `Admin filter, ${users.length} accounts (slowest key)`,
    value: Math.max(...times),
    budget: BUDGET_MS,
    unit: 'ms',
  };
}
