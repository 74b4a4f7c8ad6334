import { ReduceMotion, useSharedValue, withSpring } from 'react-native-reanimated';
import type { Sentido } from './viragem';

// The turn is how months change, not an ornament, so it plays under reduced motion too.
const MOLA = { overshootClamping: true, reduceMotion: ReduceMotion.Never };
const VOO = { ...MOLA, mass: 0.9, stiffness: 110, damping: 17 };
const POUSO = { ...MOLA, mass: 0.6, stiffness: 190, damping: 24 };
const TOLERANCIA = 0.005;

/** All that React and the per-frame side share about a page turn. */
export function useMovimento() {
  return {
    /** React has drawn the second sheet. */
    viragemAtiva: useSharedValue(false),
    /** A drag has decided to turn, and React has yet to draw the second sheet. */
    arranquePendente: useSharedValue(false),
    /** A drag has begun without a vertical direction. */
    sentidoPorDecidir: useSharedValue(false),
    /** No sheet comes before this one, so a drag down only strains. */
    naPrimeira: useSharedValue(false),
    /** The sheet has been let go and is flying to `alvo`. */
    aSoltar: useSharedValue(false),
    progresso: useSharedValue(0),
    alvo: useSharedValue<0 | 1>(0),
    sentido: useSharedValue<Sentido>(1),
    curso: useSharedValue(200),
    alturaFolha: useSharedValue(420),
  };
}

export type MovimentoDaFolha = ReturnType<typeof useMovimento>;

export function soltar(movimento: MovimentoDaFolha, alvo: 0 | 1, velocity: number) {
  'worklet';
  movimento.alvo.set(alvo);
  movimento.aSoltar.set(true);
  movimento.progresso.set(withSpring(alvo, { ...(alvo === 1 ? VOO : POUSO), velocity }));
}

export function pousou(movimento: MovimentoDaFolha): boolean {
  'worklet';
  return movimento.aSoltar.get() && Math.abs(movimento.progresso.get() - movimento.alvo.get()) < TOLERANCIA;
}

export function repousar(movimento: MovimentoDaFolha) {
  movimento.viragemAtiva.set(false);
  movimento.arranquePendente.set(false);
  movimento.aSoltar.set(false);
  movimento.progresso.set(0);
  movimento.alvo.set(0);
}
