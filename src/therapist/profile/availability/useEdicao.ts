import { useRouter } from 'expo-router';
import { useEffect, useReducer } from 'react';
import { useTranslations } from '@/core/i18n/useTranslations';
import { showAlert } from '@/platform/alert';
import { hapticSuccess, hapticWarning } from '@/platform/haptics';
import type { AvailabilityWeek } from '@/rules/records/availability';
import { useAoVoltar } from '@/ui/activity/useAoVoltar';
import { useBusy } from '@/ui/data/useBusy';
import { areaPessoal } from '../rotas';
import { guardarSemana } from './api';
import { aplicar, edicaoDe, isDirty } from './edicao';
import { hasActiveDay, hasOverlap } from './semana';

export function useEdicao(server: AvailabilityWeek, reread: () => unknown) {
  const t = useTranslations('massagistaDispo');
  const router = useRouter();
  const [edicao, dispatch] = useReducer(aplicar, server, edicaoDe);
  const [busy, run] = useBusy();
  const { draft } = edicao;
  const dirty = isDirty(edicao);
  const blocked = hasOverlap(draft);

  useEffect(() => dispatch({ type: 'loaded', week: server }), [server]);

  useAoVoltar(() => {
    dispatch({ type: 'returned' });
    if (!dirty) reread();
  });

  const openPause = () => router.push(areaPessoal('publico'));

  function send() {
    void run(async () => {
      dispatch({ type: 'saving' });
      if (await guardarSemana(draft)) {
        dispatch({ type: 'saved', week: draft });
        hapticSuccess();
      } else {
        dispatch({ type: 'saveFailed' });
        hapticWarning();
      }
    });
  }

  function save() {
    if (busy || blocked || !dirty) return;
    if (hasActiveDay(draft)) return send();
    showAlert(
      t('semDiasTitulo'),
      t('semDiasCorpo'),
      [
        { text: t('guardarSemDias'), style: 'destructive', onPress: send },
        { text: t('cancel'), style: 'cancel' },
        { text: t('abrirAreaPessoal'), onPress: openPause },
      ],
      { cancelable: true },
    );
  }

  function discard() {
    dispatch({ type: 'discard' });
    reread();
  }

  return { edicao, dispatch, dirty, blocked, busy, save, discard, openPause };
}
