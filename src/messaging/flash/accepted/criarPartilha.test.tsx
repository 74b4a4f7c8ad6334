import { device } from '@test/device';
import { Platform } from 'react-native';
import { HOUR_MS } from '@/rules/time/units';
import { guardarConsentimento, guardarPosicao } from './api';
import { criarPartilha } from './criarPartilha';

jest.mock('./api', () => ({ guardarConsentimento: jest.fn(), guardarPosicao: jest.fn() }));

const AQUI = { latitude: 38, longitude: -9, accuracy: 10 };
const vigias = () => device.location.watches.size;
const recarregar = jest.fn();
const passar = (ms = 0) => jest.advanceTimersByTimeAsync(ms);
const enviadas = () => jest.mocked(guardarPosicao).mock.calls.length;
const paga = (live_location_consent: boolean) =>
  ({ live_location_consent, payment_status: 'paid', location: 'hotel' }) as const;

async function abrir(consentimento: boolean) {
  const partilha = criarPartilha('b', recarregar);
  const sair = partilha.montar();
  await partilha.espelhar(paga(consentimento));
  return { ...partilha, sair };
}

beforeEach(() => {
  jest.useFakeTimers().resetAllMocks();
  device.location.coords = AQUI;
  device.location.permission.status = 'granted';
  jest.mocked(guardarPosicao).mockResolvedValue(true);
  jest.mocked(guardarConsentimento).mockResolvedValue({ ok: true });
});
afterEach(() => jest.useRealTimers());

test('overlapping starts share one watch, which is removed if it arrives after the screen has closed', async () => {
  const partilha = await abrir(false);
  const remove = jest.fn();
  const arranque = new Promise((resolve) => setTimeout(resolve, 500, { remove }));
  const vigiar = jest
    .spyOn(jest.requireMock('expo-location'), 'watchPositionAsync')
    .mockReturnValueOnce(arranque);
  void partilha.espelhar(paga(true));
  void partilha.retomar();
  await passar();
  partilha.sair();
  await passar(60_000);
  expect([vigiar.mock.calls.length, remove.mock.calls.length, enviadas()]).toEqual([1, 1, 0]);
  vigiar.mockRestore();
});

test('no consent is sent without a position to share', async () => {
  const { toggle } = await abrir(false);
  device.moveTo(null);
  // On an iPhone only the settings help.
  expect(await toggle()).toBe(Platform.OS === 'ios' ? 'bloqueada' : 'semGps');
  device.location.coords = AQUI;
  device.location.permission.status = 'denied';
  expect(await toggle()).toBe('bloqueada');
  expect(guardarConsentimento).not.toHaveBeenCalled();
  expect(vigias()).toBe(0);
});

test.each([false, true])(
  'a refused change leaves the watch as the server has it (sharing: %s)',
  async (antes) => {
    const { toggle, estado } = await abrir(antes);
    jest.mocked(guardarConsentimento).mockResolvedValue({ ok: false, error: 'porPagar', httpStatus: 409 });
    expect(await toggle()).toBe('porPagar');
    expect([estado.get().partilhar, vigias()]).toEqual([antes, Number(antes)]);
  },
);

test('a position follows the consent, since any that came before it was refused', async () => {
  const { toggle } = await abrir(false);
  jest.mocked(guardarConsentimento).mockImplementation(async () => {
    device.moveTo(AQUI);
    jest.mocked(guardarPosicao).mockClear();
    return { ok: true };
  });
  await toggle();
  expect(guardarPosicao).toHaveBeenCalledWith('b', { lat: 38, lng: -9, accuracy: 10 });
});

test('who stands still is heard of every 30 seconds, and never from an old position', async () => {
  device.location.lastKnown = { coords: { ...AQUI, latitude: 41 }, timestamp: Date.now() - HOUR_MS };
  const { estado } = await abrir(true);
  const antes = enviadas();
  await passar(60_000);
  expect(enviadas()).toBe(antes + 2);

  device.moveTo(null);
  await passar(60_000);
  expect(enviadas()).toBe(antes + 2);
  expect(estado.get().semGps).toBe('desligado');

  device.location.coords = AQUI;
  await passar(30_000);
  expect([enviadas(), estado.get().semGps]).toEqual([antes + 3, null]);
  device.moveTo({ ...AQUI, latitude: 39 });
  expect(enviadas()).toBe(antes + 4);
});

test('location that is off is not called refused on the return to the app, and sharing then resumes', async () => {
  const { estado, retomar } = await abrir(true);
  device.moveTo(null);
  await retomar();
  await passar();
  expect(estado.get()).toMatchObject({ semPermissao: false, semGps: 'desligado' });
  device.location.coords = AQUI;
  await retomar();
  expect(estado.get()).toMatchObject({ semPermissao: false, semGps: null });
});

test('a position that is kilometres wide is none', async () => {
  const { estado } = await abrir(true);
  jest.mocked(guardarPosicao).mockClear();
  device.moveTo({ ...AQUI, accuracy: 3000 });
  await passar(30_000);
  expect([enviadas(), estado.get().semGps]).toEqual([0, 'semPosicao']);
});

test('failed writes reload the booking at most every 30 seconds, and a withdrawn consent ends the watch', async () => {
  jest.mocked(guardarPosicao).mockResolvedValue(false);
  const { espelhar } = await abrir(true);
  const recargas = [];
  for (const espera of [0, 10_000, 21_000]) {
    await passar(espera);
    device.moveTo(AQUI);
    await passar();
    recargas.push(recarregar.mock.calls.length);
  }
  expect(recargas).toEqual([1, 1, 2]);
  await espelhar(paga(false));
  expect(vigias()).toBe(0);
});
