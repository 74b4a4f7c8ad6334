import { backend, withStatus } from '@test/fakeBackend';
import { lerPainel } from './api';

test('only the bookings are needed', async () => {
  for (const parte of ['profiles', 'reviews', 'massagistas_por_link'])
    backend.on(`GET /rest/v1/${parte}`, withStatus(500));
  backend.on('GET /rest/v1/bookings_detalhe', []);
  expect(await lerPainel('ana')).toMatchObject({ perfil: null, recebidas: 0 });

  backend.on('GET /rest/v1/bookings_detalhe', withStatus(500));
  await expect(lerPainel('ana')).rejects.toBeTruthy();
});
