import { NetworkError } from '@/core/failures';
import { BEFORE_FIRST_LOAD, createLoader, type LoadState } from './createLoader';

beforeEach(() => jest.useFakeTimers({ doNotFake: ['setImmediate'] }));
afterEach(() => jest.useRealTimers());

const settle = () => new Promise((resolve) => setImmediate(resolve));

async function abrir(guardadas: Record<string, string[]> = {}) {
  const pedidos: { resolve: (rows: string[]) => void; reject: (error: Error) => void }[] = [];
  const read = () => new Promise<string[]>((resolve, reject) => pedidos.push({ resolve, reject }));
  const ecra: LoadState<string[]> = { ...BEFORE_FIRST_LOAD };
  const { start, actions } = createLoader<string[]>((estado) => Object.assign(ecra, estado));
  const mudarPara = (key: string) =>
    start(read, {
      key,
      read: async () => guardadas[key] ?? null,
      write: async (rows) => void Object.assign(guardadas, { [key]: rows }),
    });
  const fechar = mudarPara('ana');
  await settle();

  function responder(pedido: number, rows: string[] | null) {
    if (rows) pedidos[pedido]?.resolve(rows);
    else pedidos[pedido]?.reject(new NetworkError(new TypeError('offline')));
    return settle();
  }
  return { ...actions, ecra, guardadas, responder, fechar, mudarPara };
}

it('shows the copy before the network answers, then replaces and stores it', async () => {
  const { ecra, guardadas, responder } = await abrir({ ana: ['antiga'] });
  expect(ecra).toMatchObject({ data: ['antiga'], offline: false, loading: false });

  await responder(0, []);
  expect(ecra).toMatchObject({ data: [], offline: false });
  expect(guardadas).toEqual({ ana: [] });
});

it.each([
  [{ ana: ['antiga'] }, { data: ['antiga'], offline: true, error: false }],
  [{}, { data: null, offline: false, error: true }],
])('without a network and with the copies %j', async (copias, esperado) => {
  const { ecra, responder, refresh } = await abrir(copias);
  await responder(0, null);
  void refresh();
  expect(ecra.refreshing).toBe(true);
  await responder(1, null);
  expect(ecra).toMatchObject({ ...esperado, loading: false, refreshing: false });
});

it.each([[['antiga']], [null]])('ignores an older run that ends last with %j', async (tardia) => {
  const { ecra, guardadas, responder, revalidate } = await abrir();
  void revalidate();
  await responder(1, ['nova']);
  await responder(0, tardia);
  expect(ecra).toMatchObject({ data: ['nova'], error: false, loading: false });
  expect(guardadas).toEqual({ ana: ['nova'] });
});

it("never shows one user's list to the next", async () => {
  const { ecra, responder, refresh, mudarPara } = await abrir({ ana: ['da ana'] });
  void refresh();
  mudarPara('rui');
  await responder(1, ['da ana']);
  expect(ecra).toEqual(BEFORE_FIRST_LOAD);
});

it('only renews the copy once the screen has closed', async () => {
  const { ecra, guardadas, responder, reload, fechar } = await abrir();
  await responder(0, ['por pagar']);
  fechar();
  reload();
  await settle();
  await responder(1, ['paga']);
  expect(ecra.data).toEqual(['por pagar']);
  expect(guardadas).toEqual({ ana: ['paga'] });
});
