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

const LIMITS = [
  ['/rest/v1/bookings', 30],
  ['/storage/v1/object/gallery/u/a.png', 300],
] as const;

test.each(
  Object.entries(SILENCES).flatMap(([name, silence]) =>
    LIMITS.map(([path, seconds]) => ({ name, silence, path, seconds })),
  ),
)('a reply of $path that $name fails as a timeout after $seconds s', async ({ silence, path, seconds }) => {
  jest.useFakeTimers();
  jest.spyOn(globalThis, 'fetch').mockImplementation(silence);
  const ended = jest.fn();
  timedFetch(`https://quorela.test${path}`).catch(ended);
  await jest.advanceTimersByTimeAsync(seconds * 1000 - 1);
  expect(ended).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(ended).toHaveBeenCalledWith(expect.objectContaining({ name: 'AbortError' }));
});
