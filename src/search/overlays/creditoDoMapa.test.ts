import { loadCatalogue } from '@/core/i18n/catalogues';
import { READY_LOCALES } from '@/rules/locales';
import { creditoDoMapa } from './creditoDoMapa';

test.each(READY_LOCALES)('in %s each map credits only its own sources', async (locale) => {
  const { credito } = (await loadCatalogue(locale)).globoProcura;
  expect(creditoDoMapa(credito, false)).toContain('DGT');
  expect(creditoDoMapa(credito, true)).toMatch(/^.+Natural Earth · GeoNames$/);
  expect(creditoDoMapa(credito, true)).not.toMatch(/CAOP|DGT/);
});
