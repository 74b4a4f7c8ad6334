import { timedFetch } from './timedFetch';

/** Fails as a phone does, with an error that does not call itself an abort. */
const untilAborted = (signal?: AbortSignal | null) =>
  new Promise<never>((_, reject) => signal?.addEventListener('abort', () => reject(new Error('Canceled'))));

const SILENCES: Record<string, typeof fetch> = {
  'never starts': (_, init) => untilAborted(init?.signal),
  'stops half way': async (_, init) =>
    new Response(new ReadableStream({ pull: () => untilAborted(init?.signal) })),
};

afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

test.each(Object.entries(SILENCES))('a reply that %s fails as a timeout', async (_, silence) => {
  jest.useFakeTimers();
  jest.spyOn(globalThis, 'fetch').mockImplementation(silence);
  const failure = timedFetch('https://quorela.test/rest/v1/bookings').catch((error) => error);
  await jest.advanceTimersByTimeAsync(30_000);
  expect(await failure).toMatchObject({ name: 'AbortError' });
});
