import { useEffect, useMemo, useState } from 'react';
import { escolherZona } from '@/client/search/escolhas';
import type { ComandosDoGlobo } from '@/globe/engine/comandos';
import { type Estatisticas, estatisticas } from '@/globe/zones/estatisticas';
import type { DadosDoGlobo } from '@/globe/zones/massagistaNoGlobo';
import type { ChaveDeZona, Zona } from '@/globe/zones/zona';
import { zonaNoutrasTerras } from '@/globe/zones/zonaEm';
import { registarProcura } from '../api';
import type { Filtros } from '../data/filtrar';
import type { Mapa } from '../data/useMapa';
import type { MostrarAviso } from '../useAviso';
import { nomeParaProcurar } from './nomeParaProcurar';

export type ZonaAberta = { zona: Zona; est: Estatisticas; dados: DadosDoGlobo };

type Escolha = { zona: Zona; mapa: Mapa };

const mesmosFiltros = (a: Filtros, b: Filtros) =>
  a.servico === b.servico && a.cert === b.cert && a.disp === b.disp;

/** An open zone follows the people who are read again, and closes with a change of filter. */
function useZonaAberta(mapa: Mapa | null) {
  const [escolha, setEscolha] = useState<Escolha | null>(null);
  if (escolha && mapa && !mesmosFiltros(escolha.mapa.filtros, mapa.filtros)) setEscolha(null);

  const aberta = useMemo((): ZonaAberta | null => {
    if (!escolha || !mapa) return null;
    const { terras, dados } = mapa;
    const zona = mapa === escolha.mapa ? escolha.zona : zonaNoutrasTerras(escolha.zona, terras);
    return { zona, est: estatisticas(zona, terras, dados), dados };
  }, [escolha, mapa]);

  const servico = mapa?.filtros.servico ?? null;
  useEffect(() => {
    if (aberta) registarProcura(aberta.zona, servico, aberta.est.pessoas > 0);
  }, [aberta, servico]);

  return [aberta, (zona: Zona | null) => setEscolha(zona && mapa && { zona, mapa })] as const;
}

/** The other search screens look for a town by name, which a country or an archipelago is not. */
function anunciar(zona: Zona) {
  if (zona.tipo !== 'pais' && zona.tipo !== 'regiao') escolherZona(nomeParaProcurar(zona), 'globo');
}

/** The two ways a zone shows: the sheet over the globe and the card under it. */
export function useZonas(
  mapa: Mapa | null,
  globo: ComandosDoGlobo | null,
  mostrarAviso: MostrarAviso,
  onEscolha: () => void,
) {
  const [folha, setFolha] = useZonaAberta(mapa);
  const [cartao, setCartao] = useZonaAberta(mapa);
  /** The card that a touch on the globe opened. The screen does not scroll away to that one. */
  const [tocada, setTocada] = useState<ChaveDeZona | null>(null);

  function abrirFolha(zona: Zona, comAnuncio = true) {
    onEscolha();
    if (!mapa) return;
    mostrarAviso(null);
    setFolha(zona);
    if (comAnuncio) anunciar(zona);
  }

  return {
    folha,
    cartao,
    tocada,
    abrirFolha,
    fecharFolha() {
      setFolha(null);
      mostrarAviso(null);
    },
    irParaFolha(zona: Zona, comAnuncio = true) {
      abrirFolha(zona, comAnuncio);
      globo?.voarPara(zona, mapa !== null);
    },
    tocar(zona: Zona | null) {
      if (zona) onEscolha();
      mostrarAviso(null);
      setTocada(zona?.chave ?? null);
      setCartao(zona);
      if (zona && mapa) anunciar(zona);
    },
    irParaCartao(zona: Zona) {
      onEscolha();
      setTocada(null);
      setCartao(zona);
      globo?.voarPara(zona, false);
    },
    fecharCartao: () => setCartao(null),
  };
}

export type Zonas = ReturnType<typeof useZonas>;
