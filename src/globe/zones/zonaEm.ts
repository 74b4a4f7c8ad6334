import type { Ambito } from '@/client/search/geo';
import type { LonLat } from '../globo';
import {
  type Area,
  areaDoPaisEm,
  camadaDe,
  centroDe,
  concelhoEm,
  raioDa,
  raioDaTerraPrincipal,
} from './areas';
import { feicaoDoPais } from './paises';
import { concelhoDoLugar, paisDoLugar } from './situar';
import { type Terras, terrasOnde } from './terras';
import {
  type ChaveDeZona,
  celula,
  DISTRITOS,
  type TipoDeZona,
  tipoDoDistrito,
  ZOOM_CONCELHO,
  type Zona,
} from './zona';

const RAIO_DE_TERRA = 0.0004;
const RAIO_MAX_DE_PAIS = 0.3;
/** Islands are distant when they make a zone this many times as wide as its main land. */
const ILHAS_DISTANTES = 2;

export function chaveDoConcelho({ props }: Area): ChaveDeZona {
  return `concelho:${props.n ?? ''}|${props.d ?? ''}`;
}

export function distritoDoConcelho({ props }: Area): string | null {
  return DISTRITOS[props.d ?? ''] ?? null;
}

/** The Selvagens would have Funchal framed as open sea. The Azores have no main land, and show whole. */
function raioSemIlhasDistantes(area: Area): number {
  const todo = raioDa(area);
  const principal = area.props.d === 'RAA' ? todo : raioDaTerraPrincipal(area);
  return todo > ILHAS_DISTANTES * principal ? principal : todo;
}

function extensaoDe(area: Area, terras: Terras | null, eDela: (concelho: Area | null) => boolean) {
  return {
    ...centroDe(area),
    raio: raioSemIlhasDistantes(area),
    terras: terrasOnde(terras, (lon, lat) => eDela(concelhoDoLugar(lon, lat))),
  };
}

export function zonaDoConcelho(area: Area, terras: Terras | null): Zona {
  return {
    tipo: 'concelho',
    chave: chaveDoConcelho(area),
    nome: area.props.n ?? '',
    pai: distritoDoConcelho(area),
    ...extensaoDe(area, terras, (concelho) => concelho === area),
  };
}

export function zonaDaAreaDoDistrito(area: Area, terras: Terras | null): Zona {
  const codigo = area.props.d ?? '';
  return {
    tipo: tipoDoDistrito(codigo),
    chave: `distrito:${codigo}`,
    nome: DISTRITOS[codigo] ?? codigo,
    pai: 'Portugal',
    ...extensaoDe(area, terras, (concelho) => concelho?.props.d === codigo),
  };
}

function zonaDoDistrito(codigo: string | undefined, terras: Terras | null): Zona | null {
  const area = codigo && camadaDe('distritos').find(({ props }) => props.d === codigo);
  return area ? zonaDaAreaDoDistrito(area, terras) : null;
}

export function zonaDoPais(area: Area, terras: Terras | null): Zona {
  return {
    tipo: 'pais',
    chave: `pais:${area.props.a ?? ''}`,
    nome: area.props.n ?? '',
    pai: null,
    ...centroDe(area),
    raio: Math.min(RAIO_MAX_DE_PAIS, raioDa(area)),
    terras: terrasOnde(terras, (lon, lat) => paisDoLugar(lon, lat) === area),
  };
}

/** The zone of an open country, by its alpha-2 code. */
export function zonaDoPaisIso(codigo: string, terras: Terras | null): Zona | null {
  const area = feicaoDoPais(codigo);
  return area && zonaDoPais(area, terras);
}

export function zonaDaTerra(terras: Terras, i: number): Zona {
  const lon = terras.lon[i]!;
  const lat = terras.lat[i]!;
  const concelho = concelhoDoLugar(lon, lat);
  return {
    tipo: 'terra',
    chave: `terra:${celula(lon, lat)}`,
    nome: terras.nome[i] || concelho?.props.n || '',
    pai: concelho && [concelho.props.n, distritoDoConcelho(concelho)].filter(Boolean).join(', '),
    lon,
    lat,
    raio: RAIO_DE_TERRA,
    terras: [i],
  };
}

function chaveDoLugar(tipo: TipoDeZona, lon: number, lat: number): ChaveDeZona | null {
  if (tipo === 'terra') return `terra:${celula(lon, lat)}`;
  if (tipo === 'pais') return `pais:${paisDoLugar(lon, lat)?.props.a ?? ''}`;
  const concelho = concelhoDoLugar(lon, lat);
  return concelho && (tipo === 'concelho' ? chaveDoConcelho(concelho) : `distrito:${concelho.props.d ?? ''}`);
}

/** A zone built with one `Terras` record, with the places that another has inside it. */
export function zonaNoutrasTerras(zona: Zona, terras: Terras): Zona {
  return {
    ...zona,
    terras: terrasOnde(terras, (lon, lat) => chaveDoLugar(zona.tipo, lon, lat) === zona.chave),
  };
}

/** The municipality or district (by zoom) under a point in Portugal, else its country. Null at sea. */
export function zonaEm(lon: number, lat: number, zoom: number, terras: Terras | null): Zona | null {
  const concelho = concelhoEm(lon, lat);
  if (concelho && zoom >= ZOOM_CONCELHO) return zonaDoConcelho(concelho, terras);
  const pais = concelho ? null : areaDoPaisEm(lon, lat);
  return pais ? zonaDoPais(pais, terras) : zonaDoDistrito(concelho?.props.d, terras);
}

/** The zone that a place belongs to: unlike a point of the map, it is never at sea. */
export function zonaDoLugar(
  { lon, lat }: LonLat,
  terras: Terras | null,
  ambito: Ambito = 'concelho',
): Zona | null {
  const concelho = ambito === 'pais' ? null : concelhoDoLugar(lon, lat);
  if (concelho && ambito === 'concelho') return zonaDoConcelho(concelho, terras);
  const pais = concelho ? null : paisDoLugar(lon, lat);
  return pais ? zonaDoPais(pais, terras) : zonaDoDistrito(concelho?.props.d, terras);
}

/** The narrowest zone around a cluster's first place that holds all its members, else the widest. */
export function zonaDoCirculo(terras: Terras, membros: readonly number[], zoom: number): Zona | null {
  const [primeiro] = membros;
  if (primeiro === undefined) return null;
  const lon = terras.lon[primeiro]!;
  const lat = terras.lat[primeiro]!;
  const concelho = concelhoDoLugar(lon, lat);
  const candidatas = [
    concelho && zoom >= ZOOM_CONCELHO ? zonaDoConcelho(concelho, terras) : null,
    zonaDoDistrito(concelho?.props.d, terras),
    zonaDoLugar({ lon, lat }, terras, 'pais'),
  ].filter((zona) => zona !== null);
  const comTodos = candidatas.find((zona) => {
    const dela = new Set(zona.terras);
    return membros.every((i) => dela.has(i));
  });
  return comTodos ?? candidatas.at(-1) ?? null;
}

/** The key of the municipality that a zone is, or that a place lies in. */
export function concelhoDaZona(zona: Zona): ChaveDeZona | null {
  if (zona.tipo === 'concelho') return zona.chave;
  const concelho = zona.tipo === 'terra' ? concelhoDoLugar(zona.lon, zona.lat) : null;
  return concelho && chaveDoConcelho(concelho);
}
