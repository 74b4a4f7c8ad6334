import { usePanGesture } from 'react-native-gesture-handler';
import { cancelAnimation } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { clamp } from '@/rules/clamp';
import { type MovimentoDaFolha, soltar } from './movimento';
import { arrastarFolha, type Sentido, viragemPassa } from './viragem';

const VELOCIDADE_MAX = 2.5;

interface Logica {
  prepararViragem: (sentido: Sentido) => void;
  armarRelogio: () => void;
  desarmarRelogio: () => void;
}

/** The finger on the sheet. It runs on the per-frame side, and calls React only as a turn starts and ends. */
export function useArrasto(
  movimento: MovimentoDaFolha,
  { prepararViragem, armarRelogio, desarmarRelogio }: Logica,
) {
  const { viragemAtiva, arranquePendente, sentidoPorDecidir, aSoltar, progresso, alvo, sentido, curso } =
    movimento;

  const decidirSentido = (dy: number) => {
    'worklet';
    sentidoPorDecidir.set(dy === 0);
    if (dy === 0) return;
    const escolhido = dy < 0 ? 1 : -1;
    sentido.set(escolhido);
    arranquePendente.set(true);
    scheduleOnRN(prepararViragem, escolhido);
  };

  const aVirar = () => {
    'worklet';
    return viragemAtiva.get() || arranquePendente.get();
  };

  const emViragens = (pontos: number) => {
    'worklet';
    const viragens = (-sentido.get() * pontos) / curso.get();
    return sentido.get() === -1 && movimento.naPrimeira.get() ? -Math.abs(viragens) : viragens;
  };

  const largar = (destino: 0 | 1, velocidade: number) => {
    'worklet';
    soltar(movimento, destino, velocidade);
    scheduleOnRN(armarRelogio);
  };

  return usePanGesture({
    testID: 'arrasto-da-folha',
    activeOffsetY: [-8, 8],
    failOffsetX: [-28, 28],
    // A sheet in flight stops under the finger.
    onBegin: () => {
      'worklet';
      if (!viragemAtiva.get()) return;
      cancelAnimation(progresso);
      aSoltar.set(false);
      scheduleOnRN(desarmarRelogio);
    },
    // The velocity is too unsteady this early to tell the direction, which then waits for the next move.
    onActivate: ({ translationY }) => {
      'worklet';
      if (!viragemAtiva.get()) decidirSentido(translationY);
    },
    onUpdate: ({ changeY }) => {
      'worklet';
      if (sentidoPorDecidir.get()) decidirSentido(changeY);
      if (aVirar()) progresso.set(arrastarFolha(progresso.get(), emViragens(changeY)));
    },
    onDeactivate: ({ velocityY }) => {
      'worklet';
      if (sentidoPorDecidir.get()) decidirSentido(velocityY);
      if (!aVirar()) return;
      const velocidade = emViragens(velocityY);
      const destino = viragemPassa(progresso.get(), velocidade) ? 1 : 0;
      largar(destino, clamp(velocidade, -VELOCIDADE_MAX, VELOCIDADE_MAX));
    },
    onFinalize: ({ canceled }) => {
      'worklet';
      sentidoPorDecidir.set(false);
      if (!canceled) return;
      // Caught but never dragged: it goes on to where it was going.
      if (viragemAtiva.get() && !aSoltar.get()) largar(alvo.get(), 0);
      else if (!viragemAtiva.get() && arranquePendente.get()) largar(0, 0);
    },
  });
}
