import { View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { useMola } from '../cards/useMola';
import { CHECKIN_META } from './checkin';

const MARCAS = Array.from({ length: CHECKIN_META }, (_, i) => i);
const MARCAS_POR_LINHA = 15;
const TAMANHO = 9;
const PASSO_DA_ENTRADA_MS = 14;
/** In dots: how far outside the trail the wave starts and ends, and how far it reaches to each side. */
const MARGEM_DA_ONDA = 4;
const ALCANCE_DA_ONDA = 3;

type Movimento = { respira: SharedValue<number>; onda: SharedValue<number> };

export function Trilha({ contagem, rotulo, ...movimento }: Movimento & { contagem: number; rotulo: string }) {
  return (
    <View
      accessible
      role="progressbar"
      aria-label={rotulo}
      aria-valuemin={0}
      aria-valuemax={CHECKIN_META}
      aria-valuenow={contagem}
      aria-valuetext={`${Math.min(100, Math.round((contagem / CHECKIN_META) * 100))}%`}
      className="flex-row flex-wrap gap-y-3 py-1"
    >
      {MARCAS.map((i) => (
        // Rounded down, so that no row comes out a hair too wide and sheds its last dot.
        <View
          key={i}
          className="items-center"
          style={{ width: `${Math.floor(1000 / MARCAS_POR_LINHA) / 10}%` }}
        >
          <Marca i={i} feito={i < contagem} proxima={i === contagem} {...movimento} />
        </View>
      ))}
    </View>
  );
}

function Marca({
  i,
  feito,
  proxima,
  respira,
  onda,
}: Movimento & { i: number; feito: boolean; proxima: boolean }) {
  const { tokens } = useTheme();
  const entrada = useMola({ damping: 14, delay: i * PASSO_DA_ENTRADA_MS });
  const cor = feito ? tokens.primary : tokens.ink;

  const animado = useAnimatedStyle(() => {
    const pulso = proxima ? respira.get() : 0;
    const avanco = onda.get();
    const crista = avanco * (CHECKIN_META + 2 * MARGEM_DA_ONDA) - MARGEM_DA_ONDA;
    const impulso = avanco > 0 && avanco < 1 ? Math.max(0, 1 - Math.abs(i - crista) / ALCANCE_DA_ONDA) : 0;
    return {
      opacity: feito ? 1 : 0.24 + 0.42 * pulso,
      transform: [{ scale: entrada.get() * (1 + 0.85 * impulso + 0.28 * pulso) }],
    };
  });

  return (
    <Animated.View
      style={[
        { width: TAMANHO, height: TAMANHO, borderRadius: TAMANHO / 2 },
        { backgroundColor: i === CHECKIN_META - 1 ? tokens.gold : cor },
        animado,
      ]}
    />
  );
}
