import { type ComponentRef, useRef } from 'react';
import type { ScrollView } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

const ABAIXO_DA_BARRA = 72;

/** A tall card that collapses can leave its "Desfazer" above the screen's edge: this scrolls back to it. */
export function useTrazerAVista() {
  const rolo = useRef<ComponentRef<typeof ScrollView>>(null);
  const rolagem = useSharedValue(0);
  const limite = useSafeAreaInsets().top + ABAIXO_DA_BARRA;

  function trazerAVista(yNaJanela: number) {
    if (yNaJanela < limite) rolo.current?.scrollTo({ y: rolagem.get() + yNaJanela - limite });
  }

  return { rolo, rolagem, trazerAVista };
}
