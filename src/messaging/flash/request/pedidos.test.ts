import { type CamposDoRelampago, emCurso, type PedidoDoCliente, pedidoDoFormulario } from './pedidos';

const FORMULARIO: CamposDoRelampago = {
  zone: ' Faro ',
  service: 'shiatsu',
  duration: 60,
  location: 'hotel',
  address: 'Hotel do Mar',
  preferred: null,
  note: '  ',
};

test.each<[Partial<CamposDoRelampago>, unknown]>([
  [{ zone: ' ', duration: null, address: '' }, ['zone', 'duration', 'address']],
  [{ address: ' ' }, ['address']],
  [{}, expect.objectContaining({ zone: 'Faro', address: 'Hotel do Mar', note: null })],
  [{ location: 'espaco-massagista' }, expect.objectContaining({ address: null })],
])('the form with %j', (campos, esperado) => {
  expect(pedidoDoFormulario({ ...FORMULARIO, ...campos })).toEqual(esperado);
});

test('a request is polled until it expires, and a match until the time to pay is up', () => {
  const inicio = new Date(0).toISOString();
  const aberto = { status: 'open', expires_at: new Date(1000).toISOString() } as PedidoDoCliente;
  const marcacao = { kind: 'flash', status: 'accepted', payment_status: 'none', created_at: inicio };
  const aceite = { status: 'matched', marcacao } as PedidoDoCliente;
  expect([emCurso(aberto, 999), emCurso(aberto, 1000)]).toEqual([true, false]);
  expect([emCurso(aceite, 600_000), emCurso(aceite, 600_001)]).toEqual([true, false]);
});
