import { NetworkError } from '@/core/failures';
import { BEFORE_FIRST_LOAD, createLoader, type LoadState } from './createLoader';

const settled = () => new Promise((resolve) => setImmediate(resolve));

/** A loader that has started its first read. Reads are numbered, and end when the test says. */
function setUp() {
  const reads: { resolve: (value: string) => void; reject: (error: Error) => void }[] = [];
  const read = () => new Promise<string>((resolve, reject) => reads.push({ resolve, reject }));
  let state: LoadState<string> = BEFORE_FIRST_LOAD;
  const loader = createLoader<string>((next) => {
    state = next;
  });
  let stop = loader.start(read);

  return {
    ...loader.actions,
    state: () => state,
    changeDependencies() {
      stop();
      stop = loader.start(read);
    },
    async answer(index: number, value: string) {
      reads[index]?.resolve(value);
      await settled();
    },
    async fail(index: number) {
      reads[index]?.reject(new NetworkError(new TypeError('offline')));
      await settled();
    },
  };
}

const showing = (data: string) => ({ data, loading: false, error: false, refreshing: false, offline: false });

test('a failed load shows the error until the retry starts', async () => {
  const loader = setUp();
  await loader.fail(0);
  expect(loader.state()).toMatchObject({ data: null, loading: false, error: true });
  loader.reload();
  expect(loader.state()).toMatchObject({ loading: true, error: false });
});

test('a refresh clears an error when it succeeds and is silent when it fails', async () => {
  const loader = setUp();
  await loader.fail(0);
  void loader.refresh();
  expect(loader.state()).toMatchObject({ loading: false, refreshing: true });
  await loader.answer(1, 'fresh');
  const refreshed = loader.refresh();
  await loader.fail(2);
  await refreshed;
  expect(loader.state()).toEqual(showing('fresh'));
});

test.each(['reload', 'refresh', 'revalidate'] as const)(
  'a slow %s for earlier dependencies is dropped',
  async (action) => {
    const loader = setUp();
    void loader[action]();
    loader.changeDependencies();
    await loader.answer(0, '2025');
    expect(loader.state()).toMatchObject({ data: null, loading: true });
    await loader.answer(2, '2026');
    await loader.answer(1, '2025');
    expect(loader.state()).toEqual(showing('2026'));
  },
);

test('a load overtaken by a newer one cannot fail it', async () => {
  const loader = setUp();
  loader.reload();
  await loader.answer(1, 'new');
  await loader.fail(0);
  expect(loader.state()).toEqual(showing('new'));
});

test('a slow silent load does not bring back what a later one replaced', async () => {
  const loader = setUp();
  await loader.answer(0, 'two waiting');
  void loader.revalidate();
  void loader.revalidate();
  await loader.answer(2, 'none waiting');
  await loader.answer(1, 'one waiting');
  expect(loader.state()).toEqual(showing('none waiting'));
});

test('catching up builds on what is shown, and waits out a whole load', async () => {
  const loader = setUp();
  const withMore = async (shown: string) => `${shown}+`;
  await loader.answer(0, 'a');
  await loader.catchUp(withMore);
  expect(loader.state()).toEqual(showing('a+'));

  void loader.refresh();
  await loader.catchUp(withMore);
  await loader.answer(1, 'b');
  expect(loader.state()).toEqual(showing('b'));
});
