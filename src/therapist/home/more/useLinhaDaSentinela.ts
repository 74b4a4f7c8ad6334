import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useSentinela } from '@/messaging/flash/watch/useSentinela';
import { horaLocal } from '@/rules/time/formats';
import { useAoVoltar } from '@/ui/activity/useAoVoltar';

/** The state of the flash watch in one line, read again whenever the screen comes back. */
export function useLinhaDaSentinela(): string {
  const t = useTranslations('massagistaHome.sentinel');
  const { locale } = useLocaleControl();
  const { carregada, sentinela, reler } = useSentinela();
  useAoVoltar(reler);

  if (!carregada) return t('title');
  if (sentinela.estado === 'ligada') return t('ligadoAte', { hora: horaLocal(sentinela.ateMs, locale) });
  return sentinela.estado === 'expirou' ? t('descStale') : `${t('title')} · ${t('off')}`;
}
