import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useLiveAnnouncement } from '@/platform/accessibility/screenReader';
import { EmptyHint } from '@/ui/data/EmptyHint';
import type { AsyncState } from '@/ui/data/useAsync';
import { EsqueletoCard } from './EsqueletoCard';
import { FilterChip } from './FilterChip';
import { filtrosNoPainel } from './filtros';
import type { ControloDosFiltros } from './useFiltrosDaLista';

interface SemResultadosProps {
  procura: Pick<AsyncState<unknown>, 'loading' | 'error' | 'reload'>;
  controlo: ControloDosFiltros;
}

export function SemResultados({ procura, controlo: { filtros, limparFiltros } }: SemResultadosProps) {
  const t = useTranslations('procura');
  useLiveAnnouncement(procura.error && !procura.loading ? `${t('error.title')} ${t('error.body')}` : null);

  if (procura.loading) {
    return (
      <View className="gap-4">
        <EsqueletoCard />
        <EsqueletoCard />
        <EsqueletoCard />
      </View>
    );
  }

  if (procura.error) {
    return (
      <View role="alert" aria-live="polite" className="-mt-8 items-center gap-4">
        <EmptyHint icon="aviso" title={t('error.title')} body={t('error.body')} />
        <FilterChip label={t('error.retry')} onPress={procura.reload} />
      </View>
    );
  }

  return (
    <View className="-mt-8 items-center gap-4">
      <EmptyHint icon="procurar" title={t('empty.title')} body={t('empty.body')} />
      {(filtrosNoPainel(filtros) > 0 || filtros.servico) && (
        <FilterChip label={t('filters.limpar')} onPress={limparFiltros} />
      )}
    </View>
  );
}
