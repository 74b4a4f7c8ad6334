import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Icon } from '../icons/Icon';
import { Pressable } from '../Pressable';
import { Text } from '../Text';
import { useTheme } from '../theme/ThemeProvider';

export function ScreenError({ onRetry }: { onRetry: () => unknown }) {
  const t = useTranslations('comum');
  const { tokens } = useTheme();

  return (
    <View className="mt-12 items-center gap-3 px-6">
      <Icon name="aviso" size={34} color={tokens.danger} />
      <Text role="alert" aria-live="polite" className="text-center text-muted text-sm">
        {t('erroCarregar')}
      </Text>
      <Pressable
        onPress={() => onRetry()}
        className="min-h-11 justify-center rounded-full border border-line-strong bg-surface px-5"
      >
        <Text className="font-semibold">{t('tentarDeNovo')}</Text>
      </Pressable>
    </View>
  );
}
