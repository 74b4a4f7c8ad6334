import { useState } from 'react';
import { pedirLocalizacao } from '@/client/search/localizacao';
import { useTranslations } from '@/core/i18n/useTranslations';
import { ZOOM_TERRA } from '@/globe/camera/alvos';
import { ouNada } from '@/globe/diagnostico';
import type { ComandosDoGlobo } from '@/globe/engine/comandos';
import type { LonLat } from '@/globe/globo';
import { concelhoEm } from '@/globe/zones/areas';
import { useBusy } from '@/ui/data/useBusy';
import type { Regiao } from '../mode/regiao';
import type { MostrarAviso } from '../useAviso';

interface Contexto {
  globo: ComandosDoGlobo | null;
  sairDaZona: () => void;
  definirRegiao: (regiao: Regiao) => void;
  mostrarAviso: MostrarAviso;
}

/** The near-me button, and the pin that it drops. */
export function usePertoDeMim({ globo, sairDaZona, definirRegiao, mostrarAviso }: Contexto) {
  const t = useTranslations('globoProcura');
  const [eu, setEu] = useState<(LonLat & { vez: number }) | null>(null);
  const [, umDeCadaVez] = useBusy();

  async function irAteMim() {
    const posicao = await pedirLocalizacao();
    if (!posicao) return mostrarAviso(t('semLocalizacao'));

    const { lng: lon, lat } = posicao;
    const nome = ouNada(() => concelhoEm(lon, lat))?.props.n;
    sairDaZona();
    if (nome) definirRegiao({ modo: 'pais', pais: 'PT' });
    setEu({ lon, lat, vez: Date.now() });
    globo?.irPara({ lon, lat, zoom: Math.max(globo.vista().zoom, ZOOM_TERRA) }, false);
    mostrarAviso(nome ? t('estasEm', { nome }) : t('localizacaoEncontrada'));
  }

  return { eu, onPerto: () => void umDeCadaVez(irAteMim) };
}
