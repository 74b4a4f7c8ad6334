import { useWindowDimensions } from 'react-native';
import { usePanGesture } from 'react-native-gesture-handler';
import { type SharedValue, useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useLocaleControl } from '@/core/i18n/I18nProvider';
import { encosto, TAMANHO } from './encosto';

/** The bubble's top-left corner in the window. */
export type Posicao = { x: SharedValue<number>; y: SharedValue<number> };

/** The bubble follows the finger anywhere, then springs to the nearer side. */
export function useArrastoDaBolha({ x, y }: Posicao) {
  const { width, height } = useWindowDimensions();
  const { top, bottom } = useSafeAreaInsets();
  const { isRtl } = useLocaleControl();
  const partida = useSharedValue({ x: 0, y: 0 });

  const arrasto = usePanGesture({
    onActivate: () => {
      partida.set({ x: x.get(), y: y.get() });
    },
    onUpdate: ({ translationX, translationY }) => {
      x.set(partida.get().x + translationX);
      y.set(partida.get().y + translationY);
    },
    onDeactivate: () => {
      const repouso = encosto(x.get(), y.get(), { width, height, top, bottom });
      x.set(withSpring(repouso.x, { damping: 18, stiffness: 200, mass: 1 }));
      y.set(withSpring(repouso.y));
    },
  });

  // The bubble is laid out at the leading edge, which in a right-to-left language is the right one.
  const origem = isRtl ? width - TAMANHO : 0;
  const estilo = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() - origem }, { translateY: y.get() }],
  }));

  return { arrasto, estilo };
}
