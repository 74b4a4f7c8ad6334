import { backend } from '@test/fakeBackend';
import { Providers } from '@test/renderWithProviders';
import { act, renderHook } from '@testing-library/react-native';
import { MOCK_USER } from '@/core/auth/mockSession';
import { ATLANTICO, FARO, LISBOA, MADRID, PORTO } from '@/globe/testing/lugares';
import { storage } from '@/platform/storage';
import { useEstreias } from './useEstreias';

const VISTAS = 'quorela_estreias_vistas';

const em = ({ lon, lat }: typeof LISBOA, massagista_id: string) => ({
  massagista_id,
  lng: lon,
  lat,
  terra: 'Ilhéu',
});
const passar = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('up to three zones are announced on a still globe, each therapist once', async () => {
  const antigas = Array.from({ length: 199 }, (_, k) => `antiga${k}`);
  await storage.setJson(VISTAS, [...antigas, 'vista', 7]);
  backend.on('POST /rest/v1/rpc/estreias_no_globo', [
    em(FARO, MOCK_USER.id),
    em(FARO, 'vista'),
    em(LISBOA, 'ana'),
    em(PORTO, 'ana'),
    em(MADRID, 'eva'),
    em(LISBOA, 'rui'),
    em(ATLANTICO, 'gil'),
    em(PORTO, 'quarta'),
  ]);
  const globo = { parado: jest.fn(() => false) };
  const { result } = await renderHook(() => useEstreias(globo, true), { wrapper: Providers });

  await passar(100);
  await passar(3000);
  expect(globo.parado).not.toHaveBeenCalled();
  await passar(1000);
  expect(result.current.faixa).toBeNull();
  globo.parado.mockReturnValue(true);

  const faixas = [];
  for (let vez = 0; vez < 4; vez++) {
    await passar(900);
    faixas.push(result.current.faixa);
    await passar(6000);
  }
  expect(faixas).toMatchObject([
    { nome: 'Lisboa', n: 2 },
    { nome: 'Espanha', n: 1 },
    { nome: 'Ilhéu', n: 1 },
    null,
  ]);
  expect(await storage.getJson(VISTAS)).toEqual([...antigas.slice(4), 'vista', 'ana', 'rui', 'eva', 'gil']);
});
