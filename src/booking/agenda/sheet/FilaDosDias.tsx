/*
 * Draws the weekday names above the doors. The names share the width equally and use the same gap
 * and side margin as the sheet, so each stands over its column; a long name shrinks to stay on one
 * line.
 */
import { View } from 'react-native';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { Text } from '@/ui/Text';
import { nomesDosDias } from '../datas';
import { INTERVALO, MARGEM_DA_FOLHA } from '../geometria';

export function FilaDosDias() {
  const { locale } = useLocaleControl();

  return (
    <View className="flex-row" style={{ gap: INTERVALO, paddingHorizontal: MARGEM_DA_FOLHA.lado }}>
      {[...nomesDosDias(locale).entries()].map(([dia, nome]) => (
        <Text
          key={dia}
          numberOfLines={1}
          adjustsFontSizeToFit
          className="flex-1 text-center font-semibold text-2xs text-muted tracking-[0.3px]"
        >
          {nome}
        </Text>
      ))}
    </View>
  );
}
