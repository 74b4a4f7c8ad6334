/*
 * Lays out one month as rows of doors. The month index and counts become weeks of cells, each cell
 * is joined with its closed, open and waiting state, and each row animates its own arrival from
 * one shared progress value.
 */
import { type ReactNode, useMemo } from 'react';
import { View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { PortaDoDia, type PortaProps } from '../day/PortaDoDia';
import { INTERVALO, progressoNaJanela } from '../geometria';
import { type Contagens, mesDoIndice, montarMes, semanasDoMes } from '../mes';

/**
 * The omitted props are worked out per cell; the remaining door props go unchanged to each door.
 */
interface SemanasProps extends Omit<PortaProps, 'celula' | 'aberta' | 'fechado' | 'precisa'> {
  indice: number;
  /** YYYY-MM-DD. */
  hoje: string;
  contagens: Contagens;
  /**
   * Days may be missing here: a day without an entry has `precisa` 0.
   */
  atencao?: Contagens;
  diaFechado?: (ymd: string) => boolean;
  diaAberto?: string | null;
  /** Without it the weeks are at rest. */
  chegada?: SharedValue<number>;
}

/** The doors of one month. Rows and columns are fixed places, so their position is their key. */
export function Semanas({
  indice,
  hoje,
  contagens,
  atencao,
  diaFechado,
  diaAberto,
  chegada,
  ...porta
}: SemanasProps) {
  const semanas = useSemanas(indice, contagens, hoje);

  // Blank cells become empty boxes of a door's size, since without them the 1st would slide to the
  // first column.
  return (
    <View style={{ gap: INTERVALO }}>
      {[...semanas.entries()].map(([linha, semana]) => (
        <SemanaQueChega key={linha} linha={linha} chegada={chegada}>
          {[...semana.entries()].map(([coluna, celula]) =>
            celula.dia === 0 ? (
              <View key={coluna} style={{ width: porta.lado, height: porta.altura }} />
            ) : (
              <PortaDoDia
                key={coluna}
                {...porta}
                celula={celula}
                aberta={celula.ymd === diaAberto}
                fechado={diaFechado?.(celula.ymd) ?? false}
                precisa={atencao?.[celula.ymd] ?? 0}
              />
            ),
          )}
        </SemanaQueChega>
      ))}
    </View>
  );
}

/** The cells keep their identity until the month, the counts or the day change, which is what spares the doors. */
function useSemanas(indice: number, contagens: Contagens, hoje: string) {
  // `contagens` is compared by identity, so a caller that builds a new object on each render
  // rebuilds all the cells.
  return useMemo(() => {
    const { ano, mes } = mesDoIndice(indice);
    return semanasDoMes(montarMes(ano, mes, contagens, hoje));
  }, [indice, contagens, hoje]);
}

interface SemanaProps {
  linha: number;
  chegada: SharedValue<number> | undefined;
  children: ReactNode;
}

function SemanaQueChega({ linha, chegada, children }: SemanaProps) {
  const queda = useAnimatedStyle(() => {
    // Each row starts 0.085 after the one above. At 0.3 the first row is half done, with opacity
    // 0.5 and 7 points above its place, while the fifth, starting at 0.34, is still invisible.
    const feito = chegada ? progressoNaJanela(chegada.get(), 0.085 * linha, 0.6) : 1;
    return { opacity: feito, transform: [{ translateY: (feito - 1) * 14 }] };
  });

  return <Animated.View style={[{ flexDirection: 'row', gap: INTERVALO }, queda]}>{children}</Animated.View>;
}
