import { device } from '@test/device';
import { strictStorage } from '@/platform/storage';
import { DAY_MS } from '@/rules/time/units';
import { marcarMomentoBom, registarPrimeiraAbertura, talvezPedirAvaliacao } from './avaliacao';

async function startOnDay(day: number) {
  jest.spyOn(Date, 'now').mockReturnValue(Date.UTC(2026, 0, 1) + day * DAY_MS);
  await registarPrimeiraAbertura();
  return talvezPedirAvaliacao();
}

test('a good moment waits for its turn, and the user is asked three times at most', async () => {
  const life = [
    { day: 0, result: 'sem-momento' },
    { day: 2.9, goodMoment: true, result: 'cedo-demais' },
    { day: 3, result: true },
    { day: 4, result: 'sem-momento' },
    { day: 122, goodMoment: true, result: 'pedido-ha-pouco' },
    { day: 123, result: true },
    { day: 243, goodMoment: true, result: true },
    { day: 999, goodMoment: true, result: 'ja-pedimos-demais' },
  ];
  for (const { day, goodMoment, result } of life) {
    if (goodMoment) marcarMomentoBom();
    expect([day, await startOnDay(day)]).toEqual([day, result]);
  }
  expect(device.storeReview.requests).toBe(3);
});

test('a missing store or broken storage asks nothing and keeps the moment', async () => {
  await startOnDay(0);
  marcarMomentoBom();
  device.storeReview.available = false;
  expect(await startOnDay(5)).toBe('indisponivel');

  device.storeReview.available = true;
  jest
    .spyOn(strictStorage, 'removeItem')
    .mockRejectedValueOnce(Object.assign(new Error('Disk full'), { code: 'SQLITE_FULL' }));
  expect(await startOnDay(6)).toBe('falhou');
  expect(await startOnDay(7)).toBe(true);
  expect(device.storeReview.requests).toBe(1);
});
