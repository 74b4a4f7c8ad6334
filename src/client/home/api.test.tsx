import { backend, withStatus } from '@test/fakeBackend';
import { criarLeitorDoPainel } from './api';

test('a failed read keeps what it last gave, but only for the same user', async () => {
  const ler = criarLeitorDoPainel();
  backend.on('GET /rest/v1/profiles', [{ full_name: 'Ana Reis' }]);
  backend.on('GET /rest/v1/bookings_detalhe', [
    { status: 'accepted', payment_status: 'none', starts_at: '2099-01-01T10:00:00Z' },
  ]);
  await ler('ana');

  backend.on('GET /rest/v1/profiles', [{ full_name: 'Ana Maria Reis' }]);
  backend.on('GET /rest/v1/bookings_detalhe', withStatus(500));

  expect(await ler('ana')).toMatchObject({
    nome: 'Ana Maria Reis',
    porPagar: 1,
    proxima: { status: 'accepted' },
  });
  expect(await ler('rui')).toMatchObject({ porPagar: 0, proxima: null });
});
