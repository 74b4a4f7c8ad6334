import type { LonLat } from '@/globe/globo';
import { ZOOM_CONCELHO } from '@/globe/zones/zona';
import { zonaEm } from '@/globe/zones/zonaEm';
import type { EstreiaRecente } from '../records';

const MAX_VISTAS = 200;

/** One banner: `n` new therapists in the zone `nome`. */
export type Faixa = LonLat & { nome: string; n: number };

export interface FilaDeEstreias {
  porMostrar: readonly EstreiaRecente[];
  /** The therapists already announced on this device, oldest first. */
  vistas: readonly string[];
}

export function criarFila(
  linhas: readonly EstreiaRecente[],
  guardado: unknown,
  userId?: string,
): FilaDeEstreias {
  const vistas = Array.isArray(guardado) ? guardado.filter((id) => typeof id === 'string') : [];
  const porMostrar = linhas.filter(
    ({ massagista_id: id, lat, lng }) =>
      id !== userId && !vistas.includes(id) && Number.isFinite(lat) && Number.isFinite(lng),
  );
  return { porMostrar, vistas };
}

const zonaDe = ({ lng, lat }: EstreiaRecente) => zonaEm(lng, lat, ZOOM_CONCELHO, null);
const grupoDe = (estreia: EstreiaRecente) => zonaDe(estreia)?.chave ?? `terra:${estreia.lat},${estreia.lng}`;

/** The banner for everyone who arrived where the first in line did, and the line without them. */
export function proximaFaixa({
  porMostrar,
  vistas,
}: FilaDeEstreias): { faixa: Faixa; fila: FilaDeEstreias } | null {
  const [primeira] = porMostrar;
  if (!primeira) return null;
  const grupo = grupoDe(primeira);
  const ids = new Set(
    porMostrar.filter((outra) => grupoDe(outra) === grupo).map((outra) => outra.massagista_id),
  );

  return {
    faixa: {
      nome: zonaDe(primeira)?.nome ?? primeira.terra ?? '',
      n: ids.size,
      lon: primeira.lng,
      lat: primeira.lat,
    },
    fila: {
      porMostrar: porMostrar.filter(({ massagista_id }) => !ids.has(massagista_id)),
      vistas: [...new Set([...vistas, ...ids])].slice(-MAX_VISTAS),
    },
  };
}
