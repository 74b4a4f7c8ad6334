import { useEffect, useState } from 'react';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useStore } from '@/core/store';
import { showAlert } from '@/platform/alert';
import { openSettings } from '@/platform/linking';
import { useAoReaparecer } from '@/ui/activity/useAoReaparecer';
import { useBusy } from '@/ui/data/useBusy';
import { criarPartilha } from './criarPartilha';
import type { MarcacaoAceite } from './situacao';

const AVISOS = {
  recusada: 'liveLocation.sharer.denied',
  semGps: 'liveLocation.sharer.gpsDesligado',
  porPagar: 'massagistaRelampago.aceite.partilhaDepoisDePagar',
  erro: 'massagistaMarcNativa.erroGenerico',
  semResposta: 'comum.semResposta',
} as const;

export type Partilha = ReturnType<typeof usePartilha>;

/** Shares the position for as long as the screen is mounted, and catches up on coming back to it. */
export function usePartilha(bookingId: string, marcacao: MarcacaoAceite | null, recarregar: () => unknown) {
  const t = useTranslations();
  const [partilha] = useState(() => criarPartilha(bookingId, recarregar));
  const estado = useStore(partilha.estado);
  const [aCorrigir, run] = useBusy();

  useEffect(() => partilha.montar(), [partilha]);

  useEffect(() => {
    if (marcacao) void partilha.espelhar(marcacao);
  }, [partilha, marcacao]);

  useAoReaparecer(partilha.retomar);

  async function toggle() {
    const resultado = await partilha.toggle();
    if (resultado === 'ok') return;
    if (resultado !== 'bloqueada') return showAlert(t(AVISOS[resultado]));
    showAlert(t(AVISOS.recusada), undefined, [
      { text: t('comum.cancelar'), style: 'cancel' },
      { text: t('liveLocation.sharer.darPermissao'), onPress: () => void openSettings() },
    ]);
  }

  const corrigirLocalizacao = () =>
    run(async () => {
      const semPosicao = estado.semGps === 'semPosicao';
      if (semPosicao || (await partilha.pedirLocalizacao()) === 'bloqueada') await openSettings();
    });

  return { ...estado, aCorrigir, toggle, corrigirLocalizacao };
}
