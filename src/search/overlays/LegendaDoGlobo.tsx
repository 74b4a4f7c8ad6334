import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { mapaAproximado } from '@/globe/data/camadas';
import { RAMPA_CONCELHOS, TOPO_DA_RAMPA } from '@/globe/zones/coresDosConcelhos';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { creditoDoMapa } from './creditoDoMapa';
import { VIDRO } from './vidro';

export function LegendaDoGlobo({ perto }: { perto: boolean }) {
  const t = useTranslations('globoProcura');
  const rampa = RAMPA_CONCELHOS[useTheme().name === 'dark' ? 'escuro' : 'claro'];

  return (
    <View pointerEvents="none" className={cn('gap-1 rounded-tile px-2.5 py-2', VIDRO)}>
      {perto ? (
        <>
          <Text className="font-bold text-2xs">{t('legendaTitulo')}</Text>
          <View className="h-2 flex-row gap-0.5 overflow-hidden rounded-full">
            {rampa.map((backgroundColor) => (
              <View key={backgroundColor} className="flex-1" style={{ backgroundColor }} />
            ))}
          </View>
          <View className="flex-row justify-between">
            <Text className="text-3xs text-muted">0</Text>
            <Text className="text-3xs text-muted">{TOPO_DA_RAMPA}</Text>
          </View>
        </>
      ) : (
        <Text className="font-medium text-2xs">{t('legendaPerto')}</Text>
      )}
      <Text className="text-[8.5px] text-muted leading-3">
        {creditoDoMapa(t('credito'), mapaAproximado())}
      </Text>
    </View>
  );
}
