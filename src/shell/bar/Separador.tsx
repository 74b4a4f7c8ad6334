import type { ReactNode } from 'react';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { LEVANTA } from './geometria';

export type ItemDaBarra = {
  key: string;
  rotulo: string;
  icone: (focused: boolean, color: string) => ReactNode;
  onPress: () => void;
  /** This tab carries the level badge. */
  passe: boolean;
};

type Props = {
  item: ItemDaBarra;
  largura: number;
  /** The bottom safe-area inset, which takes the tab's touches too. */
  fundo: number;
  larguraDoRotulo: number;
  focused: boolean;
  /** How far the drop has risen, 0 to 1. The focused icon rides on it. */
  sobe: SharedValue<number>;
  cracha: ReactNode;
};

export function Separador({ item, largura, fundo, larguraDoRotulo, focused, sobe, cracha }: Props) {
  const { tokens } = useTheme();
  const color = focused ? tokens.primary : tokens.muted;
  const levantado = useAnimatedStyle(() => ({
    transform: [{ translateY: focused ? -LEVANTA * sobe.get() : 0 }],
  }));

  return (
    <Pressable
      aria-label={item.rotulo}
      aria-selected={focused}
      onPress={item.onPress}
      className="items-center justify-center pt-1.5"
      style={{ width: largura, paddingBottom: fundo }}
    >
      <Animated.View style={levantado}>
        {item.icone(focused, color)}
        {cracha}
      </Animated.View>
      <Text
        numberOfLines={1}
        adjustsFontSizeToFit
        maxFontSizeMultiplier={1.2}
        className={`mt-[3px] web:overflow-visible! text-center text-[10.5px] tracking-[-0.25px] ${focused ? 'font-bold' : 'font-semibold'}`}
        style={{ color, width: larguraDoRotulo, maxWidth: larguraDoRotulo }}
      >
        {item.rotulo}
      </Text>
    </Pressable>
  );
}
