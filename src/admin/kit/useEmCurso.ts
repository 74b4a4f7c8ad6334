import { useState } from 'react';

/** The actions that are waiting for the server, by item. Each request clears only its own mark. */
export function useEmCurso<Acao extends string>() {
  const [marcas, setMarcas] = useState<readonly { id: string; acao: Acao }[]>([]);

  return {
    de: (id: string) => marcas.filter((marca) => marca.id === id).map(({ acao }) => acao),

    correr<T>(id: string, acao: Acao, pedido: () => Promise<T>): Promise<T> {
      const marca = { id, acao };
      setMarcas((antes) => [...antes, marca]);
      return pedido().finally(() => setMarcas((antes) => antes.filter((outra) => outra !== marca)));
    },
  };
}

/** For decisions that exclude one another: the one under way spins, and the others wait. */
export function estadoDoBotao<Acao>(emCurso: readonly Acao[], acao: Acao) {
  const loading = emCurso.includes(acao);
  return { loading, disabled: !loading && emCurso.length > 0 };
}
