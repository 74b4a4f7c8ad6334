import { type Position, requestLocationPermission, watchPosition } from '@/platform/location';
import { guardarConsentimento, guardarPosicao } from './api';
import { criarPartilha } from './criarPartilha';

jest.mock('./api', () => ({ guardarConsentimento: jest.fn(), guardarPosicao: jest.fn() }));
jest.mock('@/platform/location', () => ({
  getLocationPermission: async () => ({ granted: true }),
  locationServicesOn: async () => true,
  requestLocationPermission: jest.fn(),
  watchPosition: jest.fn(),
}));

const AQUI = { lat: 38, lng: -9, accuracy: null };
const vigias = new Set<(position: Position) => void>();
const recarregar = jest.fn();
const passar = (ms = 0) => jest.advanceTimersByTimeAsync(ms);
const mover = () => Promise.all([...vigias].map((aoMover) => aoMover(AQUI)));
const paga = (live_location_consent: boolean) =>
  ({ live_location_consent, payment_status: 'paid', location: 'hotel' }) as const;
const permissao = (granted: boolean, canAskAgain: boolean) =>
  jest.mocked(requestLocationPermission).mockResolvedValue({ granted, canAskAgain, status: 'denied' });

async function abrir(consentimento: boolean) {
  const partilha = criarPartilha('b', recarregar);
  const sair = partilha.montar();
  await partilha.espelhar(paga(consentimento));
  return { ...partilha, sair };
}

beforeEach(() => {
  jest.useFakeTimers().resetAllMocks();
  vigias.clear();
  permissao(true, true);
  jest.mocked(guardarConsentimento).mockResolvedValue({ ok: true });
  jest.mocked(watchPosition).mockImplementation(async (_options, aoMover) => {
    const vigia = (position: Position) => aoMover(position);
    vigias.add(vigia);
    return () => void vigias.delete(vigia);
  });
});
afterEach(() => jest.useRealTimers());

test('overlapping starts share one watch, which is removed if it arrives after the screen has closed', async () => {
  const partilha = await abrir(false);
  const parar = jest.fn();
  jest.mocked(watchPosition).mockReturnValue(new Promise((resolve) => setTimeout(resolve, 500, parar)));
  void partilha.espelhar(paga(true));
  void partilha.retomar();
  await passar();
  partilha.sair();
  await passar(500);
  expect(watchPosition).toHaveBeenCalledTimes(1);
  expect(parar).toHaveBeenCalledTimes(1);
});

test('no consent is sent without a position to share', async () => {
  const { toggle } = await abrir(false);
  jest
    .mocked(watchPosition)
    .mockRejectedValue(
      Object.assign(new Error('Location is off'), { code: 'ERR_LOCATION_SETTINGS_UNSATISFIED' }),
    );
  expect(await toggle()).toBe('semGps');
  permissao(false, true);
  expect(await toggle()).toBe('recusada');
  permissao(false, false);
  expect(await toggle()).toBe('bloqueada');
  expect(guardarConsentimento).not.toHaveBeenCalled();
});

test.each([false, true])(
  'a refused change leaves the watch as the server has it (sharing: %s)',
  async (antes) => {
    const { toggle, estado } = await abrir(antes);
    jest.mocked(guardarConsentimento).mockResolvedValue({ ok: false, error: 'porPagar', httpStatus: 409 });
    expect(await toggle()).toBe('porPagar');
    expect([estado.get().partilhar, vigias.size]).toEqual([antes, Number(antes)]);
  },
);

test('a fix that came before the consent is sent again after it', async () => {
  const { toggle } = await abrir(false);
  jest.mocked(guardarConsentimento).mockImplementation(async () => {
    await mover();
    jest.mocked(guardarPosicao).mockClear();
    return { ok: true };
  });
  await toggle();
  expect(guardarPosicao).toHaveBeenCalledWith('b', AQUI);
});

test('failed writes reload the booking at most every 30 seconds, and a withdrawn consent ends the watch', async () => {
  const { espelhar } = await abrir(true);
  jest.mocked(guardarPosicao).mockResolvedValue(false);
  const recargas = [];
  for (const espera of [0, 10_000, 21_000]) {
    await passar(espera);
    await mover();
    recargas.push(recarregar.mock.calls.length);
  }
  expect(recargas).toEqual([1, 1, 2]);
  await espelhar(paga(false));
  expect(vigias.size).toBe(0);
});
