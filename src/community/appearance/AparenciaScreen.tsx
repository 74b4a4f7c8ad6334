import { useAuth } from '@/core/auth/AuthProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Carregando } from '@/ui/data/Carregando';
import { useAsync } from '@/ui/data/useAsync';
import { whenLoaded } from '@/ui/data/whenLoaded';
import { Screen } from '@/ui/screen/Screen';
import { TopBar } from '@/ui/screen/TopBar';
import { PrecisaDeSessao } from '../kit/Avisos';
import { lerAparencia } from './api';
import { EditorDaAparencia } from './EditorDaAparencia';

export function AparenciaScreen() {
  const t = useTranslations('comunidade.aparencia');
  const { user, loading } = useAuth();
  const semSessao = loading ? (
    <Carregando className="mt-16" />
  ) : (
    <PrecisaDeSessao voltarA="/comunidade/aparencia" />
  );

  return (
    <Screen cabecalho={<TopBar title={t('titulo')} />}>
      {user ? <AparenciaDe userId={user.id} /> : semSessao}
    </Screen>
  );
}

function AparenciaDe({ userId }: { userId: string }) {
  const estado = useAsync(() => lerAparencia(userId), [userId]);
  return whenLoaded(estado, (aparencia) => <EditorDaAparencia inicial={aparencia} />);
}
