import { renderWithProviders } from '@test/renderWithProviders';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { router } from 'expo-router';
import { NetworkError } from '@/core/failures';
import { BolhaDoPulsoProvider, useBolhaDoPulso } from '@/core/pulso/BolhaDoPulsoProvider';
import { lerMensagensPorSala } from '@/ui/pulso/api';
import { CanaisDoPulso } from '@/ui/pulso/CanaisDoPulso';
import { BolhaDoPulso } from './BolhaDoPulso';
import { encosto } from './encosto';

let mockPath = '/comunidade';
let mockMensagens = 1;
const mockTopics = new Map<string, () => void>();

jest.mock('expo-router', () => ({ usePathname: () => mockPath, router: { push: jest.fn() } }));
jest.mock('@/ui/pulso/api', () => ({
  lerMensagensPorSala: jest.fn(async () => ({ global: mockMensagens })),
}));
jest.mock('@/core/backend/broadcast', () => ({
  subscribeToBroadcast(topic: string, _event: string, listener: () => void) {
    mockTopics.set(topic, listener);
    return () => mockTopics.delete(topic);
  },
}));

/** Minimises whichever room is picked. */
const Salas = () => <CanaisDoPulso canal="pt" aoTrocar={useBolhaDoPulso().minimizar} />;

const activate = (name: string) => fireEvent(screen.getByRole('button', { name }), 'accessibilityAction');

/** Anyone can send an event, with or without a message. Those of two seconds count as one. */
async function evento(mensagens: number) {
  mockMensagens += mensagens;
  await act(() => mockTopics.get('pulso:global')?.());
  await act(() => jest.advanceTimersByTimeAsync(2000));
}

test('a minimised room counts its messages even while hidden, leads back to it and can be closed', async () => {
  jest.useFakeTimers();
  await renderWithProviders(
    <BolhaDoPulsoProvider>
      <Salas />
      <BolhaDoPulso />
    </BolhaDoPulsoProvider>,
  );
  await fireEvent.press(screen.getByRole('button', { name: /^Sala / }));
  const sala = await screen.findByText('1 mensagem');
  jest.mocked(lerMensagensPorSala).mockRejectedValueOnce(new NetworkError(new Error('offline')));
  await fireEvent.press(sala);
  await evento(1);
  expect(screen.queryByRole('button', { name: /Voltar à sala/ })).toBeNull();

  mockPath = '/cliente';
  await evento(1);
  await evento(0);
  await activate('Voltar à sala Global — 2 por ler');
  expect(router.push).toHaveBeenCalledWith('/falar?sala=global');

  await evento(150);
  expect(screen.getByRole('button', { name: /99 por ler/ })).toBeOnTheScreen();

  await activate('Fechar a bolha');
  expect(screen.queryByRole('button', { name: /Voltar à sala/ })).toBeNull();
  expect(mockTopics.size).toBe(0);
});

test.each([
  [171, 300, { x: 12, y: 300 }],
  [172, -40, { x: 332, y: 59 }],
  [900, 900, { x: 332, y: 698 }],
])('let go at (%i, %i) it rests at %j', (x, y, repouso) => {
  expect(encosto(x, y, { width: 400, height: 800, top: 47, bottom: 34 })).toEqual(repouso);
});
