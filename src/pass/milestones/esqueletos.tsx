import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Card } from '@/ui/Card';

export function EsqueletoDoResumo() {
  const t = useTranslations('milestones');
  return (
    <View accessible aria-busy role="progressbar" aria-label={t('aCarregar')}>
      <Card>
        <View className="h-8 w-2/5 rounded-lg bg-surface-2" />
        <View className="h-4 w-4/5 rounded-full bg-surface-2" />
        <View className="h-2 rounded-full bg-surface-2" />
        <View className="h-3 w-1/3 rounded-full bg-surface-2" />
      </Card>
    </View>
  );
}

export function EsqueletoDaEscada() {
  return (
    <View aria-hidden className="gap-3">
      {[1, 2, 3].map((linha) => (
        <Card key={linha} linha>
          <View className="size-11 rounded-xl bg-surface-2" />
          <View className="flex-1 gap-2">
            <View className="h-4 w-1/2 rounded-full bg-surface-2" />
            <View className="h-3 w-3/4 rounded-full bg-surface-2" />
          </View>
        </Card>
      ))}
    </View>
  );
}
