// Cutting the map into triangles takes a phone longer than all the rest of building it, so it is done
// when the map is prepared. The app gets the result as text, which weighs half of what numbers would.
import earcut from 'earcut';
import { desenrolar, type Forma, poligonosDe } from './porAnel';

/** Points as a flat list of longitudes and latitudes, and the three points of each triangle. */
export interface Triangulos {
  graus: number[];
  cantos: number[];
}

/** One text per polygon of a shape. Each character is the step from one corner's point to the next one's. */
export type Corte = readonly string[];

/** Steps of 0, -1, 1, -2… are the characters from here on, so that the usual ones are plain ASCII. */
const PRIMEIRO_CARACTERE = 35;

function escrever(cantos: readonly number[]): string {
  return cantos
    .map((canto, i) => {
      const passo = canto - (cantos[i - 1] ?? 0);
      const codigo = PRIMEIRO_CARACTERE + (passo < 0 ? -2 * passo - 1 : 2 * passo);
      if (codigo > 0xffff) throw new Error('polígono com pontos a mais');
      return String.fromCharCode(codigo);
    })
    .join('');
}

function ler(texto: string): number[] {
  const cantos: number[] = [];
  for (let i = 0, canto = 0; i < texto.length; i++) {
    const codigo = texto.charCodeAt(i) - PRIMEIRO_CARACTERE;
    canto += codigo & 1 ? -(codigo + 1) >> 1 : codigo >> 1;
    cantos.push(canto);
  }
  return cantos;
}

export function cortar(forma: Forma): Corte {
  return poligonosDe(forma).map((aneis) => {
    if ((aneis[0]?.length ?? 0) < 3) return '';
    const buracos = aneis.slice(1).map((_, k) => aneis.slice(0, k + 1).flat().length);
    return escrever(earcut(aneis.flatMap(desenrolar), buracos, 2));
  });
}

/** The triangles of each polygon of a shape, from what `cortar` made of it. */
export function* triangulosDe(forma: Forma, corte: Corte): Iterable<Triangulos> {
  for (const [k, aneis] of poligonosDe(forma).entries()) {
    const [exterior = [], ...buracos] = aneis.map(desenrolar);
    yield { graus: exterior.concat(...buracos), cantos: ler(corte[k] ?? '') };
  }
}
