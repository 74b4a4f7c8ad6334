import { zonaLegivel } from './zonaLegivel';

test.each([
  ['Loulé,Faro, Olhão ,Tavira', 'Loulé, Faro, Olhão , Tavira'],
  ['  Vila \t\n Real ', 'Vila Real'],
  ['   ', null],
  [null, null],
])('%j reads %j', (zone, text) => {
  expect(zonaLegivel(zone)).toBe(text);
});
