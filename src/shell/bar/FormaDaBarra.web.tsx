import Animated, { useAnimatedProps } from 'react-native-reanimated';
import { Circle } from 'react-native-svg';
import { useTheme } from '@/ui/theme/ThemeProvider';
import {
  BOSSA,
  DESFOQUE,
  FOLGA_EM_CIMA,
  type FormaProps,
  MATRIZ_DE_FUSAO,
  RAIO_DA_GOTA,
  RAIO_DO_DISCO,
  SOBRA_EM_BAIXO,
  SOMBRA,
} from './desenho';
import { TOPO_DA_BARRA } from './geometria';

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

/** The same shape through the browser's own SVG filters, which spares every page Skia's 3 MB runtime. */
export function FormaDaBarra({ width, height, folga, x, cy }: FormaProps) {
  const { name, tokens } = useTheme();
  const gota = useAnimatedProps(() => ({ cx: x.get(), cy: cy.get() }));
  const disco = useAnimatedProps(() => ({ cx: x.get(), cy: cy.get() }));
  const larguraDaTela = width + 2 * folga;
  const alturaDaTela = height + FOLGA_EM_CIMA;

  return (
    <svg
      aria-hidden="true"
      width={larguraDaTela}
      height={alturaDaTela}
      viewBox={`${-folga} ${-FOLGA_EM_CIMA} ${larguraDaTela} ${alturaDaTela}`}
      style={{ position: 'absolute', bottom: 0, left: -folga, pointerEvents: 'none' }}
    >
      <filter
        id="barra-gota"
        filterUnits="userSpaceOnUse"
        x={-folga}
        y={-FOLGA_EM_CIMA}
        width={larguraDaTela}
        height={alturaDaTela + SOBRA_EM_BAIXO}
        colorInterpolationFilters="sRGB"
      >
        <feGaussianBlur stdDeviation={DESFOQUE} />
        <feColorMatrix values={MATRIZ_DE_FUSAO.join(' ')} result="forma" />
        {/* Blurring at 8 bits a channel shifts the colour along the edge, so the outline is filled afresh. */}
        <feFlood floodColor={tokens.surface} />
        <feComposite in2="forma" operator="in" />
        <feDropShadow dx={0} dy={SOMBRA.dy} stdDeviation={SOMBRA.blur} floodColor={SOMBRA.cor[name]} />
      </filter>
      <g filter="url(#barra-gota)">
        <rect y={TOPO_DA_BARRA} width={width} height={height - TOPO_DA_BARRA + SOBRA_EM_BAIXO} />
        <circle cx={width / 2} cy={BOSSA.cy} r={BOSSA.r} />
        <AnimatedCircle animatedProps={gota} r={RAIO_DA_GOTA} />
      </g>
      <AnimatedCircle animatedProps={disco} r={RAIO_DO_DISCO} fill={tokens.primaryTint} />
    </svg>
  );
}
