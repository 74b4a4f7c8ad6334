/** A block's place in the page's content. */
export type LugarNaPagina = { topo: number; altura: number };

/** A negative margin asks for the block to be that far inside the window. */
export function estaNoEcra(
  { topo, altura }: LugarNaPagina,
  scrollY: number,
  janela: number,
  margem: number,
): boolean {
  'worklet';
  const inicio = topo - scrollY;
  return inicio + altura > -margem && inicio < janela + margem;
}
