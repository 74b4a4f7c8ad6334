import type { MolduraId } from './premios';

export type TomDeMetal = 'platina' | 'diamante';

/** The colour of a frame's ring or a skin's border: one of two metals, or a theme colour. */
export type Tom = TomDeMetal | 'primary' | 'accent' | 'bronze' | 'gold' | 'muted' | 'line';

/** An avatar frame. */
export type MolduraItem = {
  id: MolduraId;
  /** The key of its name under `comunidade.molduras`. */
  nome: MolduraId;
  livre: boolean;
  anel: {
    tom: Tom;
    /** The second tone of a two-tone ring. */
    ate?: Tom;
    espessura: 1 | 2 | 3 | 4;
    duplo?: boolean;
    brilho?: boolean;
  };
  joia: 'gota' | 'losango' | 'lotus' | 'nenhuma';
};

type Desenho = [id: MolduraId, anel: MolduraItem['anel'], joia: MolduraItem['joia']];

const livre = (...[id, anel, joia]: Desenho): MolduraItem => ({ id, nome: id, livre: true, anel, joia });
const ganha = (...desenho: Desenho): MolduraItem => ({ ...livre(...desenho), livre: false });

const RELUZENTE = { duplo: true, brilho: true };
const SIMPLES = livre('simples', { tom: 'line', espessura: 1 }, 'nenhuma');

export const MOLDURA_OMISSAO = SIMPLES.id;

export const MOLDURAS: readonly MolduraItem[] = [
  SIMPLES,
  livre('teal', { tom: 'primary', espessura: 2 }, 'gota'),
  livre('salva', { tom: 'accent', espessura: 2 }, 'losango'),
  ganha('bronze', { tom: 'bronze', espessura: 3, duplo: true }, 'losango'),
  ganha('prata', { tom: 'muted', espessura: 3, ...RELUZENTE }, 'gota'),
  ganha('aurora', { tom: 'primary', ate: 'accent', espessura: 3, ...RELUZENTE }, 'lotus'),
  ganha('ouro', { tom: 'gold', espessura: 3, ...RELUZENTE }, 'lotus'),
  ganha('platina', { tom: 'platina', espessura: 4, ...RELUZENTE }, 'gota'),
  ganha('diamante', { tom: 'diamante', espessura: 4, ...RELUZENTE }, 'losango'),
];

export function molduraPorId(id: string | null | undefined): MolduraItem {
  return MOLDURAS.find((moldura) => moldura.id === id) ?? SIMPLES;
}
