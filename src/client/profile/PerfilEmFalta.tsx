import { useTranslations } from '@/core/i18n/useTranslations';
import { Carregando } from '@/ui/data/Carregando';
import { EmptyHint } from '@/ui/data/EmptyHint';
import { ScreenError } from '@/ui/data/ScreenError';
import type { AsyncState } from '@/ui/data/useAsync';
import { BareScreen } from '@/ui/screen/BareScreen';
import { TopBar } from '@/ui/screen/TopBar';

/** What stands in for a profile: while it loads, when the read failed, and when there is none. */
export function PerfilEmFalta({
  leitura,
}: {
  leitura: Pick<AsyncState<unknown>, 'loading' | 'error' | 'reload'>;
}) {
  const t = useTranslations('perfil');

  return (
    <BareScreen>
      <TopBar title="" />
      {leitura.loading && <Carregando className="mt-16" />}
      {leitura.error && <ScreenError onRetry={leitura.reload} />}
      {!leitura.loading && !leitura.error && <EmptyHint icon="procurar" title={t('naoEncontrado')} />}
    </BareScreen>
  );
}
