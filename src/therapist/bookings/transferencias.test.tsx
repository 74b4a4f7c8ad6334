import { backend, withStatus } from '@test/fakeBackend';
import { comTransferenciasLidas } from './transferencias';

test('while the transfers are lost, what was sent stays, and a session released since claims no amount', async () => {
  const TRANSFERENCIAS = 'GET /rest/v1/booking_transfers';
  const parts = new Map();
  const ler = async (...estados: ('paid' | 'released')[]) => {
    const marcacoes = estados.map((payment_status, i) => ({ id: `${i}`, payment_status }));
    const lidas = await comTransferenciasLidas(Promise.resolve(marcacoes), 'm', { parts });
    return lidas.map(({ transferencia }) => transferencia);
  };

  backend.on(TRANSFERENCIAS, () => withStatus(500));
  expect(await ler('released')).toEqual([undefined]);
  backend.on(TRANSFERENCIAS, [{ booking_id: '0', amount_cents: 4321 }]);
  expect(await ler('released', 'released', 'paid')).toMatchObject([{ amount_cents: 4321 }, null, undefined]);
  backend.on(TRANSFERENCIAS, () => withStatus(500));
  expect(await ler('released', 'released', 'released')).toMatchObject([
    { amount_cents: 4321 },
    null,
    undefined,
  ]);
});
