import { LinearGradient } from 'expo-linear-gradient';
import { Children, createContext, type ReactNode } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { alfa } from '@/ui/theme/color';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { useVisivelNoEcra } from '../scroll/useVisivelNoEcra';
import { useDeriva } from './useDeriva';

const COPY = 'flex-row gap-4 pr-4 pb-4';

/** What a pressable tile must know: a repeated one stays out of the tab order, and a drag is no press. */
export const NaTira = createContext({ repetido: false, acabouDeArrastar: (): boolean => false });

/** An endless strip of tiles. It runs left to right in every language, because its shift does. */
export function Carousel({ children, reverse = false }: { children: ReactNode; reverse?: boolean }) {
  const { isRtl } = useLocaleControl();
  const { visivel, alvo } = useVisivelNoEcra();
  const { offset, cycle, arrasto, acabouDeArrastar } = useDeriva(reverse, visivel);
  const shift = useAnimatedStyle(() => ({ transform: [{ translateX: -offset.get() }] }));
  const tiles = Children.map(children, (tile) => (
    <View className={isRtl ? '[direction:rtl]' : undefined}>{tile}</View>
  ));

  function measureCopy({ nativeEvent: { layout } }: LayoutChangeEvent) {
    if (layout.width > 0) cycle.set(layout.width);
  }

  return (
    <View ref={alvo} collapsable={false} className="[direction:ltr]">
      <GestureDetector gesture={arrasto}>
        {/* Lets a browser scroll the page from the strip. The detector's own `touchAction` is lost as it configures. */}
        <View collapsable={false} className="overflow-hidden web:touch-pan-y!">
          <Animated.View testID="carousel-row" style={[styles.row, shift]}>
            <View className={COPY} onLayout={measureCopy}>
              <NaTira value={{ repetido: false, acabouDeArrastar }}>{tiles}</NaTira>
            </View>
            <View aria-hidden className={COPY}>
              <NaTira value={{ repetido: true, acabouDeArrastar }}>{tiles}</NaTira>
            </View>
          </Animated.View>
        </View>
      </GestureDetector>
      <Fade side="left" />
      <Fade side="right" />
    </View>
  );
}

function Fade({ side }: { side: 'left' | 'right' }) {
  const { canvas } = useTheme().tokens;
  const outer = side === 'left' ? 0 : 1;

  return (
    <LinearGradient
      colors={[canvas, alfa(canvas, 0)]}
      start={{ x: outer, y: 0 }}
      end={{ x: 1 - outer, y: 0 }}
      style={[styles.fade, { [side]: 0 }]}
    />
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignSelf: 'flex-start' },
  fade: { position: 'absolute', top: 0, bottom: 0, width: 24, pointerEvents: 'none' },
});
