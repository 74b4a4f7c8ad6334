import { subscribeToBroadcast } from './broadcast';

type Deliver = (message: { event: string; payload?: unknown }) => void;

const mockChannels = new Map<string, Deliver>();

// Like the real client: one channel per topic, which stays registered until its leave has ended.
jest.mock('./supabase', () => ({
  supabase: {
    channel: (topic: string) => ({
      on: (_type: string, _filter: object, deliver: Deliver) => ({
        subscribe() {
          if (!mockChannels.has(topic)) mockChannels.set(topic, deliver);
          return { topic };
        },
      }),
    }),
    async removeChannel({ topic }: { topic: string }) {
      await Promise.resolve();
      mockChannels.delete(topic);
    },
  },
}));

const leavesEnded = () => new Promise((resolve) => setTimeout(resolve));

test('listeners share a topic, and only the last one out removes its channel', async () => {
  const [bubble, chat] = [jest.fn(), jest.fn()];
  const stopBubble = subscribeToBroadcast('pulso:pt', 'mensagem', bubble);
  const stopChat = subscribeToBroadcast('pulso:pt', 'mensagem', chat);

  stopBubble();
  stopBubble();
  await leavesEnded();
  mockChannels.get('pulso:pt')?.({ event: 'mensagem', payload: 1 });
  mockChannels.get('pulso:pt')?.({ event: 'outro', payload: 2 });
  expect(chat.mock.calls).toEqual([[1]]);
  expect(bubble).not.toHaveBeenCalled();

  stopChat();
  await leavesEnded();
  expect(mockChannels.size).toBe(0);
});

test('a listener that arrives while the channel is leaving gets a live one', async () => {
  const listener = jest.fn();
  subscribeToBroadcast('pulso:en', 'mensagem', () => {})();
  subscribeToBroadcast('pulso:en', 'mensagem', listener);

  await leavesEnded();
  mockChannels.get('pulso:en')?.({ event: 'mensagem' });
  expect(listener).toHaveBeenCalledTimes(1);
});
