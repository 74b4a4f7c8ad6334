import { device } from '@test/device';
import { backend, offline } from '@test/fakeBackend';
import { renderWithProviders } from '@test/renderWithProviders';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { PropostaCard } from './PropostaCard';

const ROUTE = 'POST /api/app/proposta';
const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }));
const type = (label: string | RegExp, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text);

async function lookUp() {
  await renderWithProviders(<PropostaCard servicos={[{ service: 'shiatsu', duration: 60, price: 55 }]} />);
  await press('Registar pedido de cliente');
  await type('Código do cliente', 'sfm742');
  await press('Procurar');
}

test.each([
  ['with its deadline', '2026-08-05T12:00:00Z', 1],
  ['without one, as it is paid already', null, 0],
])(
  'looks the client up, asks for a day and a time, and sends the proposal, %s',
  async (_, expiraEm, shown) => {
    backend.on(ROUTE, { ok: true, nomeCurto: 'Sofia M.', expiraEm });
    await lookUp();
    await screen.findByText('É Sofia M.?');

    await press('Enviar pedido');
    expect(device.alerts.at(-1)?.text).toMatch(/Faltam dados/);
    await fireEvent.changeText(screen.getByPlaceholderText('2026-08-05'), '6/8/2026');
    await fireEvent.changeText(screen.getByPlaceholderText('15:00'), '9:30');
    await press('Enviar pedido');

    await screen.findByText('Pedido enviado a Sofia M.');
    expect(screen.queryAllByText(/^A hora fica reservada/)).toHaveLength(shown);
    expect(backend.sent(ROUTE).map(({ body }) => body)).toEqual([
      { acao: 'procurar', codigo: 'SFM742' },
      {
        acao: 'criar',
        codigo: 'SFM742',
        service: 'shiatsu',
        duration: 60,
        when: '2026-08-06T09:30',
        location: 'espaco-massagista',
        address: '',
      },
    ]);
  },
);

test.each([
  ['a known code', { ok: false, error: 'travado' }, /Demasiadas tentativas/],
  ['an unknown code', { ok: false, error: 'novo' }, /Não deu para registar/],
  ['no name', { ok: true }, /Não deu para registar/],
  ['no network', offline, /Ficámos sem resposta/],
])('a look-up that ends with %s is explained', async (_case, reply, alert) => {
  backend.on(ROUTE, reply);
  await lookUp();
  await waitFor(() => expect(device.alerts.at(-1)?.text).toMatch(alert));
  expect(screen.queryByText('Enviar pedido')).toBeNull();
});
