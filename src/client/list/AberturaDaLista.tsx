import { router } from 'expo-router';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { SelosDaVerificacao } from '@/ui/badges/didit';
import { Caixa } from '@/ui/Caixa';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { useWithArrow } from '@/ui/useWithArrow';

/** What stands above the filters: the title, the seals and the shortcut to a flash request. */
export function AberturaDaLista() {
  const t = useTranslations('procura');
  const withArrow = useWithArrow();
  const { tokens } = useTheme();

  return (
    <>
      <View className="gap-2">
        <Text className="font-semibold text-primary-ink text-xs uppercase tracking-wider">{t('kicker')}</Text>
        <Text role="heading" className="font-display-bold text-2xl">
          {t('title')}
        </Text>
        <Text className="text-muted text-sm">{t('desc')}</Text>
        <SelosDaVerificacao />
      </View>
      <Caixa tom="ouro" espaco="justo" linha onPress={() => router.push('/cliente/relampago')}>
        <Icon name="relampago" size={22} color={tokens.goldInk} />
        <View className="flex-1">
          <Text className="font-semibold text-sm">{withArrow(t('flash'))}</Text>
          <Text className="text-muted text-xs">{t('flashDesc')}</Text>
        </View>
      </Caixa>
    </>
  );
}
