import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  cancelAnimation,
  Easing,
  useReducedMotion,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { depoisDe } from '@/ui/activity/depoisDe';
import { ORBITA, proximaVolta } from './geometria';

/** Later than the second measurement of `useVisivelNoEcra`, before which every block counts as on screen. */
const PRONTA_MS = 600;
const CURVA = Easing.bezier(...ORBITA.curva);

/** The selection and the turn: one turn for each visit to the screen, when the stage comes into view. */
export function useOrbita(disposta: boolean, visivel: boolean) {
  const semMovimento = useReducedMotion();
  const volta = useSharedValue(0);
  const aRodar = useSharedValue(false);
  const [pronta, setPronta] = useState(false);
  const [escolhido, setEscolhido] = useState<string | null>(null);
  const [visita, setVisita] = useState(0);
  const visitaQueRodou = useRef(0);

  function rodar() {
    if (semMovimento) return;
    const { de, duracao } = proximaVolta(volta.get());
    aRodar.set(true);
    volta.set(de);
    volta.set(
      withTiming(0, { duration: duracao, easing: CURVA }, (terminou) => {
        'worklet';
        if (terminou) aRodar.set(false);
      }),
    );
  }

  function rodarSeParada() {
    if (!aRodar.get()) rodar();
  }

  function escolher(id: string) {
    cancelAnimation(volta);
    aRodar.set(false);
    setEscolhido(id);
  }

  useFocusEffect(
    useCallback(() => {
      setEscolhido(null);
      setVisita((anterior) => anterior + 1);
    }, []),
  );

  useEffect(() => {
    if (!disposta) return;
    return depoisDe(PRONTA_MS, () => setPronta(true));
  }, [disposta]);

  const rodarSozinha = useEffectEvent(rodar);
  useEffect(() => {
    if (!pronta || !visivel || visitaQueRodou.current === visita) return;
    visitaQueRodou.current = visita;
    rodarSozinha();
  }, [pronta, visivel, visita]);

  return { volta, escolhido, escolher, rodarSeParada };
}
