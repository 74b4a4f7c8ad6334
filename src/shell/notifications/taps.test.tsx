import { aNotification, aResponse, device } from '@test/device';
import { renderWithProviders } from '@test/renderWithProviders';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Platform } from 'react-native';
import '@/core/notifications/setUp';
import { AberturaPorNotificacao } from './AberturaPorNotificacao';
import { InAppNotice } from './InAppNotice';

const mockRouter = { push: jest.fn() };
const { push } = mockRouter;

jest.mock('expo-router', () => ({
  useRouter: () => mockRouter,
  useUnstableGlobalHref: () => '/cliente/relampago/aberto',
}));

beforeEach(() => push.mockClear());

describe('a system notification', () => {
  test('that started the app opens once, and a later one with its id does too', async () => {
    const tap = aResponse(aNotification({ data: { url: '/cliente/marcacoes#pedido-9' } }));
    device.respondToNotification(tap);
    await render(<AberturaPorNotificacao />);
    await waitFor(() => expect(device.notifications.lastResponse).toBeNull());
    device.respondToNotification(tap);
    await waitFor(() => expect(device.notifications.lastResponse).toBeNull());
    expect(push.mock.calls).toEqual([['/cliente/marcacoes?to=pedido-9']]);

    const { date, ...notification } = tap.notification;
    device.respondToNotification({ ...tap, notification: { ...notification, date: date + 1 } });
    await waitFor(() => expect(push).toHaveBeenCalledTimes(2));
  });

  test('opens the store for a new version, and nothing for a reply or for the screen that is open', async () => {
    await render(<AberturaPorNotificacao />);
    await act(async () => {
      device.respondToNotification(aResponse(aNotification({ data: { url: '/falar' } }), 'responder', 'olá'));
      device.respondToNotification(aResponse(aNotification({ data: { url: '/cliente/relampago/aberto' } })));
      device.respondToNotification(aResponse(aNotification({ data: { abrir: 'loja', versao: '99' } })));
    });
    expect(push).not.toHaveBeenCalled();
    const store = Platform.OS === 'ios' ? /^https:\/\/apps\.apple\.com\// : /^market:\/\/details\?id=./;
    expect(device.openedUrls).toEqual([expect.stringMatching(store)]);
  });
});

describe('the banner', () => {
  const receive = (content: Parameters<typeof aNotification>[0]) =>
    act(() => device.events.notification.emit(aNotification(content)));
  const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

  beforeEach(async () => {
    jest.useFakeTimers();
    await renderWithProviders(<InAppNotice />);
  });
  afterEach(() => jest.useRealTimers());

  test('shows the latest notice for six seconds of its own', async () => {
    await receive({ title: 'Primeiro' });
    await wait(4000);
    await receive({ body: 'Segundo' });
    await wait(5900);
    await wait(90);
    expect(screen.queryByText('Primeiro')).toBeNull();
    expect(screen.getByRole('button', { name: 'Quorela. Segundo' })).toBeOnTheScreen();
    await wait(10);
    await wait(180);
    expect(screen.queryByText('Segundo')).toBeNull();
  });

  test('comes with a notice of the system, which Android leaves to the app', async () => {
    await receive({ title: 'Sala', body: 'Olá!', data: { responderNaSala: 'pt' }, category: 'responder' });
    expect(screen.getByRole('button', { name: 'Sala. Olá!' })).toBeOnTheScreen();
    const data = expect.objectContaining({ responderNaSala: 'pt' });
    const notice = { title: 'Sala', body: 'Olá!', data, category: 'responder', channel: 'avisos' };
    expect(device.notifications.shown).toEqual(Platform.OS === 'android' ? [notice] : []);
  });

  test.each([
    ['Pedido. Novo', [['/massagista/marcacoes']]],
    ['Fechar aviso', []],
  ])('hides when "%s" is pressed', async (name, pushed) => {
    await receive({ title: 'Pedido', body: 'Novo', data: { url: '/massagista/marcacoes' } });
    await fireEvent.press(screen.getByRole('button', { name }));
    await wait(180);
    expect(screen.queryByText('Pedido')).toBeNull();
    expect(push.mock.calls).toEqual(pushed);
  });
});
