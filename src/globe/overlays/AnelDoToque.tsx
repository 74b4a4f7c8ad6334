/*
 * Draws a ring at a point of the screen that fills as `anelK` goes from 0 to 1. Position and
 * progress come in as shared values read inside the animated hooks, so the ring can move and fill
 * without rendering the component again.
 */
import Animated, { useAnimatedProps, useAnimatedStyle } from 'react-native-reanimated';
import Svg, { Circle, G } from 'react-native-svg';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { ANEL_CLARO, ANEL_ESCURO } from '../paletas';
import type { EstadoDoAnel } from './useAnel';

const LADO = 48;
const MEIO = LADO / 2;
const RAIO = 20;
const PERIMETRO = 2 * Math.PI * RAIO;
const NO_CENTRO = { cx: MEIO, cy: MEIO };
const TRACO = { ...NO_CENTRO, r: RAIO, strokeWidth: 3, fill: 'none' };
/**
 * The negative offsets put the ring's centre, not its corner, on the translated point. Touches
 * pass through to whatever lies beneath.
 */
const CAIXA = { position: 'absolute', left: -MEIO, top: -MEIO, pointerEvents: 'none' } as const;

const Arco = Animated.createAnimatedComponent(Circle);

export function AnelDoToque({ anel: { anelX, anelY, anelK } }: { anel: EstadoDoAnel }) {
  const { fundo, trilho, arco } = useTheme().name === 'dark' ? ANEL_ESCURO : ANEL_CLARO;
  const noDedo = useAnimatedStyle(() => ({
    opacity: anelK.get() > 0.001 ? 1 : 0,
    transform: [{ translateX: anelX.get() }, { translateY: anelY.get() }],
  }));
  // The dash is as long as the circle, and the offset holds back the part not yet filled: at 0.25,
  // three quarters of about 125.7 stay hidden.
  const preenchido = useAnimatedProps(() => ({ strokeDashoffset: PERIMETRO * (1 - anelK.get()) }));

  // An SVG circle's stroke starts at the right, so the arc is turned by -90 degrees to fill from
  // the top.
  return (
    <Animated.View aria-hidden style={[CAIXA, noDedo]}>
      <Svg width={LADO} height={LADO}>
        <Circle {...NO_CENTRO} r={MEIO} fill={fundo} />
        <Circle {...TRACO} stroke={trilho} />
        <G transform={`rotate(-90 ${MEIO} ${MEIO})`}>
          <Arco
            {...TRACO}
            stroke={arco}
            strokeLinecap="round"
            strokeDasharray={[PERIMETRO, PERIMETRO]}
            animatedProps={preenchido}
          />
        </G>
        <Circle {...NO_CENTRO} r={3} fill={arco} />
      </Svg>
    </Animated.View>
  );
}
