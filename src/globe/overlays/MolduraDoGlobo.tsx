/*
 * Draws half of an elliptical ring and, for the rear half only, a glow as well. Ring and glow sit
 * in separate layers, so each fades by its own shared value while both zoom by the same `escala`.
 * The halves share their end points and their rotation, so two instances, one on each side of the
 * globe, join into one ring.
 */
import { type ReactNode, useId } from 'react';
import Animated, { FadeIn, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import Svg, { Circle, Defs, Path, RadialGradient, Stop } from 'react-native-svg';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { CAIXA_DO_GLOBO, GLOBO } from '../globo';

const CORES = {
  light: { halo: 'rgb(217,158,124)', haloA: 0.55, anel: 'rgb(185,121,92)' },
  dark: { halo: 'rgb(214,160,129)', haloA: 0.3, anel: 'rgb(214,160,129)' },
};

const CX = GLOBO.W / 2;
const CY = GLOBO.H / 2;
const ANEL = { rx: 1.29 * GLOBO.R, ry: 0.25 * GLOBO.R, y: CY + 0.05 * GLOBO.R };
const HALO = { cx: CX, cy: CY, r: 1.22 * GLOBO.R };
/**
 * A fraction of the glow's own radius, as gradient stops require: 0.97 / 1.22 is about 0.8. The
 * glow keeps its full strength up to there and fades to nothing at its edge.
 */
const HALO_CHEIO_ATE = (0.97 * GLOBO.R) / HALO.r;

const meioAnel = (de: number, para: number) =>
  `M${de} ${ANEL.y}A${ANEL.rx} ${ANEL.ry} 0 0 1 ${para} ${ANEL.y}`;
/**
 * Both arcs are swept clockwise, so the one from left to right passes over the top and the one
 * from right to left passes underneath. Swapping the ends of one would swap its half.
 */
const ARCOS = { tras: meioAnel(CX - ANEL.rx, CX + ANEL.rx), frente: meioAnel(CX + ANEL.rx, CX - ANEL.rx) };

const POR_CIMA = { ...CAIXA_DO_GLOBO, position: 'absolute', left: 0, top: 0, pointerEvents: 'none' } as const;
const ENTRADA = FadeIn.duration(250);

interface MolduraProps {
  /** The half that passes behind the globe, with the glow, or the half that crosses in front. */
  lado: keyof typeof ARCOS;
  escala: SharedValue<number>;
  halo: SharedValue<number>;
  anel: SharedValue<number>;
}

function Camada({
  alfa,
  escala,
  children,
}: {
  alfa: SharedValue<number>;
  escala: SharedValue<number>;
  children: ReactNode;
}) {
  // Opacity and scale act on the view around the drawing, so the shapes' own attributes stay the
  // same during a zoom.
  const aoZoom = useAnimatedStyle(() => ({ opacity: alfa.get(), transform: [{ scale: escala.get() }] }));
  return (
    <Animated.View style={[POR_CIMA, aoZoom]}>
      <Svg {...CAIXA_DO_GLOBO}>{children}</Svg>
    </Animated.View>
  );
}

/** Half of the tilted ring around the globe. */
export function MolduraDoGlobo({ lado, escala, halo, anel }: MolduraProps) {
  const cores = CORES[useTheme().name];
  // In a browser, ids are shared by the whole page, hidden screens included.
  const brilho = `moldura-brilho${useId()}`;
  // The clip is on the outer view, which is not scaled, so an enlarged layer is cut at the box's
  // edge. The entrance fade is here too, apart from the layers' opacities.
  return (
    <Animated.View aria-hidden entering={ENTRADA} style={[POR_CIMA, { overflow: 'hidden' }]}>
      <Camada alfa={anel} escala={escala}>
        <Path
          d={ARCOS[lado]}
          transform={`rotate(-8 ${CX} ${ANEL.y})`}
          stroke={cores.anel}
          strokeOpacity={0.6}
          strokeWidth={1.2}
          fill="none"
        />
      </Camada>
      {lado === 'tras' && (
        <Camada alfa={halo} escala={escala}>
          <Defs>
            <RadialGradient id={brilho} {...HALO} gradientUnits="userSpaceOnUse">
              <Stop offset={HALO_CHEIO_ATE} stopColor={cores.halo} stopOpacity={cores.haloA} />
              <Stop offset={1} stopColor={cores.halo} stopOpacity={0} />
            </RadialGradient>
          </Defs>
          <Circle {...HALO} fill={`url(#${brilho})`} />
        </Camada>
      )}
    </Animated.View>
  );
}
