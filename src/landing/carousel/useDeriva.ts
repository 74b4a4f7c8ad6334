import { useEffect, useState } from 'react';
import { usePanGesture } from 'react-native-gesture-handler';
import { type FrameInfo, useFrameCallback, useReducedMotion, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useFocused } from '@/ui/activity/useEcraAtivo';
import { useScrollSignals } from '../scroll/ScrollPauseProvider';
import { avancar, DERIVA, velocidadeAoLargar, wrap } from './fisica';

const FOLGA_DO_DEDO = 8;
/** A browser follows the release of a drag with a click on whatever is under the mouse. */
const CLIQUE_DO_ARRASTO_MS = 150;

/** The strip's motion, all on the UI side. It drifts until the first drag, and from then on moves only by hand. */
export function useDeriva(reverse: boolean, visivel: boolean) {
  const baseV = reverse ? -DERIVA : DERIVA;
  const semMovimento = useReducedMotion();
  const focado = useFocused();
  const { scrolling } = useScrollSignals();
  const [quieto, setQuieto] = useState(semMovimento);
  const cycle = useSharedValue(0);
  const offset = useSharedValue(0);
  const vel = useSharedValue(semMovimento ? 0 : baseV);
  const parado = useSharedValue(semMovimento);
  const dragging = useSharedValue(false);
  const dragStart = useSharedValue(0);
  const largadoEm = useSharedValue(0);

  const passo = ({ timeSincePreviousFrame }: FrameInfo) => {
    'worklet';
    if (dragging.get() || cycle.get() <= 0 || scrolling?.get() === 1) return;
    const alvo = parado.get() ? 0 : baseV;
    const seguinte = avancar(offset.get(), vel.get(), alvo, cycle.get(), timeSincePreviousFrame);
    offset.set(seguinte.offset);
    vel.set(seguinte.vel);
    if (seguinte.vel === 0) scheduleOnRN(setQuieto, true);
  };
  const frames = useFrameCallback(passo, false);

  const ligado = focado && visivel && !quieto;
  useEffect(() => {
    frames.setActive(ligado);
    return () => frames.setActive(false);
  }, [ligado, frames]);

  const arrasto = usePanGesture({
    activeOffsetX: [-FOLGA_DO_DEDO, FOLGA_DO_DEDO],
    failOffsetY: [-FOLGA_DO_DEDO, FOLGA_DO_DEDO],
    onActivate: () => {
      'worklet';
      dragging.set(true);
      dragStart.set(offset.get());
      parado.set(true);
      scheduleOnRN(setQuieto, false);
    },
    onUpdate: ({ translationX }) => {
      'worklet';
      if (cycle.get() > 0) offset.set(wrap(dragStart.get() - translationX, cycle.get()));
    },
    onDeactivate: ({ velocityX }) => {
      'worklet';
      vel.set(velocidadeAoLargar(velocityX));
      largadoEm.set(Date.now());
    },
    onFinalize: () => {
      'worklet';
      dragging.set(false);
    },
  });

  const acabouDeArrastar = () => Date.now() - largadoEm.get() < CLIQUE_DO_ARRASTO_MS;

  return { offset, cycle, arrasto, acabouDeArrastar };
}
