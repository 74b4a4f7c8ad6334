import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { useWindowDimensions, type View } from 'react-native';
import { type SharedValue, useAnimatedReaction, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { profundidadeVisivel } from './geometria';

/** By then the screen's own entrance has settled. */
const SEGUNDA_MEDIDA_MS = 500;

/** How deep the page has been scrolled into the road. It only grows; without `rolagem` it has no limit. */
export function useRevelacao(rolagem: SharedValue<number> | undefined) {
  const { height: janela } = useWindowDimensions();
  const estrada = useRef<ComponentRef<typeof View>>(null);
  const topo = useSharedValue<number | null>(null);
  const [profundidade, setProfundidade] = useState(0);
  const [disposicoes, setDisposicoes] = useState(0);

  useEffect(() => {
    if (!rolagem || disposicoes === 0) return;
    const medir = () => estrada.current?.measureInWindow((_, y) => topo.set(y + rolagem.get()));
    const quadro = requestAnimationFrame(medir);
    const espera = setTimeout(medir, SEGUNDA_MEDIDA_MS);
    return () => {
      cancelAnimationFrame(quadro);
      clearTimeout(espera);
    };
  }, [disposicoes, rolagem, topo]);

  const revelar = (ate: number) => setProfundidade((atual) => Math.max(atual, ate));

  // Worked out beside the animations on every frame, and handed to React only when it reaches another row.
  useAnimatedReaction(
    () => {
      const y = topo.get();
      return rolagem && y !== null ? profundidadeVisivel(rolagem.get(), janela, y) : -1;
    },
    (ate, antes) => {
      if (ate >= 0 && ate !== antes) scheduleOnRN(revelar, ate);
    },
  );

  return {
    estrada,
    profundidade: rolagem ? profundidade : Number.POSITIVE_INFINITY,
    aoDispor: () => setDisposicoes((n) => n + 1),
  };
}
