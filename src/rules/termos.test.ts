import { precisaDeAceitarTermos } from './termos';

test.each([
  ['2026-11-02T23:59:59+00:00', [], true],
  ['2026-11-03T00:30:00+01:00', ['2025-01-01'], true],
  ['2026-11-03T00:00:00+00:00', [], false],
  ['2020-01-01T00:00:00+00:00', ['2026-11-03'], false],
  [null, [], false],
])('an account made at %s that accepted %j must accept: %s', (criadaEm, aceites, precisa) => {
  expect(precisaDeAceitarTermos(criadaEm, aceites)).toBe(precisa);
});
