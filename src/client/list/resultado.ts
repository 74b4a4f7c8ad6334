import type { GeoConcelhoReply, MassagistaPorDistancia } from '@/client/search/geo';
import { normalizeZone } from '@/rules/places/textoDaZona';
import type { MassagistaPublico } from '@/rules/records/massagista';
import type { OrdemDaProcura } from './filtros';

const PERTO_ATE_KM = 25;
const SEM_LUGAR = 1_000_000_000;

export type DistanciaNaProcura = { km: number | null; terra: string | null };

export type InfoNinguemPerto = { km: number | null; concelho: GeoConcelhoReply | null; jaTem: boolean };

export type ResultadoDaProcura = {
  massagistas: MassagistaPublico[];
  covers: Record<string, string>;
  kms: Record<string, DistanciaNaProcura>;
  porDistancia: boolean;
  ninguemPerto: InfoNinguemPerto | null;
};

/**
 * Unavailable therapists last; before that by `ranking`, or without one by price or rating. The backend
 * cannot do it, as the rows may come from several requests.
 */
export function ordenar(
  linhas: readonly MassagistaPublico[],
  ordem: OrdemDaProcura,
  ranking: readonly { id: string }[] | null,
): MassagistaPublico[] {
  const lugares = new Map(ranking?.map(({ id }, lugar) => [id, lugar]));

  function lugar({ id, price_eur, avg_rating }: MassagistaPublico): number {
    if (ranking) return lugares.get(id) ?? SEM_LUGAR;
    if (ordem === 'preco_asc') return price_eur ?? SEM_LUGAR;
    return -((ordem === 'preco_desc' ? price_eur : avg_rating) ?? 0);
  }

  const indisponivel = (linha: MassagistaPublico) => Number(linha.indisponivel_de_momento === true);
  return [...linhas].sort((a, b) => indisponivel(a) - indisponivel(b) || lugar(a) - lugar(b));
}

/** How far the nearest therapist is (null when unknown), unless somebody is near. */
export function todosLonge(ranking: readonly Pick<MassagistaPorDistancia, 'distancia_km'>[]) {
  const conhecidas = ranking.flatMap(({ distancia_km }) => distancia_km ?? []);
  const km = conhecidas.length > 0 ? Math.min(...conhecidas) : null;
  return km === null || km > PERTO_ATE_KM ? { km } : null;
}

export function quemEstaPerto(ranking: readonly MassagistaPorDistancia[]): string[] {
  return ranking.flatMap(({ id, distancia_km: km }) => (km !== null && km <= PERTO_ATE_KM ? id : []));
}

/** A substring pattern in which the zone stands for itself. The backend reads `*` as `%`, with no escape. */
export function padraoDaZona(zona: string): string {
  return `%${normalizeZone(zona.replaceAll('*', '')).replace(/[\\%_]/g, '\\$&')}%`;
}
