import { device } from '@test/device';
import { backend, offline } from '@test/fakeBackend';
import { renderWithProviders } from '@test/renderWithProviders';
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { reloadAppAsync } from 'expo';
import en from '@/catalogues/en.json';
import { LinguaDaConta } from '@/core/auth/LinguaDaConta';
import { MOCK_USER } from '@/core/auth/mockSession';
import { settings } from '@/core/settings';
import { storage } from '@/platform/storage';
import { I18nProvider, useLocaleControl } from './I18nProvider';
import { useTranslations } from './useTranslations';

jest.mock('expo', () => ({ ...jest.requireActual('expo'), reloadAppAsync: jest.fn() }));

async function start() {
  const { result } = await renderHook(() => ({ ...useLocaleControl(), t: useTranslations() }), {
    wrapper: I18nProvider,
  });
  await waitFor(() => expect(result.current.pronta).toBe(true));
  return result;
}

test.each([
  [null, 'pt-BR'],
  ['klingon', 'pt-BR'],
  ['en-US', 'en-US'],
])('with %s stored, a Brazilian phone starts in %s and stores nothing new', async (stored, locale) => {
  device.languages = ['pt-BR'];
  if (stored) await storage.setItem('quorela.locale', stored);
  const app = await start();
  expect(app.current.locale).toBe(locale);
  expect(app.current.t('acessibilidade.ambito')).toContain(settings.webHost);
  expect(await storage.getItem('quorela.locale')).toBe(stored);
});

test('a switch reaches the texts, the server, the reply button and the layout of later starts', async () => {
  backend.on('POST /api/locale', {});
  const app = await start();
  await act(async () => app.current.setLocale('en'));
  await waitFor(() => expect(backend.sent('POST /api/locale')[0]?.body).toEqual({ locale: 'en' }));
  expect(app.current.t('mensagens.enviar')).toBe(en.mensagens.enviar);
  expect(device.notifications.replyButton).toBe(en.comunidade.comentarios.responder);
  expect(device.rtl).toEqual({ allowed: false, forced: false });
  expect(reloadAppAsync).not.toHaveBeenCalled();
});

test('a switch to Arabic reloads the app once the server has heard of it, or after three seconds', async () => {
  const storedAtReload: (string | null)[] = [];
  jest.mocked(reloadAppAsync).mockImplementation(async () => {
    storedAtReload.push(await storage.getItem('quorela.locale'));
  });
  const app = await start();
  jest.useFakeTimers();
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

  const server = Promise.withResolvers<object>();
  backend.on('POST /api/locale', () => server.promise);
  await act(async () => app.current.setLocale('ar'));
  await pass(2900);
  expect(storedAtReload).toEqual([]);
  server.resolve({});
  await pass(1);
  expect(storedAtReload).toEqual(['ar']);

  const late = Promise.withResolvers<object>();
  backend.on('POST /api/locale', () => late.promise);
  await act(async () => app.current.setLocale('ar'));
  await pass(3000);
  expect(storedAtReload).toEqual(['ar', 'ar']);
  late.resolve({});
  await pass(1);
  jest.useRealTimers();
});

test('of two choices in a row, the last is also the last that the server hears', async () => {
  const app = await start();
  const first = Promise.withResolvers<object>();
  backend.on('POST /api/locale', () => first.promise);
  for (const locale of ['en', 'fr'] as const) await act(async () => app.current.setLocale(locale));
  const told = () => backend.sent('POST /api/locale').map(({ body }) => body);
  await waitFor(() => expect(told()).toEqual([{ locale: 'en' }]));
  first.reject(new TypeError('Network request failed'));
  backend.on('POST /api/locale', {});
  await waitFor(() => expect(told()).toEqual([{ locale: 'en' }, { locale: 'en' }, { locale: 'fr' }]));
});

test.each([
  ['return to the app', offline, 2],
  ['next start', offline, 2],
  ['next sign-in', { guardado: false }, 1],
])('a choice that no account has kept is told again on the %s', async (when, answer, requests) => {
  // As if the account had been given English before.
  await storage.setItem('quorela.lingua-dita', `${MOCK_USER.id}:en`);
  backend.on('POST /api/locale', answer);
  const app = await start();
  if (when === 'return to the app') await renderWithProviders(<LinguaDaConta />, { locale: 'en' });
  await act(async () => app.current.setLocale('en'));
  await waitFor(() => expect(backend.sent('POST /api/locale')).toHaveLength(requests));

  backend.on('POST /api/locale', { guardado: true });
  if (when === 'return to the app') await act(() => device.setAppState('active'));
  else await renderWithProviders(<LinguaDaConta />, { locale: 'en' });
  await waitFor(async () => expect(await storage.getItem('quorela.lingua-por-dizer')).toBeNull());
  expect(backend.sent('POST /api/locale').at(-1)?.body).toEqual({ locale: 'en' });
});

test('the account is offered the language at every start until the server has kept it', async () => {
  const settle = () => act(() => new Promise<void>((resolve) => setTimeout(resolve, 20)));
  for (const guardado of [false, true, true]) {
    backend.on('POST /api/locale', { guardado });
    await renderWithProviders(<LinguaDaConta />, { locale: 'en' });
    await settle();
  }
  const offer = { locale: 'en', soSeVazio: true };
  expect(backend.sent('POST /api/locale').map(({ body }) => body)).toEqual([offer, offer]);
  expect(await storage.getItem('quorela.lingua-dita')).toBe(`${MOCK_USER.id}:en`);
});
