import type { Position } from 'geojson';
import { RAD } from '@/rules/places/esfera';
import { acrescentar } from '../acrescentar';
import { type Forma, poligonosDe } from '../geometry/porAnel';

/** A stretch of a great circle, from its western end to its eastern one, in degrees. */
interface Aresta {
  oeste: number;
  latOeste: number;
  leste: number;
  latLeste: number;
}

/** A shape's edges, filed under each narrow band of longitude that they pass through. */
export interface Faixas {
  porGrau: number;
  arestas: Map<number, Aresta[]>;
}

const FAIXAS_POR_FORMA = 32;

function juntar({ porGrau, arestas }: Faixas, aresta: Aresta): void {
  for (let faixa = Math.floor(aresta.oeste * porGrau); faixa <= aresta.leste * porGrau; faixa++) {
    acrescentar(arestas, faixa, aresta);
  }
}

function juntarAresta(faixas: Faixas, a: Position, b: Position): void {
  if (a[0]! > b[0]!) {
    juntarAresta(faixas, b, a);
  } else if (b[0]! - a[0]! <= 180) {
    juntar(faixas, { oeste: a[0]!, latOeste: a[1]!, leste: b[0]!, latLeste: b[1]! });
  } else {
    // It crosses the antimeridian, so it is filed on both sides.
    for (const volta of [0, -360]) {
      juntar(faixas, { oeste: b[0]! + volta, latOeste: b[1]!, leste: a[0]! + 360 + volta, latLeste: a[1]! });
    }
  }
}

/** `largura` is how many degrees of longitude the shape spans. */
export function faixasDe(forma: Forma, largura: number): Faixas {
  const faixas = { porGrau: FAIXAS_POR_FORMA / (largura || 1), arestas: new Map() };
  for (const anel of poligonosDe(forma).flat()) {
    for (let i = 1; i < anel.length; i++) juntarAresta(faixas, anel[i - 1]!, anel[i]!);
  }
  return faixas;
}

function passaANorte({ oeste, latOeste, leste, latLeste }: Aresta, lon: number, lat: number): boolean {
  const { sin, tan } = Math;
  const naAresta =
    tan(latOeste * RAD) * sin((leste - lon) * RAD) + tan(latLeste * RAD) * sin((lon - oeste) * RAD);
  return naAresta > tan(lat * RAD) * sin((leste - oeste) * RAD);
}

/**
 * What d3's `geoContains` answers, from a few edges instead of all. The North Pole is on no land, so a
 * point is inside when the way there crosses an odd number of them.
 */
export function contem({ porGrau, arestas }: Faixas, lon: number, lat: number): boolean {
  let dentro = false;
  for (const aresta of arestas.get(Math.floor(lon * porGrau)) ?? []) {
    if (aresta.oeste < lon && lon <= aresta.leste && passaANorte(aresta, lon, lat)) dentro = !dentro;
  }
  return dentro;
}
