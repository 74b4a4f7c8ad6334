import { useRouter } from 'expo-router';
import { useEffect, useReducer } from 'react';
import { useAuth } from '@/core/auth/AuthProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { announce } from '@/platform/accessibility/screenReader';
import { showAlert } from '@/platform/alert';
import { hapticSuccess, hapticWarning } from '@/platform/haptics';
import type { AvailabilityWeek } from '@/rules/records/availability';
import { useAoVoltar } from '@/ui/activity/useAoVoltar';
import { useBusy } from '@/ui/data/useBusy';
import { areaPessoal } from '../rotas';
import { guardarSemana } from './api';
import { type Acao, aplicar, edicaoDe, isDirty } from './edicao';
import { hasActiveDay, hasOverlap } from './semana';

export interface WeekSource {
  server: AvailabilityWeek;
  /** Reads `server` again without a spinner. */
  reread: () => unknown;
  /** Takes the week that is now `server`. */
  onSaved: (week: AvailabilityWeek) => void;
}

export function useEdicao({ server, reread, onSaved }: WeekSource) {
  const t = useTranslations('massagistaDispo');
  const router = useRouter();
  const userId = useAuth().user?.id;
  const [edicao, dispatch] = useReducer(aplicar, server, edicaoDe);
  const [busy, run] = useBusy();
  const { draft, saved } = edicao;
  const dirty = isDirty(edicao);
  const blocked = hasOverlap(draft);

  useEffect(() => dispatch({ type: 'loaded', week: server }), [server]);

  useAoVoltar(() => dispatch({ type: 'returned' }));

  function edit(acao: Acao) {
    dispatch(acao);
    if (hasActiveDay(draft) && !hasActiveDay(aplicar(edicao, acao).draft)) announce(t('semDias'));
  }

  const openPause = () => router.push(areaPessoal('publico'));

  function send() {
    void run(async () => {
      dispatch({ type: 'saving' });
      const week = await guardarSemana(userId, saved, draft);
      if (typeof week === 'string') {
        dispatch({ type: 'saveFailed', failure: week });
        hapticWarning();
      } else {
        dispatch({ type: 'saved', sent: draft, week });
        onSaved(week);
        hapticSuccess();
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
    edit({ type: 'discard' });
    reread();
  }

  return { edicao, dispatch: edit, dirty, blocked, busy, save, discard, openPause };
}
