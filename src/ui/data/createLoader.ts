export interface LoadState<T> {
  data: T | null;
  /** A visible load is running. */
  loading: boolean;
  /** The last visible load failed. */
  error: boolean;
  /** A silent refresh is running. */
  refreshing: boolean;
}

export const BEFORE_FIRST_LOAD = { data: null, loading: true, error: false, refreshing: false } as const;

/** Runs loads that may overlap, and lets only the answers that still matter reach `onChange`. */
export function createLoader<T>(onChange: (state: LoadState<T>) => void) {
  let state: LoadState<T> = BEFORE_FIRST_LOAD;
  // Compared by identity, so the same function started twice still counts as two sources.
  let source: { read: () => PromiseLike<T> } | null = null;
  let currentLoad: object | null = null;
  let refreshes = 0;
  // Silent loads are numbered, so that a slow one cannot bring back what a later one has replaced.
  let lastAsked = 0;
  let lastShown = 0;

  function update(change: Partial<LoadState<T>>) {
    state = { ...state, ...change };
    onChange(state);
  }

  async function reload(): Promise<void> {
    if (!source) return;
    const load = {};
    currentLoad = load;
    update({ loading: true, error: false });
    try {
      const data = await source.read();
      if (currentLoad === load) update({ data, loading: false });
    } catch {
      if (currentLoad === load) update({ error: true, loading: false });
    }
  }

  async function refresh(): Promise<void> {
    refreshes += 1;
    update({ refreshing: true });
    await revalidate();
    refreshes -= 1;
    update({ refreshing: refreshes > 0 });
  }

  async function revalidate(): Promise<void> {
    const asked = source;
    if (!asked) return;
    const turn = ++lastAsked;
    try {
      const data = await asked.read();
      if (source !== asked || turn < lastShown) return;
      lastShown = turn;
      update({ data, error: false });
    } catch {
      // What is on screen stays: it is better than an error.
    }
  }

  return {
    /** Loads from `read`. The returned function disowns every run made with it. */
    start(read: () => PromiseLike<T>): () => void {
      source = { read };
      void reload();
      return () => {
        source = null;
        currentLoad = null;
      };
    },
    actions: {
      /** A visible load: the retry of `ScreenError`. */
      reload: (): void => void reload(),
      /** A load that keeps the content and turns `refreshing` on. Never rejects. */
      refresh,
      /** Like `refresh`, without the indicator: for polling and live updates. */
      revalidate,
      /** Changes the loaded data in place, as an optimistic write does. */
      mutate(change: (data: T) => T): void {
        if (state.data !== null) update({ data: change(state.data) });
      },
    },
  };
}
