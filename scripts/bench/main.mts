// Sizes and timings against their budgets, which suppose that nothing else keeps the machine busy.
// With --no-build it measures the exports already in dist/.
import { launchBrowser } from '../../e2e/browser';
import { startTestBackend } from '../../server/testing/backendProcess';
import { exportPhones, exportWeb, WEB_EXPORT } from '../run';
import { measureAccountFilter } from './accounts';
import { tableOf, withinBudget } from './figure';
import { measureGlobe } from './globe';
import { measureHeap } from './heap';
import { measureIdle } from './idle';
import { measureReading, measureSearch } from './search';
import { measureBytecode, measureFirstPage } from './weight';

async function measureInBrowser() {
  const stopBackend = await startTestBackend({ QUORELA_WEB: WEB_EXPORT });
  try {
    await using browser = await launchBrowser();
    return [
      await measureFirstPage(browser),
      ...(await measureIdle(browser)),
      await measureHeap(browser),
      await measureAccountFilter(browser),
      await measureReading(browser),
      await measureSearch(browser),
    ];
  } finally {
    await stopBackend?.();
  }
}

if (!process.argv.includes('--no-build')) await Promise.all([exportWeb(), exportPhones()]);

const figures = [...measureBytecode(), ...(await measureInBrowser()), ...measureGlobe()];

console.log(`\n${tableOf(figures)}`);
if (!figures.every(withinBudget)) process.exitCode = 1;
