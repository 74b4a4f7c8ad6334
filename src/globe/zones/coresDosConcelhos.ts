import { bytesDaCor } from '../cor';

/** One colour per class, nobody first. */
export const RAMPA_CONCELHOS = {
  claro: ['#F4E4DA', '#DDA083', '#C67C5C', '#A65B3F', '#7B3F2B'],
  escuro: ['#654E42', '#A27056', '#C08667', '#DCA384', '#F3CDB6'],
} as const;

const LIMIARES = [1, 2, 3, 5] as const;

export const TOPO_DA_RAMPA = `${LIMIARES.at(-1)}+`;

export function classeDoConcelho(pessoas: number): number {
  return LIMIARES.filter((limiar) => pessoas >= limiar).length;
}

/** One opaque RGBA texel per municipality. */
export function coresDosConcelhos(porConcelho: Int32Array, escuro: boolean): Uint8Array {
  const rampa = RAMPA_CONCELHOS[escuro ? 'escuro' : 'claro'].map(bytesDaCor);
  const cores = new Uint8Array(porConcelho.length * 4).fill(255);
  porConcelho.forEach((pessoas, k) => {
    cores.set(rampa[classeDoConcelho(pessoas)]!, k * 4);
  });
  return cores;
}
