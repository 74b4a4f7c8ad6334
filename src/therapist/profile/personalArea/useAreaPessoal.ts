import { useFocusEffect, useLocalSearchParams } from 'expo-router';
import { useCallback } from 'react';
import { useAuth } from '@/core/auth/AuthProvider';
import { useIntentions } from '@/core/backend/intentions';
import { useTranslations } from '@/core/i18n/useTranslations';
import { showAlert } from '@/platform/alert';
import type { CertType } from '@/rules/certificates/selos';
import { useAsync } from '@/ui/data/useAsync';
import { useBusyItems } from '@/ui/data/useBusyItems';
import { startKyc } from '../onboarding/api';
import { useAncoras } from '../PontoDeAncora';
import type { SecaoDaAreaPessoal } from '../rotas';
import { lerAreaPessoal } from './api';

type Ocupado = 'kyc' | 'payout' | `cert-${CertType}`;

/** What the sections of the personal area share: its data, its busy marks and its scroll. */
export function useAreaPessoal() {
  const t = useTranslations('massagistaHome');
  const userId = useAuth().user?.id;
  const { to, demo } = useLocalSearchParams<{ to?: SecaoDaAreaPessoal; demo?: string }>();
  const state = useAsync((again) => lerAreaPessoal(userId, demo, again), [userId, demo]);
  const ocupado = useBusyItems<never, Ocupado>();
  const intencaoDe = useIntentions();
  const ancoras = useAncoras<SecaoDaAreaPessoal | CertType>();
  const aMostrar = !state.loading && !state.error;

  useFocusEffect(
    // A new function would scroll again, so this one must change only with the destination.
    useCallback(() => {
      if (!aMostrar || !to) return;
      const frame = requestAnimationFrame(() => ancoras.rolarAte(to === 'visibilidade' ? 'publico' : to));
      return () => cancelAnimationFrame(frame);
    }, [aMostrar, to, ancoras]),
  );

  async function verificarIdentidade() {
    const resultado = await ocupado.mark('kyc', startKyc(intencaoDe()));
    if (resultado === 'error' || resultado === 'plataforma') showAlert(t('kyc.error'));
    await state.revalidate();
  }

  return { ...state, ancoras, ocupado, verificarIdentidade };
}

export type EstadoDaAreaPessoal = ReturnType<typeof useAreaPessoal>;
