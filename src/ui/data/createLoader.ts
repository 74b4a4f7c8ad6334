import { logFault } from '@/core/failures';

export interface LoadState<T> {
  data: T | null;
  /** A visible load is running. */
  loading: boolean;
  /** The last visible load failed. */
  error: boolean;
  /** A silent refresh is running. */
  refreshing: boolean;
  /** `data` is the copy kept on the device, not a fresh result. */
  offline: boolean;
}

export const BEFORE_FIRST_LOAD = {
  data: null,
  loading: true,
  error: false,
  refreshing: false,
  offline: false,
};

/** The last result, kept on the device to stand in for the spinner and the error. Neither operation rejects. */
export type DeviceCopy<T> = { key: string; read(): Promise<T | null>; write(data: T): Promise<void> };

type Source<T> = { read: () => PromiseLike<T>; copy: DeviceCopy<T> | undefined };

/** Runs loads that may overlap, and lets only the answers that still matter reach `onChange`. */
export function createLoader<T>(onChange: (state: LoadState<T>) => void) {
  let state: LoadState<T> = BEFORE_FIRST_LOAD;
  // Compared by identity, so the same function started twice still counts as two sources.
  let source: Source<T> | null = null;
  let open = false;
  let refreshes = 0;
  // Loads are numbered, so that a slow one cannot bring back what a later one has replaced.
  let lastAsked = 0;
  let lastVisible = 0;
  let lastShown = 0;

  function update(change: Partial<LoadState<T>>) {
    state = { ...state, ...change };
    if (open) onChange(state);
  }

  /** A failure changes nothing here: what is on screen is better than an error. Resolves to whether the read worked. */
  async function load(from: Source<T>, turn: number, read = from.read): Promise<boolean> {
    try {
      const data = await read();
      if (from !== source || turn < lastShown) return true;
      lastShown = turn;
      update({ data, error: false, offline: false, loading: state.loading && turn < lastVisible });
      void from.copy?.write(data);
      return true;
    } catch (error) {
      logFault('load', error);
      return false;
    }
  }

  async function reload() {
    const from = source;
    if (!from) return;
    const turn = ++lastAsked;
    const shownBefore = lastShown;
    lastVisible = turn;
    update({ error: false, loading: state.loading || !from.copy });

    const kept = from.copy && (await from.copy.read());
    // A result that arrived in the meantime is newer than the copy.
    if (kept && from === source && lastShown === shownBefore) {
      update({ data: kept, offline: true, loading: false });
    }
    await load(from, turn);
    if (turn === lastVisible && turn > lastShown) update({ error: !kept, loading: false });
  }

  async function revalidate(): Promise<boolean> {
    return source !== null && load(source, ++lastAsked);
  }

  async function catchUp(read: (shown: T) => PromiseLike<T>) {
    const { data, loading, refreshing } = state;
    // A whole load that is on its way must not be overtaken by one that builds on older data.
    if (!source || loading || refreshing) return;
    await load(source, ++lastAsked, data === null ? source.read : () => read(data));
  }

  async function refresh() {
    refreshes += 1;
    update({ refreshing: true });
    await revalidate();
    refreshes -= 1;
    update({ refreshing: refreshes > 0 });
  }

  return {
    /** Loads from `read`. Once the returned function is called, loads can only renew the copy. */
    start(read: () => PromiseLike<T>, copy?: DeviceCopy<T>): () => void {
      if (copy?.key !== source?.copy?.key) state = BEFORE_FIRST_LOAD;
      source = { read, copy };
      open = true;
      void reload();
      return () => {
        open = false;
        if (!copy) source = null;
      };
    },
    actions: {
      /** A visible load: the retry of `ScreenError`. */
      reload: (): void => void reload(),
      /** A load that keeps the content and turns `refreshing` on. Never rejects. */
      refresh,
      /** Like `refresh`, without the indicator. Resolves to whether what is shown is now the server's own answer. */
      revalidate,
      /** Like `revalidate`, for a long history: `read` fetches only what may have changed in what is shown. */
      catchUp,
      /** Changes the loaded data in place, as an optimistic write does. */
      mutate(change: (data: T) => T): void {
        if (state.data !== null) update({ data: change(state.data) });
      },
    },
  };
}
