import { useFocusEffect } from 'expo-router';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  cancelAnimation,
  Easing,
  useReducedMotion,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { ORBITA, proximaVolta } from './geometria';

const CURVA = Easing.bezier(...ORBITA.curva);

/** The selection and the turn: one turn for each visit to the screen, when the stage comes into view. */
export function useOrbita(visivel: boolean) {
  const semMovimento = useReducedMotion();
  const volta = useSharedValue(0);
  const aRodar = useSharedValue(false);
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

  const rodarSozinha = useEffectEvent(rodar);
  useEffect(() => {
    if (!visivel || visitaQueRodou.current === visita) return;
    visitaQueRodou.current = visita;
    rodarSozinha();
  }, [visivel, visita]);

  return { volta, escolhido, escolher, rodarSeParada };
}
