import { DISTRITO, type LinhaDeNome, PAIS, tabelaDeNomes } from '../data/nomes';
import { naEsfera } from '../geometry/naEsfera';
import { DISTRITOS } from '../zones/zona';

// By kind of name. Style 0 is bold capitals, style 1 semibold mixed case.
export const ESTILO_DO_TIPO = [0, 0, 1, 1] as const;
export const ALFA_LETRA = [0.8, 0.94, 0.78, 0.88] as const;
const ESPACO_DO_TIPO = [1.3, 0.6, 0, 0] as const;

/** The type size of each style, in points. */
export const LETRA_DO_ESTILO = [9, 9.5] as const;

export type Estilo = 0 | 1;

export const espacoDoTipo = (tipo: number): number => ESPACO_DO_TIPO[tipo]!;

/** The names of the map as flat arrays, one entry per name. */
export interface NomesDoMapa {
  readonly n: number;
  readonly tipo: Uint8Array;
  /** The point on the unit sphere. */
  readonly px: Float32Array;
  readonly py: Float32Array;
  readonly pz: Float32Array;
  /** The sine of `ang`: the area's radius as it appears, in globe radii. */
  readonly seno: Float32Array;
  /** The angular radius of the area named. */
  readonly ang: Float32Array;
  /** Each name's `Alcance`: four numbers apiece. */
  readonly alcance: Float32Array;
  /** Each name's slice of `letra`, whose entries index its style's list in `letras`. */
  readonly inicio: Int32Array;
  readonly tam: Int32Array;
  readonly letra: Uint16Array;
  /** The order in which names get their chance of a place. */
  readonly ordem: Int32Array;
  readonly letras: readonly [string[], string[]];
  readonly maiorNome: number;
  readonly texto: readonly string[];
  /** 1 for a country where someone works. */
  readonly comGente: Uint8Array;
}

function textoMostrado([tipo, texto]: LinhaDeNome): string {
  if (tipo === PAIS) return texto.toUpperCase();
  return tipo === DISTRITO ? (DISTRITOS[texto] ?? '').toUpperCase() : texto;
}

function ordenar({ ordem, comGente, tipo, ang }: NomesDoMapa): void {
  ordem.sort((a, b) => comGente[b]! - comGente[a]! || tipo[a]! - tipo[b]! || ang[b]! - ang[a]! || a - b);
}

export function nomesDoMapa(tabela = tabelaDeNomes().nomes): NomesDoMapa {
  const linhas = tabela.filter(textoMostrado);
  const pontos = linhas.map(([, , lon, lat]) => naEsfera(lon, lat));
  const letras: NomesDoMapa['letras'] = [[], []];
  const letra: number[] = [];
  const inicio = new Int32Array(linhas.length);
  const tam = new Int32Array(linhas.length);
  const alcance = new Float32Array(4 * linhas.length);
  linhas.forEach((linha, i) => {
    const doEstilo = letras[ESTILO_DO_TIPO[linha[0]]];
    inicio[i] = letra.length;
    for (const caractere of textoMostrado(linha)) {
      if (!doEstilo.includes(caractere)) doEstilo.push(caractere);
      letra.push(doEstilo.indexOf(caractere));
    }
    tam[i] = letra.length - inicio[i]!;
    alcance.set(linha[5] ?? Array(4).fill(linha[4]), 4 * i);
  });

  const nomes: NomesDoMapa = {
    n: linhas.length,
    tipo: Uint8Array.from(linhas, ([tipo]) => tipo),
    px: Float32Array.from(pontos, ([x]) => x),
    py: Float32Array.from(pontos, ([, y]) => y),
    pz: Float32Array.from(pontos, ([, , z]) => z),
    seno: Float32Array.from(linhas, (linha) => Math.sin(Math.min(linha[4], 1.5))),
    ang: Float32Array.from(linhas, (linha) => linha[4]),
    alcance,
    inicio,
    tam,
    letra: new Uint16Array(letra),
    ordem: Int32Array.from(linhas, (_, i) => i),
    letras,
    maiorNome: Math.max(0, ...tam),
    texto: linhas.map(([, texto]) => texto),
    comGente: new Uint8Array(linhas.length),
  };
  ordenar(nomes);
  return nomes;
}

export function marcarComGente(nomes: NomesDoMapa, paises: ReadonlySet<string>): void {
  let mudou = false;
  nomes.texto.forEach((texto, i) => {
    const comGente = Number(nomes.tipo[i] === PAIS && paises.has(texto));
    mudou ||= comGente !== nomes.comGente[i];
    nomes.comGente[i] = comGente;
  });
  if (mudou) ordenar(nomes);
}
