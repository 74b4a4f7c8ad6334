import type { GeoConcelhoReply, MassagistaPorDistancia } from '@/client/search/geo';
import { normalizeZone } from '@/rules/places/textoDaZona';
import type { MassagistaPublico } from '@/rules/records/massagista';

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

/** Unavailable therapists last; before that the order of `ranking`, and then the order given. */
export function ordenar<Linha extends Pick<MassagistaPublico, 'id' | 'indisponivel_de_momento'>>(
  linhas: readonly Linha[],
  ranking: readonly { id: string }[],
): Linha[] {
  const lugares = new Map(ranking.map(({ id }, lugar) => [id, lugar]));
  const lugar = ({ id }: Linha) => lugares.get(id) ?? SEM_LUGAR;
  const indisponivel = (linha: Linha) => Number(linha.indisponivel_de_momento === true);
  return [...linhas].sort((a, b) => indisponivel(a) - indisponivel(b) || lugar(a) - lugar(b));
}

/** How far the nearest therapist is (null when unknown), unless somebody is near. */
export function todosLonge(ranking: readonly Pick<MassagistaPorDistancia, 'distancia_km'>[]) {
  const conhecidas = ranking.flatMap(({ distancia_km }) => distancia_km ?? []);
  const km = conhecidas.length > 0 ? Math.min(...conhecidas) : null;
  return km === null || km > PERTO_ATE_KM ? { km } : null;
}

/** A substring pattern in which the zone stands for itself. The backend reads `*` as `%`, with no escape. */
export function padraoDaZona(zona: string): string {
  return `%${normalizeZone(zona.replaceAll('*', '')).replace(/[\\%_]/g, '\\$&')}%`;
}

/** The list of a membership filter, each value quoted so that none can end it or add to it. */
export function listaDeValores(valores: readonly string[]): string {
  return `(${valores.map((valor) => `"${valor.replace(/["\\]/g, '\\$&')}"`).join(',')})`;
}
