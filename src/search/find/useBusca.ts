import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { lerPontoDaZona } from '@/client/search/api';
import { zonaPorVer } from '@/client/search/escolhas';
import { useTranslations } from '@/core/i18n/useTranslations';
import { tentar } from '@/globe/diagnostico';
import { type EntradaDoIndice, indiceDeProcura, procurarNoIndice } from '@/globe/zones/indiceDeProcura';
import type { Terras } from '@/globe/zones/terras';
import { ZOOM_CONCELHO } from '@/globe/zones/zona';
import { zonaEm } from '@/globe/zones/zonaEm';
import { normalizeZone } from '@/rules/places/textoDaZona';
import { depoisDe } from '@/ui/activity/depoisDe';
import type { BarraDoGloboProps } from '../overlays/BarraDoGlobo';
import type { MostrarAviso } from '../useAviso';
import type { Zonas } from '../zone/useZonas';

/** Pressing a suggestion blurs the field first; the list stays until the press or the focus has landed. */
const FECHAR_SUGESTOES_MS = 150;

interface Contexto {
  terras: Terras | null;
  haGlobo: boolean;
  zonas: Zonas;
  mostrarAviso: MostrarAviso;
}

/** Finds a zone by name: one typed in the bar, or one chosen on another search screen. */
export function useBusca({ terras, haGlobo, zonas, mostrarAviso }: Contexto): BarraDoGloboProps {
  const t = useTranslations('globoProcura');
  const [texto, setTexto] = useState('');
  const [aSugerir, setASugerir] = useState(false);
  const [querIndice, setQuerIndice] = useState(false);
  const [pendente, setPendente] = useState<{ nome: string } | null>(null);
  const cancelarFecho = useRef<() => void>(null);
  const indice = useMemo(
    () => (querIndice ? indiceDeProcura(terras, normalizeZone) : null),
    [querIndice, terras],
  );

  function melhorEntrada(nome: string) {
    return procurarNoIndice(indice ?? indiceDeProcura(terras, normalizeZone), nome, normalizeZone, 1)[0];
  }

  function largarABarra() {
    Keyboard.dismiss();
    setASugerir(false);
  }

  function escolher(entrada: EntradaDoIndice, comAnuncio: boolean) {
    largarABarra();
    setTexto(entrada.nome);
    const zona = tentar('zona por abrir', entrada.abrir);
    if (zona) zonas.irParaFolha(zona, comAnuncio);
  }

  const irParaZona = useEffectEvent(async (nome: string, aindaVale: () => boolean) => {
    if (zonas.folha && normalizeZone(zonas.folha.zona.nome) === normalizeZone(nome)) return;
    zonas.fecharCartao();
    const entrada = melhorEntrada(nome);
    if (entrada) return escolher(entrada, false);

    const ponto = await lerPontoDaZona(nome);
    if (!aindaVale()) return;
    const zona = ponto && zonaEm(ponto.lng, ponto.lat, ZOOM_CONCELHO, terras);
    setTexto(zona?.nome ?? nome);
    if (zona) zonas.irParaFolha(zona, false);
    else mostrarAviso(t('naoEncontrado', { q: nome }));
  });

  useFocusEffect(
    useCallback(() => {
      const escolha = zonaPorVer('globo');
      if (escolha) setPendente(escolha);
    }, []),
  );

  // The zone waits for the places and for the globe, and starts over if the places change meanwhile.
  useEffect(() => {
    if (!pendente || !terras || !haGlobo) return;
    let vale = true;
    const cancelar = depoisDe(0, async () => {
      await irParaZona(pendente.nome, () => vale);
      if (vale) setPendente(null);
    });
    return () => {
      vale = false;
      cancelar();
    };
  }, [pendente, terras, haGlobo]);

  useEffect(() => () => cancelarFecho.current?.(), []);

  return {
    texto,
    sugestoes: aSugerir && indice ? procurarNoIndice(indice, texto, normalizeZone) : [],
    onTexto(novo) {
      setTexto(novo);
      setASugerir(true);
      setQuerIndice(true);
    },
    onFoco() {
      cancelarFecho.current?.();
      setASugerir(true);
    },
    onSair() {
      cancelarFecho.current = depoisDe(FECHAR_SUGESTOES_MS, () => setASugerir(false));
    },
    onEscolher: (entrada) => escolher(entrada, true),
    onProcurar() {
      const q = texto.trim();
      if (!q) return;
      const entrada = melhorEntrada(q);
      if (entrada) return escolher(entrada, true);
      largarABarra();
      mostrarAviso(t('naoEncontrado', { q }));
    },
  };
}
