import { camadaDe, paisDe } from './areas';
import { feicaoDoPais } from './paises';
import { paisDoLugar } from './situar';
import type { Terras } from './terras';
import { DISTRITOS, type TipoDeZona, tipoDoDistrito, type Zona } from './zona';
import { distritoDoConcelho, zonaDaAreaDoDistrito, zonaDaTerra, zonaDoConcelho, zonaDoPais } from './zonaEm';

export interface EntradaDoIndice {
  nome: string;
  norm: string;
  tipo: TipoDeZona;
  pai: string | null;
  /** Only places have a count. */
  pessoas: number | null;
  abrir: () => Zona | null;
}

type Normalizar = (texto: string) => string;

const DISTRITO_DE = 'Distrito de ';
const MIN_LETRAS = 2;
const ORDEM: Record<TipoDeZona, number> = { terra: 0, concelho: 1, distrito: 2, regiao: 2, pais: 3 };

/**
 * Everything that can be searched by name: places, municipalities, districts and countries. `nomes` are what
 * the client's language calls the open countries, by their alpha-2 codes.
 */
export function indiceDeProcura(
  terras: Terras | null,
  normalizar: Normalizar,
  nomes: Readonly<Record<string, string>> = {},
): EntradaDoIndice[] {
  const indice: EntradaDoIndice[] = [];
  const juntar = (
    nome: string,
    tipo: TipoDeZona,
    pai: string | null,
    abrir: () => Zona | null,
    pessoas: number | null = null,
  ) => indice.push({ nome, norm: normalizar(nome), tipo, pai, pessoas, abrir });

  terras?.nome.forEach((nome, i) => {
    if (nome) juntar(nome, 'terra', null, () => zonaDaTerra(terras, i), terras.pessoas[i]);
  });
  for (const area of camadaDe('concelhos')) {
    const abrir = () => zonaDoConcelho(area, terras);
    juntar(area.props.n ?? '', 'concelho', distritoDoConcelho(area), abrir);
  }
  for (const area of camadaDe('distritos')) {
    const codigo = area.props.d ?? '';
    const nome = DISTRITOS[codigo] ?? codigo;
    const tipo = tipoDoDistrito(codigo);
    const abrir = () => zonaDaAreaDoDistrito(area, terras);
    juntar(nome, tipo, 'Portugal', abrir);
    if (tipo === 'distrito') juntar(DISTRITO_DE + nome, tipo, 'Portugal', abrir);
  }
  const nomeDe = new Map(Object.entries(nomes).map(([codigo, nome]) => [feicaoDoPais(codigo), nome]));
  for (const area of camadaDe('paises')) {
    const { n = '' } = area.props;
    const nome = nomeDe.get(area) ?? n;
    const abrir = () => zonaDoPais(paisDe(area) ?? area, terras);
    // Found by either name, and shown under the client's.
    for (const norm of new Set([nome, n].map(normalizar))) {
      if (norm) indice.push({ nome, norm, tipo: 'pais', pai: null, pessoas: null, abrir });
    }
  }
  return indice;
}

/** The same for a district and its alias, and for places of one name. */
function identidadeDe({ tipo, pai, nome }: EntradaDoIndice): string {
  const semPrefixo = nome.startsWith(DISTRITO_DE) ? nome.slice(DISTRITO_DE.length) : nome;
  return JSON.stringify([ORDEM[tipo], pai, semPrefixo]);
}

const LETRA = /[\p{L}\p{N}]/u;

/** "usa" is no part of Lousã. */
function temPalavra(norm: string, inicio: string): boolean {
  for (let i = norm.indexOf(inicio); i >= 0; i = norm.indexOf(inicio, i + 1)) {
    if (i === 0 || !LETRA.test(norm[i - 1]!)) return true;
  }
  return false;
}

/** The places of the countries that a text names. */
function lugaresNoPais(
  indice: readonly EntradaDoIndice[],
  pais: string,
  normalizar: Normalizar,
): EntradaDoIndice[] {
  const nomeados = procurarNoIndice(indice, pais, normalizar).filter(({ tipo }) => tipo === 'pais');
  const paises = new Set(nomeados.map(({ abrir }) => abrir()?.nome));
  return indice.filter(({ tipo, abrir }) => {
    const lugar = tipo === 'terra' && paises.size > 0 && abrir();
    return lugar && paises.has(paisDoLugar(lugar.lon, lugar.lat)?.props.n);
  });
}

/**
 * Exact matches, then names that start with those very words, then those that start so, then those with a word that
 * does; narrower zones and shorter names first.
 */
export function procurarNoIndice(
  indice: readonly EntradaDoIndice[],
  texto: string,
  normalizar: Normalizar,
  max = 6,
): EntradaDoIndice[] {
  const procura = normalizar(texto);
  if (procura.length < MIN_LETRAS) return [];
  const grau = ({ norm }: EntradaDoIndice) => {
    if (norm === procura) return 0;
    if (!norm.startsWith(procura)) return 3;
    return LETRA.test(norm[procura.length]!) ? 2 : 1;
  };
  const achadas = indice
    .filter(({ norm }) => temPalavra(norm, procura))
    .sort((a, b) => grau(a) - grau(b) || ORDEM[a.tipo] - ORDEM[b.tipo] || a.nome.length - b.nome.length);

  const virgula = texto.lastIndexOf(',');
  if (achadas.length === 0 && virgula >= 0) {
    const noPais = lugaresNoPais(indice, texto.slice(virgula + 1), normalizar);
    return procurarNoIndice(noPais, texto.slice(0, virgula), normalizar, max);
  }

  const unicas = new Map<string, EntradaDoIndice>();
  for (const entrada of achadas) {
    if (unicas.size >= max) break;
    const identidade = identidadeDe(entrada);
    if (!unicas.has(identidade)) unicas.set(identidade, entrada);
  }
  return [...unicas.values()];
}
