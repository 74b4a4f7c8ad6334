import type { Browser } from '@playwright/test';
import { openApp, settled } from '../../e2e/browser';
import { ACCOUNTS } from '../../server/kit/people';
import { signIn } from '../../server/testing/accounts';
import type { Figure } from './figure';

const IDLE_S = 30;
/** The splash and the screens' entrances are over by then. */
const ENTRANCE_MS = 6000;

/** Screens that neither poll nor show a clock. */
const SCREENS = [
  ['cliente', '/cliente'],
  ['cliente', '/cliente/lista'],
  ['cliente', '/cliente/caminho'],
  ['massagista', '/massagista/gestao'],
] as const;

/** Even a production build of React reports each commit to its developer tools. */
const COUNT_COMMITS = `
  window.commits = 0;
  window.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberRoot: () => window.commits++,
  };`;

export async function measureIdle(browser: Browser): Promise<Figure[]> {
  let renders = 0;
  let requests = 0;

  await Promise.all(
    SCREENS.map(async ([account, path]) => {
      const page = await openApp(browser, await signIn(ACCOUNTS[account].email), path, {
        before: (page) => page.addInitScript(COUNT_COMMITS),
      });
      await settled(page);
      await page.waitForTimeout(ENTRANCE_MS);

      const before = await page.evaluate<number>('commits');
      if (before === 0) throw new Error('React reports no commits, so they cannot be counted.');
      page.on('request', () => requests++);
      await page.waitForTimeout(IDLE_S * 1000);
      const after = await page.evaluate<number>('commits');
      renders += after - before;
      await page.context().close();
    }),
  );

  const when = `in ${IDLE_S} idle seconds, ${SCREENS.length} screens`;
  return [
    { name: `Renders ${when}`, value: renders, budget: 0, unit: '' },
    { name: `Requests ${when}`, value: requests, budget: 0, unit: '' },
  ];
}
