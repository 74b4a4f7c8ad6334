// Imports Skia, so it may only be loaded after `prepareCanvas`.
import { Canvas, Picture, Skia } from '@shopify/react-native-skia';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import {
  GestureDetector,
  usePanGesture,
  usePinchGesture,
  useSimultaneousGestures,
} from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { VISTA_INICIAL, type Vista } from '../camera/vista';
import { ouNada } from '../diagnostico';
import { CAIXA_DO_GLOBO } from '../globo';
import { CLARO, ESCURO } from '../paletas';
import { criarMotorPlano } from './motorPlano';
import { criarTintas, gravar } from './pintor';
import { SemTela } from './SemTela';

export interface GloboProps {
  vistaInicial?: Partial<Vista>;
  /** Spins until it is first touched. */
  rodarSozinho?: boolean;
  /**
   * Called once the view has come to rest, not on each frame, and with a copy that the receiver
   * may keep.
   */
  onVista?: (vista: Vista) => void;
}

/**
 * Joins the motor to the canvas. The motor's loop puts each new picture in a shared value, so a
 * frame does not render the component again.
 */
function GloboNaTela({ vistaInicial, rodarSozinho = true, onVista }: GloboProps) {
  const paleta = useTheme().name === 'dark' ? ESCURO : CLARO;
  // The motor is made once, so a later `vistaInicial` has no effect. The spread fills in what it
  // leaves out, and makes a fresh object because the motor changes its view in place.
  const [motor] = useState(() => criarMotorPlano({ ...VISTA_INICIAL, ...vistaInicial }));
  // `Picture` needs something to draw before the loop has shown its first picture, and recording
  // no paths gives an empty one.
  const [vazia] = useState(() => gravar([]));
  const imagem = useSharedValue(vazia);
  const tintas = criarTintas(paleta);

  useEffect(() => motor.carregar(), [motor]);
  // When a dependency changes, the old loop is stopped before the new one starts. The view lives
  // in the motor, so changing the theme does not move the globe.
  useEffect(
    () => motor.correr({ tintas, rodarSozinho, onVista, mostrar: (nova) => imagem.set(nova) }),
    [motor, tintas, rodarSozinho, onVista, imagem],
  );

  const arrasto = usePanGesture({
    runOnJS: true,
    averageTouches: true,
    // Either gesture counts as the first touch, which ends the spinning.
    onBegin: () => motor.pousar(),
    onUpdate: ({ changeX, changeY }) => motor.arrastar(changeX, changeY),
    onDeactivate: ({ velocityX, velocityY }) => motor.largar(velocityX, velocityY),
  });
  const pinca = usePinchGesture({
    runOnJS: true,
    onBegin: () => motor.pousar(),
    onUpdate: ({ scaleChange }) => motor.apertar(scaleChange),
  });
  const gestos = useSimultaneousGestures(arrasto, pinca);

  return (
    <GestureDetector gesture={gestos}>
      <View testID="globo-plano" collapsable={false} style={CAIXA_DO_GLOBO}>
        <Canvas style={CAIXA_DO_GLOBO}>
          <Picture picture={imagem} />
        </Canvas>
      </View>
    </GestureDetector>
  );
}

/** The world in orthographic projection on a 2D canvas, to compare with the GL globe on a device. */
export function Globo(props: GloboProps) {
  const [temTela] = useState(() => ouNada(() => Skia.PathBuilder.Make()) != null);
  return temTela ? <GloboNaTela {...props} /> : <SemTela />;
}
