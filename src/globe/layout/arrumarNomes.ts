import { deFrente, type PontoNoEcra, paraOEcra } from '../camera/camara';
import type { Matriz } from '../camera/matrizes';
import { DISTRITO, PAIS } from '../data/nomes';
import { GLOBO } from '../globo';
import { juntarCaixas, porCaixa, primeiraSobreposta } from './caixas';
import type { NomesDoMapa } from './nomesDoMapa';

export const MAX_NOMES = 40;

const ALTURA_DO_NOME = 14;
const FOLGA_DO_NOME = 3;
const BORDA = 2;

/** Nearer the horizon than this cosine a name would seem to float off its land. */
const DE_FRENTE_MIN = 0.15;

/** The names placed in one frame. */
export interface Arrumados {
  n: number;
  /** Per placed name: which one, its left edge and its middle line, in points. */
  readonly i: Int32Array;
  readonly x: Float32Array;
  readonly y: Float32Array;
  /** Working room: the obstacles, then the boxes of the names placed. */
  readonly caixas: Float32Array;
}

/** Where to try a name: `lado` puts it right (1) or left (-1) of its point, `folga` points clear of it. */
interface Tentativa {
  lado: number;
  folga: number;
  dy: number;
  /** The way it moves, as an index into an `Alcance`. */
  rumo: number;
}

const acima = (dy: number): Tentativa => ({ lado: 0, folga: 0, dy: -dy, rumo: 0 });
const abaixo = (dy: number): Tentativa => ({ lado: 0, folga: 0, dy, rumo: 1 });
const aosLados = (folga: number, dy = 0): Tentativa[] =>
  [1, -1].map((lado, k) => ({ lado, folga, dy, rumo: 2 + k }));
const NO_PONTO = abaixo(0);

const DE_PAIS = [NO_PONTO];
const DE_PAIS_COM_GENTE = [
  ...[NO_PONTO, acima(22), abaixo(22), acima(32), abaixo(32)],
  ...[22, 44, 66, 88].flatMap((folga) => [0, -22, 22].flatMap((dy) => aosLados(folga, dy))),
];
const DOS_OUTROS = [NO_PONTO, acima(14), abaixo(14), ...aosLados(14)];
/** From further outside the view than this, none of those brings a name into it. */
const MAIOR_DESVIO = 88;

export function criarArrumados(obstaculos: number): Arrumados {
  return {
    n: 0,
    i: new Int32Array(MAX_NOMES),
    x: new Float32Array(MAX_NOMES),
    y: new Float32Array(MAX_NOMES),
    caixas: new Float32Array(4 * (obstaculos + MAX_NOMES)),
  };
}

/** By kind of name: the zooms at which it shows, and the apparent radius, in points, that its area needs. */
const QUANDO = [
  { desde: 0, ate: 12, menor: 26, maior: Number.POSITIVE_INFINITY },
  { desde: 3.4, ate: 45, menor: 16, maior: Number.POSITIVE_INFINITY },
  { desde: 5, ate: Number.POSITIVE_INFINITY, menor: 24, maior: 420 },
  { desde: 40, ate: Number.POSITIVE_INFINITY, menor: 17, maior: Number.POSITIVE_INFINITY },
] as const;

function larguraMaxima(tipo: number, tamanho: number): number {
  return tipo === DISTRITO ? Math.max(84, 3.2 * tamanho) : Math.max(64, 2.6 * tamanho);
}

function tentativasDe(nomes: NomesDoMapa, i: number): readonly Tentativa[] {
  if (nomes.tipo[i] !== PAIS) return DOS_OUTROS;
  return nomes.comGente[i] ? DE_PAIS_COM_GENTE : DE_PAIS;
}

const noEcra: PontoNoEcra = { x: 0, y: 0, a: 0 };

/** Places names in order of priority, each on its own land and clear of the view's edges, the obstacles and the rest. */
export function arrumarNomes(
  nomes: NomesDoMapa,
  glifos: { readonly largura: Float32Array },
  zoom: number,
  modelo: Matriz,
  mvp: Matriz,
  d: number,
  largura: number,
  altura: number,
  raio: number,
  caixas: ArrayLike<number>,
  nCaixas: number,
  arrumados: Arrumados,
): void {
  arrumados.n = 0;
  let ocupadas = juntarCaixas(arrumados.caixas, 0, caixas, nCaixas);
  const { n, ordem, tipo: tipos, seno } = nomes;
  const escala = GLOBO.R * zoom;
  const horizonte = Math.max(DE_FRENTE_MIN, 1 / d);

  for (let k = 0; k < n; k++) {
    const i = ordem[k]!;
    const tipo = tipos[i]!;
    const quando = QUANDO[tipo]!;
    // The kinds come in order, and each starts to show later than the one before.
    if (zoom < quando.desde) return;
    if (zoom >= quando.ate) continue;
    const tamanho = escala * seno[i]!;
    if (tamanho < quando.menor || tamanho > quando.maior) continue;
    const texto = glifos.largura[i]!;
    if (texto > larguraMaxima(tipo, tamanho)) continue;

    const x = nomes.px[i]!;
    const y = nomes.py[i]!;
    const z = nomes.pz[i]!;
    const frente = deFrente(modelo, x, y, z);
    if (frente < horizonte) continue;
    if (!paraOEcra(mvp, x * raio, y * raio, z * raio, largura, altura, noEcra)) continue;
    if (noEcra.x < -MAIOR_DESVIO || noEcra.x > largura + MAIOR_DESVIO) continue;
    if (noEcra.y < -MAIOR_DESVIO || noEcra.y > altura + MAIOR_DESVIO) continue;

    const tentativas = tentativasDe(nomes, i);
    const caixa = texto + 2 * FOLGA_DO_NOME;
    for (let t = 0; t < tentativas.length; t++) {
      const { lado, folga, dy, rumo } = tentativas[t]!;
      const dx = lado * (texto / 2 + folga);
      if (Math.abs(dx || dy) > escala * frente * nomes.alcance[4 * i + rumo]!) continue;
      const esquerda = noEcra.x + dx - caixa / 2;
      const topo = noEcra.y + dy - ALTURA_DO_NOME / 2;
      if (esquerda < BORDA || esquerda + caixa > largura - BORDA) continue;
      if (topo < BORDA || topo + ALTURA_DO_NOME > altura - BORDA) continue;
      if (primeiraSobreposta(arrumados.caixas, ocupadas, esquerda, topo, caixa, ALTURA_DO_NOME) >= 0)
        continue;

      if (4 * ocupadas < arrumados.caixas.length) {
        porCaixa(arrumados.caixas, ocupadas++, esquerda, topo, caixa, ALTURA_DO_NOME);
      }
      arrumados.i[arrumados.n] = i;
      arrumados.x[arrumados.n] = esquerda + FOLGA_DO_NOME;
      arrumados.y[arrumados.n] = noEcra.y + dy;
      if (++arrumados.n === MAX_NOMES) return;
      break;
    }
  }
}
