/** Adds an item to the list kept under a key. */
export function acrescentar<K, V>(listas: Map<K, V[]>, chave: K, item: V): void {
  const lista = listas.get(chave);
  if (lista) lista.push(item);
  else listas.set(chave, [item]);
}
