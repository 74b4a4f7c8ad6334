import { useAuth } from '@/core/auth/AuthProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useAsync } from '@/ui/data/useAsync';
import { whenLoaded } from '@/ui/data/whenLoaded';
import { Screen } from '@/ui/screen/Screen';
import { TopBar } from '@/ui/screen/TopBar';
import { AvailabilityEditor } from './AvailabilityEditor';
import { lerSemana } from './api';

export function DisponibilidadeScreen() {
  const t = useTranslations('massagistaDispo');
  const userId = useAuth().user?.id;
  const state = useAsync(() => lerSemana(userId), [userId]);

  // The editor brings its own frame, because its top bar holds the save button.
  if (state.data && !state.loading && !state.error) {
    return (
      <AvailabilityEditor
        server={state.data}
        reread={state.revalidate}
        onSaved={(week) => state.mutate(() => week)}
      />
    );
  }
  return <Screen cabecalho={<TopBar title={t('title')} />}>{whenLoaded(state, () => null)}</Screen>;
}
