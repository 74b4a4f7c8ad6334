import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { useTranslations } from '@/core/i18n/useTranslations';
import { formatDate } from '@/rules/intl';
import { bcp47 } from '@/rules/locales';
import type { JanelaSemanal } from '@/rules/records/availability';
import { useClock } from '@/ui/activity/useClock';
import { Chevron } from '@/ui/icons/Chevron';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { proximaJanelaLivre } from './proximaJanelaLivre';

interface ProximaJanelaProps {
  janelas: JanelaSemanal[];
  /** Receives the day as YYYY-MM-DD. */
  onEscolher: (dia: string) => void;
}

export function ProximaJanela({ janelas, onEscolher }: ProximaJanelaProps) {
  const t = useTranslations('massagistaPerfil');
  const { locale } = useLocaleControl();
  const { tokens } = useTheme();
  const janela = useClock((agora) => proximaJanelaLivre(janelas, agora));
  if (!janela) return null;

  const quando =
    [t('hoje'), t('amanha')][janela.emDias] ??
    formatDate(janela.data, bcp47(locale), { weekday: 'long', timeZone: 'UTC' });
  const texto = t('podeSer', { quando, hora: janela.hora });

  return (
    <Pressable
      aria-label={texto}
      accessibilityHint={t('podeSerHint')}
      escala={0.98}
      redondo={false}
      onPress={() => onEscolher(janela.data)}
      className="min-h-11 flex-row items-center gap-2.5 rounded-full border border-primary/25 bg-primary-tint px-4 py-2"
    >
      <Icon name="ampulheta" size={16} color={tokens.primaryInk} />
      <Text className="flex-1 font-semibold text-primary-ink text-sm">{texto}</Text>
      <Chevron size={14} color={tokens.primaryInk} />
    </Pressable>
  );
}
