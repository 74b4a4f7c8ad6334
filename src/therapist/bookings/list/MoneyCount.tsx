import { useEffect, useState } from 'react';
import { useReducedMotion } from 'react-native-reanimated';
import { Text, type TextProps } from '@/ui/Text';

const DURACAO_MS = 1100;
/** Frames stop in the background; by then the amount shows in any case. */
const GUARDA_MS = 1600;

/** Whole euros that count up from zero when they first show. A later amount appears at once. */
export function MoneyCount({ cents, ...text }: { cents: number } & Pick<TextProps, 'style' | 'className'>) {
  const semMovimento = useReducedMotion();
  const [contagem, setContagem] = useState(semMovimento || cents <= 0 ? null : { ate: cents, valor: 0 });
  if (contagem && contagem.ate !== cents) setContagem(null);
  const ate = contagem?.ate;

  useEffect(() => {
    if (ate === undefined) return;
    let inicio: number | undefined;
    let frame = requestAnimationFrame(function passo(agora) {
      inicio = inicio ?? agora;
      const p = Math.min(1, (agora - inicio) / DURACAO_MS);
      setContagem(p < 1 ? { ate, valor: Math.round((1 - (1 - p) ** 3) * ate) } : null);
      if (p < 1) frame = requestAnimationFrame(passo);
    });
    const guarda = setTimeout(() => setContagem(null), GUARDA_MS);
    return () => {
      cancelAnimationFrame(frame);
      clearTimeout(guarda);
    };
  }, [ate]);

  return <Text {...text}>{`€${Math.round((contagem?.valor ?? cents) / 100)}`}</Text>;
}
