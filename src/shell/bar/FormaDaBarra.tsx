import { Blur, Canvas, Circle, ColorMatrix, Group, Paint, Rect, Shadow } from '@shopify/react-native-skia';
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

const FUSAO = (
  <Paint>
    <Blur blur={DESFOQUE} />
    <ColorMatrix matrix={MATRIZ_DE_FUSAO} />
  </Paint>
);

/** The strip, the talk button's bump and the drop, melted into one shape. */
export function FormaDaBarra({ width, height, folga, x, cy }: FormaProps) {
  const { name, tokens } = useTheme();
  const sombra = (
    <Paint>
      <Shadow dx={0} dy={SOMBRA.dy} blur={SOMBRA.blur} color={SOMBRA.cor[name]} />
    </Paint>
  );

  return (
    <Canvas
      style={{
        position: 'absolute',
        bottom: 0,
        left: -folga,
        width: width + 2 * folga,
        height: height + FOLGA_EM_CIMA,
        pointerEvents: 'none',
      }}
    >
      <Group transform={[{ translateX: folga }, { translateY: FOLGA_EM_CIMA }]}>
        <Group layer={sombra}>
          <Group layer={FUSAO} color={tokens.surface}>
            <Rect x={0} y={TOPO_DA_BARRA} width={width} height={height - TOPO_DA_BARRA + SOBRA_EM_BAIXO} />
            <Circle cx={width / 2} cy={BOSSA.cy} r={BOSSA.r} />
            <Circle cx={x} cy={cy} r={RAIO_DA_GOTA} />
          </Group>
        </Group>
        <Circle cx={x} cy={cy} r={RAIO_DO_DISCO} color={tokens.primaryTint} />
      </Group>
    </Canvas>
  );
}
