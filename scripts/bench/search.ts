// Measures, on the real search screen, the script time from the press of a filter to the new count.
import { type Browser, type CDPSession, expect, type Page } from '@playwright/test';
import { openApp } from '../../e2e/browser';
import { ACCOUNTS } from '../../server/kit/people';
import { signIn } from '../../server/testing/accounts';
import { CROWD, crowd, PORTUGAL } from './crowd';
import { type Figure, median } from './figure';

const BUDGET_MS = 50;
/** A page is at rest once a second goes by with less script than this. */
const AT_REST_MS = 2;

/** Each filter, and how many therapists it leaves out. */
const PRESSES = [
  ['Hoje', 1],
  ['Agora', 2],
  ['Semana', 0],
  ['Hoje', 1],
  ['Agora', 2],
] as const;

const { pontos, montra, agenda } = crowd(CROWD, PORTUGAL);
const REPLIES = {
  pontos_no_globo: pontos,
  massagistas_publicos: montra,
  agenda_no_globo: agenda,
  estreias_no_globo: [],
};

async function serveCrowd(page: Page) {
  for (const [name, rows] of Object.entries(REPLIES)) {
    await page.route(new RegExp(`/${name}(\\?|$)`), (route) => {
      const query = new URL(route.request().url()).searchParams;
      const from = Number(query.get('offset'));
      return route.fulfill({ json: rows.slice(from, from + Number(query.get('limit') ?? rows.length)) });
    });
  }
}

/** Runs in the page, and stamps the press and the count. Asking from outside would take in later frames. */
const stampsUntil = (count: number) => `{
  addEventListener('pointerup', () => console.timeStamp('press'), { capture: true, once: true });
  const watch = new MutationObserver(() => {
    const headings = [...document.querySelectorAll('[role=heading]')];
    if (!headings.some((heading) => heading.textContent.replace(/\\D/g, '') === '${count}')) return;
    console.timeStamp('count');
    watch.disconnect();
  });
  watch.observe(document.body, { subtree: true, childList: true, characterData: true });
}`;

type Metric = { name: string; value: number };

const scriptMs = (metrics: Metric[]) =>
  1000 * (metrics.find(({ name }) => name === 'ScriptDuration')?.value ?? Number.NaN);

/** The thread's script time so far, when the page next makes this stamp. */
function scriptMsAt(devTools: CDPSession, stamp: string) {
  return new Promise<number>((resolve) =>
    devTools.on('Performance.metrics', ({ title, metrics }) => {
      if (title === stamp) resolve(scriptMs(metrics));
    }),
  );
}

/** Waits out what the globe is still building or counting, which would be taken for part of a press. */
async function atRest(page: Page, devTools: CDPSession) {
  const read = async () => scriptMs((await devTools.send('Performance.getMetrics')).metrics);
  await expect(async () => {
    const before = await read();
    await page.waitForTimeout(1000);
    // Without a GPU, a frame can hold the thread up for longer than that.
    await page.evaluate('new Promise((done) => requestAnimationFrame(() => setTimeout(done)))');
    expect((await read()) - before).toBeLessThan(AT_REST_MS);
  }).toPass({ timeout: 120_000 });
}

export async function measureSearch(browser: Browser): Promise<Figure> {
  const page = await openApp(browser, await signIn(ACCOUNTS.cliente.email), '/cliente/procurar', {
    deviceScaleFactor: 2,
    // Without a GPU, the frames of a swaying globe take every core.
    reducedMotion: 'reduce',
    before: serveCrowd,
  });
  await page.waitForEvent('console', {
    predicate: (line) => line.text().includes('parado'),
    timeout: 120_000,
  });
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Performance.enable', { timeDomain: 'threadTicks' });

  const times: number[] = [];
  for (const [name, fewer] of PRESSES) {
    await atRest(page, devTools);
    await page.evaluate(stampsUntil(montra.length - fewer));
    const [pressed, counted] = await Promise.all([
      scriptMsAt(devTools, 'press'),
      scriptMsAt(devTools, 'count'),
      page.getByRole('radio', { name }).click(),
    ]);
    times.push(counted - pressed);
  }
  await page.context().close();
  return {
    name: `Search, ${CROWD} places: filter press to new count (Chromium at 2x; script only, globe at rest)`,
    value: median(times),
    budget: BUDGET_MS,
    unit: 'ms',
  };
}
