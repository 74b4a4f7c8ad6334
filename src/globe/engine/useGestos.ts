/*
 * Connects the touches on the globe to the functions that move it or pick something on it.
 * Dragging and pinching may happen together, and alongside them at most one of long press, double
 * tap and single tap wins. The long press also drives the ring shown under the finger, from
 * touch-down until it activates or ends.
 */
import {
  useExclusiveGestures,
  useLongPressGesture,
  usePanGesture,
  usePinchGesture,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler';
import { type EstadoDoAnel, LONGO_MS } from '../overlays/useAnel';
import type { Motor } from './motor';
import { abrirZonaEm, apertar, arrastar, duploToque, largar, pousar, toque } from './toques';

/**
 * This wait is also the delay of a single tap, which is held back until a second one can no longer
 * come.
 */
const ENTRE_TOQUES_MS = 320;
const DESVIO_DO_TOQUE = 20;
const DESVIO_DO_LONGO = 10;

/** Every handler runs on the JavaScript thread, where the view and the frame loop live. */
export function useGestos(motor: Motor, anel: EstadoDoAnel) {
  const arrasto = usePanGesture({
    runOnJS: true,
    // Otherwise the second finger of a pinch lifting would jerk the globe on Android.
    averageTouches: true,
    onBegin: () => pousar(motor),
    onUpdate: ({ changeX, changeY }) => arrastar(motor, changeX, changeY),
    onDeactivate: ({ velocityX, velocityY }) => largar(motor, velocityX, velocityY),
  });
  const pinca = usePinchGesture({
    runOnJS: true,
    onBegin: () => pousar(motor),
    onUpdate: ({ scaleChange }) => apertar(motor, scaleChange),
  });
  const longo = useLongPressGesture({
    runOnJS: true,
    testID: 'globo-longo',
    minDuration: LONGO_MS,
    maxDistance: DESVIO_DO_LONGO,
    onBegin: ({ x, y }) => anel.comecar(x, y),
    onActivate: ({ x, y }) => {
      anel.apagar();
      abrirZonaEm(motor, x, y);
    },
    // This also runs when the press fails, so lifting early or moving more than 10 points puts the
    // ring out as well.
    onFinalize: () => anel.apagar(),
  });
  const duplo = useTapGesture({
    runOnJS: true,
    numberOfTaps: 2,
    maxDelay: ENTRE_TOQUES_MS,
    maxDistance: DESVIO_DO_TOQUE,
    onActivate: ({ x, y }) => duploToque(motor, x, y),
  });
  const simples = useTapGesture({
    runOnJS: true,
    testID: 'globo-toque',
    maxDistance: DESVIO_DO_TOQUE,
    onActivate: ({ x, y }) => toque(motor, x, y),
  });
  // The order is the priority: a tap waits for the long press to fail, and the single tap for the
  // double one too.
  return useSimultaneousGestures(arrasto, pinca, useExclusiveGestures(longo, duplo, simples));
}
