type EstadoDosSeparadores = {
  routes: readonly { key: string; name: string }[];
  index: number;
  history?: readonly unknown[];
};

/**
 * The tab state with the route `nome` in place of the current one, so that going back never passes
 * through both search screens. Null when that tab has not been opened yet.
 */
export function trocarDeModo<Estado extends EstadoDosSeparadores>(estado: Estado | undefined, nome: string) {
  const destino = estado?.routes.find((rota) => rota.name === nome);
  if (!estado || !destino) return null;

  const trocadas: unknown[] = [estado.routes[estado.index]?.key, destino.key];
  const outras = (estado.history ?? []).filter(
    (entrada) => !trocadas.includes((entrada as { key?: string }).key),
  );
  return {
    ...estado,
    index: estado.routes.indexOf(destino),
    history: [...outras, { type: 'route', key: destino.key }],
  };
}
