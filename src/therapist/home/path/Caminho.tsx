import { Redirect } from 'expo-router';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Carregando } from '@/ui/data/Carregando';
import { ScreenError } from '@/ui/data/ScreenError';
import { Screen } from '@/ui/screen/Screen';
import { TopBar } from '@/ui/screen/TopBar';
import { CaminhoAberto } from './CaminhoAberto';
import { useCaminho } from './useCaminho';

/** The therapist's reputation pass. While it is closed, the milestones take its place. */
export function Caminho() {
  const t = useTranslations('passe');
  const leituras = useCaminho();
  const { data: estado, error, loading, reload } = leituras.passe;

  if (estado && !error && !estado.aberto) return <Redirect href="/massagista/marcos" />;
  if (estado && !error && !loading) return <CaminhoAberto estado={estado} leituras={leituras} />;

  return (
    <Screen scroll={false}>
      <TopBar title={t('titulo')} />
      {error ? <ScreenError onRetry={reload} /> : <Carregando className="flex-1" />}
    </Screen>
  );
}
