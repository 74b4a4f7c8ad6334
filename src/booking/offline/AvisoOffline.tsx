import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useMove } from '@/ui/activity/useMove';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** Says that the list is the device's copy. It brings the screen's side margins. */
export function AvisoOffline({ visivel }: { visivel: boolean }) {
  const t = useTranslations('comum');
  const { tokens } = useTheme();
  useMove(visivel);
  if (!visivel) return null;

  return (
    <View className="mx-5 mt-2 flex-row items-center gap-2 rounded-xl border border-gold/30 bg-gold/10 px-3 py-2">
      <Icon name="aviso" size={14} color={tokens.ink} />
      <Text role="alert" aria-live="polite" className="flex-1 text-xs leading-5">
        {t('semLigacao')}
      </Text>
    </View>
  );
}
