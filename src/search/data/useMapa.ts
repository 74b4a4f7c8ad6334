import { useMemo } from 'react';
import type { Again } from '@/core/failures';
import { aosPoucos } from '@/globe/aosPoucos';
import { R_LINHA } from '@/globe/globo';
import { situar } from '@/globe/zones/situar';
import { agruparTerras, type Terras } from '@/globe/zones/terras';
import { useAsync } from '@/ui/data/useAsync';
import { lerGlobo } from '../api';
import { type Filtros, filtrarPontos, type Gente } from './filtrar';
import { montarDados } from './montarDados';

/** Who is on the globe, and their places under the filters in force. */
export interface Mapa extends Gente {
  filtros: Filtros;
  terras: Terras;
  pontosFiltrados: number;
}

async function carregar(again: Again) {
  const leituras = await lerGlobo(again);
  const { pontos, agenda } = leituras;
  await new Promise<void>((fim) => aosPoucos(situar(pontos), fim));
  return { gente: { pontos, dados: montarDados(leituras, new Date()) }, semAgenda: !agenda };
}

/** `mapa` is null until the places have been read. */
export function useMapa({ servico, cert, disp: dispEscolhida }: Filtros) {
  const { data, error } = useAsync(carregar);
  const gente = data?.gente ?? null;
  const disp = data?.semAgenda ? null : dispEscolhida;

  // A new map lays the markers out anew, so its identity matters.
  const mapa = useMemo((): Mapa | null => {
    if (!gente) return null;
    const filtros = { servico, cert, disp };
    const filtrados = filtrarPontos(gente, filtros);
    return {
      ...gente,
      filtros,
      terras: agruparTerras(filtrados, R_LINHA),
      pontosFiltrados: filtrados.length,
    };
  }, [gente, servico, cert, disp]);

  return { gente, mapa, falhou: error };
}
