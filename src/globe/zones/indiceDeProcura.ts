import { camadaDe } from './areas';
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
  abrir: () => Zona;
}

type Normalizar = (texto: string) => string;

const DISTRITO_DE = 'Distrito de ';
const MIN_LETRAS = 2;
const ORDEM: Record<TipoDeZona, number> = { terra: 0, concelho: 1, distrito: 2, regiao: 2, pais: 3 };

/** Everything that can be searched by name: places, municipalities, districts and countries. */
export function indiceDeProcura(terras: Terras | null, normalizar: Normalizar): EntradaDoIndice[] {
  const indice: EntradaDoIndice[] = [];
  const juntar = (
    nome: string,
    tipo: TipoDeZona,
    pai: string | null,
    abrir: () => Zona,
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
  for (const area of camadaDe('paises')) {
    if (area.props.n) juntar(area.props.n, 'pais', null, () => zonaDoPais(area, terras));
  }
  return indice;
}

/** The same for a district and its alias, and for places of one name. */
function identidadeDe({ tipo, pai, nome }: EntradaDoIndice): string {
  const semPrefixo = nome.startsWith(DISTRITO_DE) ? nome.slice(DISTRITO_DE.length) : nome;
  return JSON.stringify([ORDEM[tipo], pai, semPrefixo]);
}

/** Exact matches, then prefixes, then the rest; within each, narrower zones and shorter names. */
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
    return norm.startsWith(procura) ? 1 : 2;
  };
  const achadas = indice
    .filter(({ norm }) => norm.includes(procura))
    .sort((a, b) => grau(a) - grau(b) || ORDEM[a.tipo] - ORDEM[b.tipo] || a.nome.length - b.nome.length);

  const unicas = new Map<string, EntradaDoIndice>();
  for (const entrada of achadas) {
    if (unicas.size >= max) break;
    const identidade = identidadeDe(entrada);
    if (!unicas.has(identidade)) unicas.set(identidade, entrada);
  }
  return [...unicas.values()];
}
