import { backend, withStatus } from '@test/fakeBackend';
import { renderWithProviders } from '@test/renderWithProviders';
import { act, screen } from '@testing-library/react-native';
import { MINUTE_MS } from '@/rules/time/units';
import { useAsync } from '@/ui/data/useAsync';
import { lerCarimbos } from './api';
import { PainelCheckin } from './PainelCheckin';

const CARIMBOS = 'GET /rest/v1/booking_checkins_status';
const carimbo = (kind: string) => ({ user_id: 'outro', kind, created_at: '2027-03-01T10:00:00Z' });

function Painel() {
  const carimbos = useAsync(() => lerCarimbos('b'));
  return <PainelCheckin bookingId="b" carimbos={carimbos} userId="eu" outroId="outro" />;
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('an open panel follows the other side until they check out, and says nothing that it does not know', async () => {
  backend.on(CARIMBOS, withStatus(500));
  await renderWithProviders(<Painel />);
  const dito = async () => {
    await act(() => jest.advanceTimersByTimeAsync(MINUTE_MS / 4));
    return screen.queryByText(/^A outra parte/)?.props.children;
  };
  expect(await dito()).toBeUndefined();
  for (const [carimbos, frase] of [
    [[], 'ainda não fez check-in.'],
    [[carimbo('in')], 'fez check-in ✓'],
    [[carimbo('in'), carimbo('out')], 'fez check-in ✓ · fez check-out ✓'],
  ] as const) {
    backend.on(CARIMBOS, carimbos);
    expect(await dito()).toBe(`A outra parte ${frase}`);
  }
  const lidos = backend.sent(CARIMBOS).length;
  await dito();
  expect(backend.sent(CARIMBOS)).toHaveLength(lidos);
});
