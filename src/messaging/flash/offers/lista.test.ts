import { MINUTE_MS } from '@/rules/time/units';
import type { FlashRequestSentinela } from '../records';
import { comACarga, contarNovos, LISTA_INICIAL } from './lista';

const carga = (ids: string) => ({
  requests: [...ids].map((id) => ({ id, created_at: new Date(0).toISOString() }) as FlashRequestSentinela),
  precos: {},
  travelFee: 0,
});

test('no request seems to have more time than it has, on a slow phone either', () => {
  expect([-60_000, 5000].map((agora) => comACarga(LISTA_INICIAL, carga('a'), agora).lidaEm)).toEqual([
    0, 5000,
  ]);
});

test.each([
  { caso: 'a new request waits', lidos: 'cab', forcada: false, min: 1, cartoes: 'ab', novos: 1 },
  {
    caso: 'a taken card stays beside a live one',
    lidos: 'b',
    forcada: false,
    min: 1,
    cartoes: 'ab',
    novos: 0,
  },
  { caso: 'taken cards give way', lidos: 'c', forcada: false, min: 1, cartoes: 'c', novos: 0 },
  { caso: 'lapsed cards give way', lidos: 'cab', forcada: false, min: 20, cartoes: 'cab', novos: 0 },
  { caso: 'a forced load replaces all', lidos: 'cab', forcada: true, min: 1, cartoes: 'cab', novos: 0 },
])('$caso', ({ lidos, forcada, min, cartoes, novos }) => {
  const antes = { ...comACarga(LISTA_INICIAL, carga('ab'), 0), forcada };
  const lista = comACarga(antes, carga(lidos), min * MINUTE_MS);
  expect(lista.mostrados.map(({ id }) => id).join('')).toBe(cartoes);
  expect([contarNovos(lista), lista.forcada]).toEqual([novos, false]);
});
