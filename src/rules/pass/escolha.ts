type Item = { id: string; livre: boolean };

/** Frames and skins share one list of unlocked ids: the ids that both have are free as frames. */
export function podeUsar(item: Item, desbloqueados: readonly string[]): boolean {
  return item.livre || desbloqueados.includes(item.id);
}

/** The chosen id when its owner may wear it, else the default. */
export function escolhaValida(
  id: string | null | undefined,
  lista: readonly Item[],
  desbloqueados: readonly string[],
  omissao: string,
): string {
  return lista.find((item) => item.id === id && podeUsar(item, desbloqueados))?.id ?? omissao;
}
