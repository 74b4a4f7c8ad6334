import type { MultiLineString } from 'geojson';
import { type Feicao, type FiltroDeArcos, type Lado, malhaInterior } from '../data/camadas';
import { areaDoPaisEm, concelhoEm } from './areas';

/** An outline in three parts, so that each stretch is as wide as the border that it covers. */
export interface Contorno {
  exterior: MultiLineString | Feicao | null;
  distrito: MultiLineString | null;
  concelho: MultiLineString | null;
}

/** The outline of the municipality under a point, or abroad of the country. Null at sea. */
export function contornoEm(lon: number, lat: number): Contorno | null {
  const concelho = concelhoEm(lon, lat);
  if (!concelho) {
    const pais = areaDoPaisEm(lon, lat);
    return pais && { exterior: pais.feicao, distrito: null, concelho: null };
  }

  const { n, d } = concelho.props;
  const eEste = ({ properties }: Lado) => properties?.n === n && properties?.d === d;
  const mesmoDistrito = (a: Lado, b: Lado) => a.properties?.d === b.properties?.d;
  const parte = (nome: keyof Contorno, arco: FiltroDeArcos['arco']) =>
    malhaInterior('portugal', 'concelhos', {
      nome: `neon:${n}|${d}:${nome}`,
      arco: (a, b) => (eEste(a) || eEste(b)) && arco(a, b),
    });

  return {
    exterior: parte('exterior', (a, b) => a === b),
    distrito: parte('distrito', (a, b) => !mesmoDistrito(a, b)),
    concelho: parte('concelho', (a, b) => a !== b && mesmoDistrito(a, b)),
  };
}
