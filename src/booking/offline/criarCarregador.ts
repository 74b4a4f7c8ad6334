import { BEFORE_FIRST_LOAD, type LoadState } from '@/ui/data/createLoader';

export type EstadoComCache<T> = LoadState<T> & {
  /** `data` is the copy kept on the device, not a fresh result. */
  offline: boolean;
};

export const ESTADO_INICIAL = { ...BEFORE_FIRST_LOAD, offline: false } as const;

/** Where the device copies live. Neither operation rejects. */
export type Copias<T> = {
  ler(key: string): Promise<T | null>;
  guardar(key: string, dados: T): Promise<void>;
};

type Fonte<T> = { key: string; read: () => PromiseLike<T> };

/** Shows the device copy, then the fresh result. Runs may overlap: an older one never replaces a newer. */
export function criarCarregador<T>(copias: Copias<T>, onChange: (estado: EstadoComCache<T>) => void) {
  let estado: EstadoComCache<T> = ESTADO_INICIAL;
  let fonte: Fonte<T> | null = null;
  let aberto = false;
  let pedidos = 0;
  let ultimoAplicado = 0;
  let refrescos = 0;

  function mostrar(change: Partial<EstadoComCache<T>>) {
    estado = { ...estado, ...change };
    if (aberto) onChange(estado);
  }

  const ultrapassado = (origem: Fonte<T>, pedido: number) => origem !== fonte || pedido < ultimoAplicado;

  async function lerDaRede(origem: Fonte<T>, pedido: number) {
    const data = await origem.read();
    if (ultrapassado(origem, pedido)) return;
    ultimoAplicado = pedido;
    mostrar({ data, offline: false, error: false, loading: false });
    void copias.guardar(origem.key, data);
  }

  async function reload() {
    const origem = fonte;
    if (!origem) return;
    const pedido = ++pedidos;
    const aplicadoAntes = ultimoAplicado;
    mostrar({ error: false });

    const copia = await copias.ler(origem.key);
    // A result that arrived during the read is newer than the copy.
    if (copia && origem === fonte && ultimoAplicado === aplicadoAntes) {
      mostrar({ data: copia, offline: true, loading: false });
    }
    try {
      await lerDaRede(origem, pedido);
    } catch {
      if (!ultrapassado(origem, pedido)) mostrar({ error: !copia, loading: false });
    }
  }

  async function revalidate() {
    if (!fonte) return;
    try {
      await lerDaRede(fonte, ++pedidos);
    } catch {
      // What is on screen stays: it is better than an error.
    }
  }

  async function refresh() {
    refrescos += 1;
    mostrar({ refreshing: true });
    await revalidate();
    refrescos -= 1;
    mostrar({ refreshing: refrescos > 0 });
  }

  return {
    /** Loads under `key`. After the returned function is called, runs only renew the device copy. */
    start(key: string, read: () => PromiseLike<T>): () => void {
      if (fonte?.key !== key) estado = ESTADO_INICIAL;
      fonte = { key, read };
      aberto = true;
      void reload();
      return () => {
        aberto = false;
      };
    },
    actions: {
      /** Starts again from the device copy. It never blanks the list. */
      reload: (): void => void reload(),
      /** Pull to refresh. Never rejects. */
      refresh,
      /** Like `refresh`, without the indicator. */
      revalidate,
    },
  };
}
