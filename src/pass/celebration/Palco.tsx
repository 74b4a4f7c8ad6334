import { type ReactNode, useEffect } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import Animated, {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ModalWindow } from '@/ui/sheet/ModalWindow';
import type { Metal } from '../appearance/metais';
import { CartaoDaNoite } from '../night/CartaoDaNoite';
import { mola } from '../night/movimento';

interface PalcoProps {
  visivel: boolean;
  rotulo: string;
  /** Offers the backdrop to screen readers under this name. */
  rotuloDoFundo?: string;
  aoFechar: () => void;
  children: ReactNode;
}

const MARGEM = 20;

/** The dimmed window of a celebration. Its content mounts at each showing. */
export function Palco({ visivel, rotulo, rotuloDoFundo, aoFechar, children }: PalcoProps) {
  const insets = useSafeAreaInsets();

  return (
    <ModalWindow visible={visivel} label={rotulo} onClose={aoFechar}>
      <View className="absolute inset-0" style={{ backgroundColor: 'rgba(2,14,12,0.72)' }} />
      <View
        onAccessibilityEscape={aoFechar}
        className="flex-1 items-center justify-center"
        style={{ paddingHorizontal: MARGEM, paddingVertical: MARGEM + Math.max(insets.top, insets.bottom) }}
      >
        <Pressable
          {...(rotuloDoFundo ? { role: 'button', 'aria-label': rotuloDoFundo } : { 'aria-hidden': true })}
          tabIndex={-1}
          onPress={() => aoFechar()}
          className="absolute inset-0 outline-none"
        />
        {visivel && children}
      </View>
    </ModalWindow>
  );
}

interface CartaoDoPalcoProps {
  metal: Metal;
  /** Whether the card springs in even for someone who asked for less motion. */
  saltaSempre?: boolean;
  /** Stays in view, while the rest scrolls if the card is too tall for the window. */
  botao: ReactNode;
  children: ReactNode;
}

export function CartaoDoPalco({ metal, saltaSempre = false, botao, children }: CartaoDoPalcoProps) {
  const escala = useSharedValue(0.86);

  useEffect(() => {
    const reduceMotion = saltaSempre ? ReduceMotion.Never : ReduceMotion.System;
    escala.set(withSpring(1, { ...mola(14, 160), reduceMotion }));
  }, [saltaSempre, escala]);

  const estilo = useAnimatedStyle(() => ({ transform: [{ scale: escala.get() }] }));

  return (
    <Animated.View style={[{ width: '100%', maxWidth: 360, flexShrink: 1 }, estilo]}>
      <CartaoDaNoite metal={metal} raio={30} borda={2} recuo={0.2}>
        <ScrollView
          bounces={false}
          tabIndex={0}
          className="grow-0"
          contentContainerClassName="items-center px-6 pt-6 pb-1"
        >
          {children}
        </ScrollView>
        <View className="px-6 pb-6">{botao}</View>
      </CartaoDaNoite>
    </Animated.View>
  );
}
