import { useEffect } from 'react';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withRepeat } from 'react-native-reanimated';
import { DOURADO } from '../appearance/noite';
import { ARTE } from '../art/arte';
import { Figura } from '../art/Figura';
import { Luz } from '../night/Luz';
import { abanar } from '../night/movimento';
import { usePodeMexer, useRespiracao } from '../night/useRespiracao';

/** The golden glow behind a medallion whose rewards wait. */
export function Halo() {
  const folego = useRespiracao(1300);
  const estilo = useAnimatedStyle(() => ({
    opacity: 0.65 + 0.35 * folego.get(),
    transform: [{ scale: 0.94 + 0.14 * folego.get() }],
  }));

  return (
    <Animated.View style={[{ position: 'absolute', inset: -20, pointerEvents: 'none' }, estilo]}>
      <Luz cor={DOURADO.halo} opacidade={0.55} meio={{ em: 0.55, opacidade: 0.55 }} />
    </Animated.View>
  );
}

/** A closed chest that shakes now and then. */
export function BauImpaciente() {
  const mexe = usePodeMexer();
  const graus = useSharedValue(0);

  useEffect(() => {
    if (!mexe) return;
    graus.set(withRepeat(withDelay(1900, abanar([-9, 9, -6, 0], 80)), -1));
    return () => graus.set(0);
  }, [mexe, graus]);

  const estilo = useAnimatedStyle(() => ({ transform: [{ rotate: `${graus.get()}deg` }] }));

  return (
    <Animated.View style={estilo}>
      <Figura arte={ARTE.bauFechado} tamanho={54} />
    </Animated.View>
  );
}
