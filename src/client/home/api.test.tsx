import { backend, withStatus } from '@test/fakeBackend';
import { lerPainel } from './api';

test('bookings that cannot be read are a failure, and so is any part that is already on screen', async () => {
  backend.on('GET /rest/v1/profiles', [{ full_name: 'Ana Reis' }]);
  backend.on('GET /rest/v1/bookings_detalhe', []);
  backend.on('GET /rest/v1/reviews', withStatus(500));
  expect(await lerPainel('ana')).toMatchObject({ nome: 'Ana Reis' });
  await expect(lerPainel('ana', { onScreen: true })).rejects.toBeTruthy();

  backend.on('GET /rest/v1/bookings_detalhe', withStatus(500));
  await expect(lerPainel('ana')).rejects.toBeTruthy();
});
