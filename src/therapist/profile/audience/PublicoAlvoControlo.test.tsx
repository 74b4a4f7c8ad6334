/*
 * Tests the audience card against a fake backend, starting from a paused therapist whose
 * remembered audience is women only. One test follows a refused write back to the pause, the other
 * a write repeated without the memory column.
 */
import { backend, type SentRequest, withStatus } from '@test/fakeBackend';
import { renderWithProviders } from '@test/renderWithProviders';
import { fireEvent, screen } from '@testing-library/react-native';
import { MOCK_SESSION } from '@/core/auth/mockSession';
import { supabase } from '@/core/backend/supabase';
import { PublicoAlvoControlo } from './PublicoAlvoControlo';

const UPDATE = 'PATCH /rest/v1/profiles';
const VERIFICADA = { kycAprovado: true, temCertificadoVerificado: true, desativada: false };

const aceitar = () => screen.getByRole('switch', { name: 'Aceitar marcações' });

beforeEach(async () => {
  jest.spyOn(supabase, 'storedSession').mockResolvedValue(MOCK_SESSION);
  await renderWithProviders(
    <PublicoAlvoControlo inicial="fechado" antes="feminino" descobrivel confianca={VERIFICADA} />,
  );
});

test('a change shows at once, and goes back when it is refused', async () => {
  // The reply is held open so the card can be inspected while the write is still under way.
  const reply = Promise.withResolvers<Response>();
  backend.on(UPDATE, () => reply.promise);
  // Answers the read that `escrever` makes after a write without a row. An empty list means no
  // profile holds the change, so the write counts as failed.
  backend.on('GET /rest/v1/profiles', []);
  await fireEvent.press(aceitar());
  expect(screen.getByRole('radio', { name: 'Só mulheres' })).toBeChecked();
  expect(aceitar()).toBeDisabled();

  reply.resolve(withStatus(500));
  await screen.findByText(/^Não foi possível guardar/);
  expect(aceitar()).not.toBeChecked();
  expect(screen.getByText('Quando voltares, atendes só mulheres.')).toBeOnTheScreen();
});

test('a backend without the memory column is asked again without it', async () => {
  // Only a request that selects `accepts_gender` alone succeeds. The first one also asks for the
  // memory column and gets 42703, the PostgreSQL code for an undefined column.
  backend.on(UPDATE, ({ query, body }: SentRequest) =>
    query.get('select') === 'accepts_gender' ? body : withStatus(400, { code: '42703' }),
  );
  await fireEvent.press(aceitar());
  await screen.findByText('Guardado ✓');
  expect(screen.getByText('Visível na procura')).toBeOnTheScreen();
  expect(backend.sent(UPDATE).at(-1)?.body).toEqual({ accepts_gender: 'feminino' });
});
