import { lerCapas, lerConcelho, lerPontoDaZona } from '@/client/search/api';
import type { Coordenada, GeoConcelhoReply, MassagistaPorDistancia } from '@/client/search/geo';
import { eId } from '@/core/backend/eId';
import { type Outcome, outcomeOf } from '@/core/backend/outcome';
import { readAll, readByIds } from '@/core/backend/readAll';
import { supabase } from '@/core/backend/supabase';
import { DEMO } from '@/core/settings';
import type { MassagistaPublico } from '@/rules/records/massagista';
import { type FiltrosDaLista, temFiltros } from './filtros';
import {
  type InfoNinguemPerto,
  ordenar,
  padraoDaZona,
  quemEstaPerto,
  type ResultadoDaProcura,
  todosLonge,
} from './resultado';
import { amostraDaProcura } from './samples';

const LIMITE_DE_DISTANCIAS = 200;

/** Null when the call fails: that says nothing about who is near. */
async function lerRanking({ lat, lng }: Coordenada): Promise<MassagistaPorDistancia[] | null> {
  const { data } = await supabase.rpc('massagistas_por_distancia', {
    p_lat: lat,
    p_lng: lng,
    p_limite: LIMITE_DE_DISTANCIAS,
  });
  return data;
}

async function lerMassagistas(filtros: FiltrosDaLista, porDistancia: boolean): Promise<MassagistaPublico[]> {
  const { zona, ids, servico, cert, genero, precoMin, precoMax } = filtros;

  function filtrados() {
    let query = supabase.from('massagistas_publicos').select('*');
    if (servico) query = query.contains('services', [servico]);
    if (cert) query = query.contains('verified_certs', [cert]);
    if (genero) query = query.eq('gender', genero);
    if (precoMin) query = query.gte('price_eur', Number(precoMin));
    if (precoMax) query = query.lte('price_eur', Number(precoMax));
    return query;
  }

  // With ids the zone is only their label: "Portugal" is in nobody's zone text.
  const comIds = (lista: string[]) => readByIds(lista, (lote) => filtrados().in('id', lote), 'id');
  if (ids) return comIds(ids.filter(eId));
  if (!zona || porDistancia) return readAll(filtrados(), 'id');

  const comONome = await readAll(filtrados().ilike('zone_norm', padraoDaZona(zona)), 'id');
  if (comONome.length > 0) return comONome;
  // No therapist writes "Lisbon" or "v n gaia", yet some are there.
  const ponto = await lerPontoDaZona(zona);
  // Nobody is "near" a whole country. It leaves no one out here, as it leaves no one out by distance.
  if (ponto?.ambito === 'pais') return readAll(filtrados(), 'id');
  return comIds(ponto ? quemEstaPerto((await lerRanking(ponto)) ?? []) : []);
}

const lerAlerta = (chave: string) =>
  supabase.from('alertas_zona').select('chave').eq('chave', chave).maybeSingle();

async function lerNinguemPerto(ponto: Coordenada, km: number | null): Promise<InfoNinguemPerto> {
  const concelho = await lerConcelho(ponto);
  const alerta = concelho && (await lerAlerta(concelho.chave));
  return { km, concelho, jaTem: !!alerta?.data };
}

export async function procurar(
  filtros: FiltrosDaLista,
  referencia: Coordenada | null,
  again = false,
): Promise<ResultadoDaProcura> {
  if (DEMO) return amostraDaProcura(filtros.zona);

  const querDistancia = filtros.ordem === 'distancia';
  const ponto = querDistancia && (referencia ?? (filtros.zona ? await lerPontoDaZona(filtros.zona) : null));
  const ranking = ponto ? await lerRanking(ponto) : null;
  const massagistas = ordenar(await lerMassagistas(filtros, !!ranking), filtros.ordem, ranking);

  const longe = ranking && !temFiltros(filtros) && todosLonge(ranking);
  const [covers, ninguemPerto] = await Promise.all([
    lerCapas(
      massagistas.map((m) => m.id),
      again,
    ),
    ponto && longe ? lerNinguemPerto(ponto, longe.km) : null,
  ]);
  const kms = Object.fromEntries(
    (ranking ?? []).map((linha) => [linha.id, { km: linha.distancia_km, terra: linha.terra_mais_perto }]),
  );
  return { massagistas, covers, kms, porDistancia: !!ranking, ninguemPerto };
}

/** Also done when the client was on the list already. */
export async function criarAlerta({ chave, nome, lat, lon }: GeoConcelhoReply): Promise<Outcome> {
  if (DEMO) return 'done';
  return outcomeOf(supabase.from('alertas_zona').insert({ chave, nome, lat, lon }), () => lerAlerta(chave));
}
