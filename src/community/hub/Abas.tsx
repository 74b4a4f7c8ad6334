import { useState } from 'react';
import { View } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useDerivedValue, withTiming } from 'react-native-reanimated';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { isLaidOutRtl } from '@/platform/display/direction';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** Under this width, the longest labels fit only in smaller type. */
const ABA_ESTREITA = 76;
const DESLIZAR = { duration: 220, easing: Easing.out(Easing.cubic) };

export interface AbasProps<Chave> {
  abas: readonly { chave: Chave; label: string }[];
  activa: Chave;
  aoEscolher: (chave: Chave) => void;
}

/** A segmented tab bar whose pill slides to the chosen tab. */
export function Abas<Chave extends string>({ abas, activa, aoEscolher }: AbasProps<Chave>) {
  const { name, tokens } = useTheme();
  const sentido = isLaidOutRtl(useLocaleControl().isRtl) ? -1 : 1;
  const [largura, setLargura] = useState(0);
  const escuro = name === 'dark';
  const parte = largura / abas.length;
  const destino = sentido * parte * abas.findIndex(({ chave }) => chave === activa);

  const desvio = useDerivedValue(() => withTiming(destino, DESLIZAR));
  const deslize = useAnimatedStyle(() => ({ transform: [{ translateX: desvio.get() }] }));
  const pilula = escuro
    ? { backgroundColor: tokens.surface2 }
    : { backgroundColor: tokens.surface, boxShadow: '0 2px 6px rgba(0, 0, 0, 0.05)' };

  return (
    <View className={cn('rounded-full p-1.5', escuro ? 'border border-line bg-canvas' : 'bg-surface-2/80')}>
      <View
        role="tablist"
        className="flex-row"
        onLayout={(event) => setLargura(event.nativeEvent.layout.width)}
      >
        {largura > 0 && (
          <Animated.View
            style={[
              {
                position: 'absolute',
                top: 0,
                bottom: 0,
                width: parte,
                borderRadius: 999,
                pointerEvents: 'none',
              },
              pilula,
              deslize,
            ]}
          />
        )}
        {abas.map(({ chave, label }) => (
          <Pressable
            key={chave}
            role="tab"
            aria-selected={chave === activa}
            aria-label={label}
            semBrilho
            hitSlop={{ top: 4, bottom: 4 }}
            onPress={() => aoEscolher(chave)}
            className="min-h-10 flex-1 items-center justify-center"
          >
            <Text
              numberOfLines={1}
              adjustsFontSizeToFit
              className={cn(
                parte > 0 && parte < ABA_ESTREITA ? 'text-2xs' : 'text-caption',
                chave === activa ? 'font-bold' : 'font-medium text-muted',
              )}
            >
              {label}
            </Text>
          </Pressable>
        ))}
      </View>
    </View>
  );
}
