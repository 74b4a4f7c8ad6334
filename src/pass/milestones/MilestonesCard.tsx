import { router } from 'expo-router';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { milestoneProgress } from '@/rules/pass/milestones';
import { Card } from '@/ui/Card';
import { Chevron } from '@/ui/icons/Chevron';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { ProgressoDoMarco } from './ProgressoDoMarco';

/** The dashboard's way to the milestones, while the pass is closed. It waits for the count. */
export function MilestonesCard({ total }: { total: number | null }) {
  const t = useTranslations('milestones');
  const { tokens } = useTheme();
  if (total === null) return null;
  const { count } = milestoneProgress(total);

  return (
    <Card aria-label={t('ver')} onPress={() => router.push('/massagista/marcos')}>
      <View className="flex-row items-center justify-between gap-3">
        <Text className="shrink font-display text-lg">{t('titulo')}</Text>
        <Text className="text-muted text-sm">{t('feitas', { count })}</Text>
      </View>
      <ProgressoDoMarco total={count} />
      <View className="flex-row items-center gap-1">
        <Text className="font-semibold text-primary text-sm">{t('ver')}</Text>
        <Chevron size={14} color={tokens.primary} />
      </View>
    </Card>
  );
}
