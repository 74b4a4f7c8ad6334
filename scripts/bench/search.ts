// Measures, on the real search screen, the reads before the first count and the script time of a filter's press.
import { setTimeout } from 'node:timers/promises';
import { type Browser, type CDPSession, expect, type Page, type Request } from '@playwright/test';
import { openApp } from '../../e2e/browser';
import { ACCOUNTS } from '../../server/kit/people';
import { signIn } from '../../server/testing/accounts';
import { CROWD, crowd, PORTUGAL } from './crowd';
import { type Figure, median } from './figure';

const BUDGET_MS = 50;
const READING_BUDGET_MS = 1500;
const OPENINGS = 3;
const DELAY_MS = 150;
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

async function serveCrowd(page: Page, delayMs = 0) {
  for (const [name, rows] of Object.entries(REPLIES)) {
    await page.route(new RegExp(`/${name}(\\?|$)`), async (route) => {
      const query = new URL(route.request().url()).searchParams;
      const from = Number(query.get('offset'));
      const json = rows.slice(from, from + Number(query.get('limit') ?? rows.length));
      const counted = route.request().headers().prefer?.includes('count=exact');
      await setTimeout(delayMs);
      return route.fulfill({
        json,
        headers: {
          'Access-Control-Expose-Headers': 'Content-Range',
          'Content-Range': `${from}-${from + json.length - 1}/${counted ? rows.length : '*'}`,
        },
      });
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
    before: (page) => serveCrowd(page),
  });
  await page.getByTestId('globo').waitFor({ timeout: 120_000 });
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

/** The time from the first request for the places, people and agenda to the last reply, which the first count waits for. */
async function readingMs(browser: Browser): Promise<number> {
  const asked: number[] = [];
  const answered: number[] = [];
  const isRead = (request: Request) =>
    /pontos_no_globo|massagistas_publicos|agenda_no_globo/.test(request.url());
  const page = await openApp(browser, await signIn(ACCOUNTS.cliente.email), '/cliente/procurar', {
    reducedMotion: 'reduce',
    before: async (page) => {
      await serveCrowd(page, DELAY_MS);
      page.on('request', (request) => isRead(request) && asked.push(Date.now()));
      page.on('requestfinished', (request) => isRead(request) && answered.push(Date.now()));
    },
  });
  const everyone = new RegExp(`^${[...String(montra.length)].join('\\D?')} `);
  await page.getByRole('heading', { name: everyone }).waitFor({ timeout: 120_000 });
  await page.context().close();
  return Math.max(...answered) - Math.min(...asked);
}

export async function measureReading(browser: Browser): Promise<Figure> {
  const times: number[] = [];
  for (let run = 0; run < OPENINGS; run++) times.push(await readingMs(browser));
  return {
    name: `Search, ${CROWD} places: reads before the first count, ${DELAY_MS} ms a round trip (Chromium)`,
    value: median(times),
    budget: READING_BUDGET_MS,
    unit: 'ms',
  };
}
