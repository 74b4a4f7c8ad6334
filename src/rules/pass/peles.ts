import type { Tom } from './molduras';
import type { PeleId } from './premios';

/** A chat-bubble skin. */
export type PeleItem = {
  id: PeleId;
  /** The key of its name under `comunidade.peles`. */
  nome: PeleId;
  livre: boolean;
  fundo: 'surface' | 'surface2' | 'primaryTint' | 'accentTint' | 'bronzeTint';
  borda: Tom;
  bordaForte?: boolean;
};

type Desenho = [id: PeleId, fundo: PeleItem['fundo'], borda: Tom];

const livre = (...[id, fundo, borda]: Desenho): PeleItem => ({ id, nome: id, livre: true, fundo, borda });
const ganha = (...desenho: Desenho): PeleItem => ({ ...livre(...desenho), livre: false, bordaForte: true });

const SIMPLES = livre('simples', 'surface', 'line');

export const PELE_OMISSAO = SIMPLES.id;

export const PELES: readonly PeleItem[] = [
  SIMPLES,
  livre('creme', 'bronzeTint', 'bronze'),
  ganha('teal', 'primaryTint', 'primary'),
  ganha('salva', 'accentTint', 'accent'),
  ganha('dourada', 'surface2', 'gold'),
  ganha('platinada', 'surface2', 'platina'),
  ganha('diamantina', 'primaryTint', 'diamante'),
];

export function pelePorId(id: string | null | undefined): PeleItem {
  return PELES.find((pele) => pele.id === id) ?? SIMPLES;
}
