/*
 * Checks the month grid, the month list and the localised day names against a frozen clock. The
 * instant is chosen so that the UTC date and the device's date differ.
 */
import { somarDias } from '@/rules/time/calendario';
import { nomesDosDias, tituloDoDia } from './datas';
import { celulasVisiveis, mesesComVagas, montarMes } from './mes';

// Still the 14th in the tests' time zone.
beforeAll(() => jest.useFakeTimers({ now: Date.parse('2026-11-15T01:00:00Z') }));

// Months count from 0. February 2027 starts on a Monday and fills four weeks, while March 2026
// needs 6 + 31 = 37 places, hence 42 cells.
it.each([
  [2027, 1, 28, 0],
  [2026, 2, 42, 6],
  [2026, 1, 35, 6],
])('%i, month %i shows %i cells after %i blanks', (ano, mes, visiveis, brancos) => {
  const celulas = celulasVisiveis(montarMes(ano, mes, {}));
  expect([celulas.length, celulas.findIndex(({ dia }) => dia === 1)]).toEqual([visiveis, brancos]);
});

it("marks today by the device's date, and only counts above zero", () => {
  const { celulas } = montarMes(2026, 10, { '2026-11-14': 2, '2026-11-15': 0, '2026-12-01': 9 });
  const dias = (marca: 'hoje' | 'passado' | 'livre') => celulas.filter((c) => c[marca]).map(({ dia }) => dia);
  expect([dias('hoje'), dias('livre'), dias('passado').at(-1)]).toEqual([[14], [14], 13]);
});

it('lists the current month and those with a counted day, across the new year', () => {
  // The window is three months from November: December drops out for want of a count, February
  // lies beyond it, and November stays without one.
  expect(mesesComVagas({ '2027-01-03': 1, '2027-02-01': 1 })).toEqual([
    { ano: 2026, mes: 10 },
    { ano: 2027, mes: 0 },
  ]);
  expect(somarDias('2026-12-31', 1)).toBe('2027-01-01');
});

it('names the week from Monday, in narrow form when the short one is too long', () => {
  expect(nomesDosDias('pt').join(' ')).toBe('SEG TER QUA QUI SEX SÁB DOM');
  expect(nomesDosDias('ar').every((nome) => nome.length === 1)).toBe(true);
});

it.each([
  ['pt', ['segunda-feira,', '28\u00a0de\u00a0dezembro']],
  ['fr', ['lundi', '28\u00a0décembre']],
])('lets the title of a day break only beside the weekday, in %s', (locale, partes) => {
  // Splitting on a plain space leaves the no-break spaces whole, so two parts mean one possible
  // break.
  expect(tituloDoDia('2026-12-28', locale).split(' ')).toEqual(partes);
});
