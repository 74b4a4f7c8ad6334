import { View } from 'react-native';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { FixedText } from '@/ui/theme/textScale';
import { DIAS_DA_SEMANA } from './semana';

/** The labels under a week's chart, from one comma-separated text. */
export function NomesDosDias({ nomes, pico }: { nomes: string; pico: number }) {
  const rotulos = nomes.split(',');
  return (
    <FixedText>
      <View aria-hidden className="flex-row">
        {DIAS_DA_SEMANA.map((dia) => (
          <Text
            key={dia}
            numberOfLines={1}
            className={cn('flex-1 text-center text-2xs', dia === pico ? 'font-bold' : 'text-muted')}
          >
            {rotulos[dia]}
          </Text>
        ))}
      </View>
    </FixedText>
  );
}
