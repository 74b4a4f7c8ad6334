/*
 * Fails each condition of the seal on its own, beside two cases that pass.
 */
import { clientTrust } from './clientTrust';

test.each([
  [8, 8, 4, true],
  [7, 7, 4, false],
  [10, 8, 4, false],
  [200, 179, 4, true],
  [12, 12, 3, false],
])('%d reviews, %d recommending, by %d therapists earn trust: %s', (total, aFavor, autores, earned) => {
  const reviews = Array.from({ length: total }, (_, n) => ({
    recommend: n < aFavor,
    author_id: `m${n % autores}`,
  }));
  // Were the null counted, 8 of 9 would be 89% and the first case would fail.
  expect(clientTrust([...reviews, { recommend: null, author_id: 'outro' }]).earned).toBe(earned);
});
