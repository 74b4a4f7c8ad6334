// Measures, in a real browser, the script time of a keystroke in the filter of a full list of accounts.
import { TETO_DE_CONTAS } from '@/admin/users/replies';
import { contaDeExemplo, MOCK_PORTAS } from '@/admin/users/samples';
import { launchBrowser, openApp, settled } from '../e2e/browser';
import { cycle } from '../server/kit/seed';
import { CLIENTS, THERAPISTS } from '../server/marketplace/samples/people';
import { signIn } from '../server/testing/accounts';
import { startTestBackend } from '../server/testing/backendProcess';
import { exportWeb, WEB_EXPORT } from './run';

const BUDGET_MS = 50;
const QUERIES = ['mariana', 'conta19', 'arto'];

const people = [...THERAPISTS, ...CLIENTS];
const users = Array.from({ length: TETO_DE_CONTAS }, (_, i) => contaDeExemplo(i + 1, cycle(people, i).name));

if (!process.env.QUORELA_URL) await exportWeb();
const stopBackend = await startTestBackend({ QUORELA_WEB: WEB_EXPORT });
const browser = await launchBrowser();
const page = await openApp(browser, await signIn('admin@quorela.test'), '/admin/utilizadores', {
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
for (const key of QUERIES.flatMap((query) => [...query, ...Array.from(query, () => 'Backspace')])) {
  const before = await scriptMs();
  await page.keyboard.press(key);
  times.push((await scriptMs()) - before);
}
times.sort((a, b) => a - b);

const median = times[times.length >> 1] ?? Number.NaN;
console.log(
  `${users.length} accounts: ${median.toFixed(1)} ms a keystroke, ${times.at(-1)?.toFixed(1)} ms at worst`,
);
if (!(median < BUDGET_MS)) process.exitCode = 1;

await browser.close();
await stopBackend?.();
