import { globSync } from 'node:fs';
import AxeBuilder from '@axe-core/playwright';
import pt from '../src/catalogues/pt.json';
import { collectProblems, settled } from './browser';
import { expect, test } from './fixtures';
import { supplyMapTiles } from './mapTiles';
import { ROUTES, visitOf } from './routes';

test('the route list names every screen', () => {
  const screens = globSync('**/*.tsx', { cwd: 'src/routes' })
    .filter((file) => !/_layout|\+not-found/.test(file))
    .map((file) => `/${file.replaceAll('\\', '/').replace(/(\/?index)?\.tsx$/, '')}`);
  expect(ROUTES.map(({ path }) => path).sort()).toEqual(screens.sort());
});

for (const route of ROUTES) {
  test(`${route.path} opens cleanly`, async ({ open }) => {
    const problems: string[] = [];
    const { user, address } = await visitOf(route);
    const page = await open(user, address, {
      reducedMotion: 'reduce',
      before: async (page) => {
        collectProblems(page, problems);
        if (route.path === '/cliente/relampago/[id]') await supplyMapTiles(page);
      },
    });
    await settled(page);
    await expect(page.getByText(pt.comum.erroCarregar)).toHaveCount(0);

    // Cards speak a written sentence in place of their loose figures, which this rule would forbid.
    const axe = new AxeBuilder({ page }).disableRules('label-content-name-mismatch');
    const { violations } = await axe.analyze();
    for (const { id, impact, nodes } of violations) {
      if (impact !== 'serious' && impact !== 'critical') continue;
      problems.push(
        ...nodes.map(({ html, failureSummary }) => `${id}: ${failureSummary} ${html.slice(0, 300)}`),
      );
    }
    expect(problems).toEqual([]);
  });
}
