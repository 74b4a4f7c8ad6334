import { avancar, DERIVA, velocidadeAoLargar } from './fisica';

test('the drift wraps in both directions, and a stalled frame counts as 64 ms', () => {
  expect(avancar(999.9, DERIVA, DERIVA, 1000, 50).offset).toBeCloseTo(1.8);
  expect(avancar(0, -DERIVA, -DERIVA, 1000, 50).offset).toBeCloseTo(998.1);
  expect(avancar(0, DERIVA, DERIVA, 1000, 5000).offset).toBeCloseTo(2.432);
});

test.each([
  [39, 0],
  [-40, 40],
  [9000, -3500],
  [-9000, 3500],
])('a release at %d leaves the strip at %d', (dedo, tira) => {
  expect(velocidadeAoLargar(dedo)).toBe(tira);
});

test('a fling coasts for about 0.9 s of its speed and comes to rest', () => {
  let tira = { offset: 0, vel: 1000 };
  for (let frame = 0; frame < 400; frame++) tira = avancar(tira.offset, tira.vel, 0, 5000, 16);
  expect(tira.vel).toBe(0);
  expect(tira.offset).toBeCloseTo(890, -1);
});
