import { aNotification, aResponse, device, TAP } from '@test/device';
import { backend, offline, withStatus } from '@test/fakeBackend';
import { act, render, waitFor } from '@testing-library/react-native';
import type { NotificationResponse } from 'expo-notifications';
import { Platform } from 'react-native';
import en from '@/catalogues/en.json';
import { avancoDoServidor } from '@/core/horaCerta';
import { registarCategoriaResponder } from '@/core/notifications/categoriaResponder';
import '@/core/notifications/setUp';
import { storage } from '@/platform/storage';
import { HOUR_MS, MINUTE_MS } from '@/rules/time/units';
import { RespostaDaNotificacao } from './RespostaDaNotificacao';

const POST = 'POST /api/app/comunidade/pulso';

const chatPush = () => aNotification({ data: { responderNaSala: 'pt-BR' } });
const runTask = (data: unknown) => device.tasks.get('quorela-resposta-da-notificacao')?.({ data });

/** As each system does it: Android runs the task, and iOS opens the app. */
async function deliver(response: NotificationResponse) {
  if (Platform.OS === 'android') return runTask(response);
  device.respondToNotification(response);
  await render(<RespostaDaNotificacao />);
  await act(() => new Promise(setImmediate));
}

/** The user's own message in "pt-BR". */
const inTheRoom = (corpo: string, at: number, serverTime = Date.now()) =>
  backend.on('GET /rest/v1/pulso_mensagens_publicas', ({ query }) => {
    const isAsked = query.get('corpo') === `eq.${corpo}` && query.get('canal') === 'eq.pt-BR';
    const response = withStatus(200, isAsked ? [{ created_at: new Date(at).toISOString() }] : []);
    response.headers.set('Date', new Date(serverTime).toUTCString());
    return response;
  });

beforeEach(() => backend.on(POST, { ok: true }));

test('a reply typed while the app is not running is posted, on iOS by opening the app', async () => {
  await registarCategoriaResponder();
  expect(device.notifications.replyOpensApp).toBe(Platform.OS === 'ios');

  await deliver(aResponse(chatPush(), 'responder', 'olá'));
  expect(backend.sent(POST).map(({ body }) => body)).toEqual([{ corpo: 'olá', canal: 'pt-BR' }]);
});

test('a reply that reaches both the task and the listener is posted once', async () => {
  await render(<RespostaDaNotificacao />);
  const push = chatPush();
  const reply = aResponse(push, 'responder', ' abc ');
  device.respondToNotification(reply);
  await runTask(reply);

  await waitFor(() => expect(device.notifications.dismissed).toEqual([push.request.identifier]));
  // The app may have been opened long after the reply.
  jest.spyOn(Date, 'now').mockReturnValueOnce(Date.now() + 60_000);
  await render(<RespostaDaNotificacao />);
  expect(backend.sent(POST).map(({ body }) => body)).toEqual([{ corpo: 'abc', canal: 'pt-BR' }]);
});

test('the same text typed again into the same notice is posted, at once after a failure', async () => {
  const reply = aResponse(chatPush(), 'responder', 'ok');
  const now = jest.spyOn(Date, 'now');
  const start = Date.now();
  backend.on(POST, offline);
  await deliver(reply);
  const failed = backend.sent(POST).length;
  backend.on(POST, { ok: true });
  for (const [seconds, posts] of [
    [0, 1],
    [1, 1],
    [10, 2],
  ] as const) {
    now.mockReturnValue(start + seconds * 1000);
    await deliver(reply);
    expect(backend.sent(POST)).toHaveLength(failed + posts);
  }
  now.mockRestore();
});

test('the room is read from data that is still serialised', async () => {
  await deliver(aResponse(aNotification({ dataString: '{"responderNaSala":"global"}' }), 'responder', 'olá'));
  expect(backend.sent(POST)[0]?.body).toEqual({ corpo: 'olá', canal: 'global' });
});

test('blank replies, taps and pushes with no room are left alone', async () => {
  await deliver(aResponse(chatPush(), 'responder', '  '));
  await deliver(aResponse(chatPush(), TAP, 'abc'));
  await deliver(aResponse(aNotification({}), 'responder', 'abc'));
  await runTask(null);
  expect([backend.sent(POST), device.notifications.dismissed]).toEqual([[], []]);
});

test.each([1, 2])('a reply whose answer was lost %i times bothers nobody', async (lost) => {
  let tries = 0;
  backend.on(POST, () => (tries++ < lost ? offline() : { ok: true }));
  inTheRoom('olá\n\n\nSofia', Date.now());
  await deliver(aResponse(chatPush(), 'responder', 'olá\n\n\n \n\nSofia'));
  const keys = backend.sent(POST).map(({ headers }) => headers.get('idempotency-key'));
  expect(keys).toEqual([expect.any(String), keys[0]]);
  expect(device.notifications.shown).toEqual([]);
});

test.each([
  ['ahead', 'found', HOUR_MS, 0, 0],
  ['behind', 'not taken for an older one', -HOUR_MS, 10 * MINUTE_MS, 1],
])('on a phone an hour %s, a reply whose answer was lost is %s', async (_, __, error, age, notices) => {
  avancoDoServidor.set(0);
  backend.on(POST, offline);
  const serverTime = Date.now() - error;
  inTheRoom('olá', serverTime - age, serverTime);
  await deliver(aResponse(chatPush(), 'responder', 'olá'));
  avancoDoServidor.set(0);
  expect(device.notifications.shown).toHaveLength(notices);
});

test.each([
  [{ ok: false, erro: 'comunidade.erros.demasiadoDepressa' }, 'depressa'],
  [{ ok: false, erro: 'outro' }, 'outraVez'],
  [offline, 'outraVez'],
] as const)('a failed reply gives way to a notice in the user’s language (%#)', async (answer, body) => {
  await storage.setItem('quorela.locale', 'en');
  backend.on(POST, answer);
  inTheRoom('hello', Date.now() - 12_000);
  await deliver(aResponse(chatPush(), 'responder', 'hello'));

  const texts = en.comunidade.pulso.respostaNaoSaiu;
  const channel = Platform.OS === 'android' && { channel: 'avisos' };
  expect(device.notifications.shown).toEqual([
    { title: texts.titulo, body: texts[body], data: { url: '/falar?sala=pt-BR' }, ...channel },
  ]);
  expect(device.notifications.dismissed).toHaveLength(1);
});
