// Cutting the map into triangles takes a phone longer than all the rest of building it, so it is done
// when the map is prepared. The app gets the result as text, which weighs half of what numbers would.
import earcut from 'earcut';
import { desenrolar, type Forma, poligonosDe } from './porAnel';

/** Points as a flat list of longitudes and latitudes, and the three points of each triangle. */
export interface Triangulos {
  graus: number[];
  cantos: number[];
}

/** Per polygon of a shape: the corners of its flat triangles, and the edges to halve afterwards, in order. */
export type Corte = readonly (readonly [cantos: string, arestas?: string])[];

/** The longest straight edge, in degrees, that still stays above the sea it cuts across. */
export const PASSO_GRAUS = 4;

/** Steps of 0, -1, 1, -2… are the characters from here on, so that the usual ones are plain ASCII. */
const PRIMEIRO_CARACTERE = 35;

/** Each character is the step from one number to the next. */
function escrever(numeros: readonly number[]): string {
  return numeros
    .map((numero, i) => {
      const passo = numero - (numeros[i - 1] ?? 0);
      const codigo = PRIMEIRO_CARACTERE + (passo < 0 ? -2 * passo - 1 : 2 * passo);
      if (codigo > 0xffff) throw new Error('polígono com pontos a mais');
      return String.fromCharCode(codigo);
    })
    .join('');
}

function ler(texto: string): number[] {
  const numeros: number[] = [];
  for (let i = 0, numero = 0, n = texto.length; i < n; i++) {
    const codigo = texto.charCodeAt(i) - PRIMEIRO_CARACTERE;
    numero += codigo & 1 ? -(codigo + 1) >> 1 : codigo >> 1;
    numeros[i] = numero;
  }
  return numeros;
}

/** An edge goes by the corner that it starts from. This is the corner that it ends at. */
const fimDa = (aresta: number) => (aresta % 3 === 2 ? aresta - 2 : aresta + 1);

/** Cuts a triangle through the middle of an edge. One half stays; the other goes last. */
function partir({ graus, cantos }: Triangulos, aresta: number): void {
  const fim = fimDa(aresta);
  const a = 2 * cantos[aresta]!;
  const b = 2 * cantos[fim]!;
  const meio = graus.length / 2;
  graus.push((graus[a]! + graus[b]!) / 2, (graus[a + 1]! + graus[b + 1]!) / 2);
  const canto = aresta % 3;
  const t = aresta - canto;
  const metade = cantos.length;
  cantos.push(cantos[t]!, cantos[t + 1]!, cantos[t + 2]!);
  cantos[metade + canto] = meio;
  cantos[fim] = meio;
}

/** Halves longest edges until each triangle follows the curvature, and tells which. */
function subdividir(triangulos: Triangulos): number[] {
  const { graus, cantos } = triangulos;
  const comprimento = (aresta: number) => {
    const [a, b] = [2 * cantos[aresta]!, 2 * cantos[fimDa(aresta)]!];
    return Math.max(Math.abs(graus[a]! - graus[b]!), Math.abs(graus[a + 1]! - graus[b + 1]!));
  };
  const partidas: number[] = [];
  for (let t = 0; t < cantos.length; ) {
    const maior = [t, t + 1, t + 2].reduce((a, b) => (comprimento(b) > comprimento(a) ? b : a));
    if (comprimento(maior) > PASSO_GRAUS) {
      partir(triangulos, maior);
      partidas.push(maior);
    } else {
      t += 3;
    }
  }
  return partidas;
}

export function cortar(forma: Forma): Corte {
  return poligonosDe(forma).map((aneis) => {
    if ((aneis[0]?.length ?? 0) < 3) return [''];
    const buracos = aneis.slice(1).map((_, k) => aneis.slice(0, k + 1).flat().length);
    const graus = aneis.flatMap(desenrolar);
    const cantos = earcut(graus, buracos, 2);
    const arestas = subdividir({ graus, cantos: [...cantos] });
    return arestas.length > 0 ? [escrever(cantos), escrever(arestas)] : [escrever(cantos)];
  });
}

/** The triangles of each polygon of a shape, from what `cortar` made of it. */
export function* triangulosDe(forma: Forma, corte: Corte): Iterable<Triangulos> {
  for (const [k, aneis] of poligonosDe(forma).entries()) {
    const [exterior = [], ...buracos] = aneis.map(desenrolar);
    const [cantos, arestas = ''] = corte[k]!;
    const triangulos = { graus: exterior.concat(...buracos), cantos: ler(cantos) };
    for (const aresta of ler(arestas)) partir(triangulos, aresta);
    yield triangulos;
  }
}
