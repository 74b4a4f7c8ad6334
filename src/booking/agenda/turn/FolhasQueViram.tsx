import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { interpolate, useAnimatedStyle } from 'react-native-reanimated';
import { inertState } from '@/platform/accessibility/inertState';
import { clamp } from '@/rules/clamp';
import type { CoresDoPapel } from '../../picker/temas';
import { MARGEM_DA_FOLHA, RAIO_DA_FOLHA } from '../geometria';
import { FolhaDaAgenda } from '../sheet/FolhaDaAgenda';
import type { MovimentoDaFolha } from './movimento';
import { cursoDoArrasto, deslocamentoDe } from './viragem';

interface FolhasQueViramProps {
  movimento: MovimentoDaFolha;
  papel: CoresDoPapel | undefined;
  /** The weeks of the sheet that lies still. */
  children: ReactNode;
  /** The weeks of the sheet that lifts, while there is a turn. */
  deCima: ReactNode;
}

export function FolhasQueViram({ movimento, papel, children, deCima }: FolhasQueViramProps) {
  const { progresso, sentido, viragemAtiva, alturaFolha, curso } = movimento;

  const assente = useAnimatedStyle(() => {
    const descoberta = viragemAtiva.get() ? deslocamentoDe(progresso.get(), sentido.get()) : 1;
    return { transform: [{ translateY: (1 - descoberta) * 7 }, { scale: 0.986 + 0.014 * descoberta }] };
  });

  function medir(alturaDasSemanas: number) {
    curso.set(cursoDoArrasto(alturaDasSemanas));
    alturaFolha.set(alturaDasSemanas + MARGEM_DA_FOLHA.topo + MARGEM_DA_FOLHA.fundo);
  }

  return (
    <View>
      <Animated.View style={assente}>
        <FolhaDaAgenda papel={papel} comSombra>
          <View onLayout={(event) => medir(event.nativeEvent.layout.height)}>{children}</View>
        </FolhaDaAgenda>
        {deCima ? <Veu movimento={movimento} /> : null}
      </Animated.View>
      {deCima ? (
        <FolhaLevantada movimento={movimento}>
          <FolhaDaAgenda papel={papel}>{deCima}</FolhaDaAgenda>
        </FolhaLevantada>
      ) : null}
    </View>
  );
}

/** The shade that the lifting sheet casts on the other. */
function Veu({ movimento: { progresso, sentido } }: { movimento: MovimentoDaFolha }) {
  const sombra = useAnimatedStyle(() => ({
    opacity: interpolate(
      deslocamentoDe(progresso.get(), sentido.get()),
      [0, 0.2, 0.85],
      [0.02, 0.14, 0],
      'clamp',
    ),
  }));
  return <Animated.View style={[StyleSheet.absoluteFill, styles.veu, sombra]} />;
}

/** Alone in its box: iOS sorts what is rotated among its siblings by depth, and would sink it behind the other sheet. */
function FolhaLevantada({ movimento, children }: { movimento: MovimentoDaFolha; children: ReactNode }) {
  const { progresso, sentido, alturaFolha } = movimento;

  const voo = useAnimatedStyle(() => {
    const deslocamento = deslocamentoDe(progresso.get(), sentido.get());
    return {
      // It ends up over the screen's header, where it would otherwise vanish in one frame.
      opacity: interpolate(deslocamento, [0.75, 1], [1, 0], 'clamp'),
      transform: [
        { perspective: 1200 },
        { translateY: -deslocamento * (alturaFolha.get() + 28) },
        { rotateX: `${-16 * Math.sin(Math.PI * clamp(deslocamento, 0, 1))}deg` },
      ],
    };
  });

  return (
    <View collapsable={false} {...inertState(true)} style={styles.levantada}>
      <Animated.View testID="folha-levantada" style={[styles.voo, voo]}>
        {children}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  veu: { backgroundColor: 'black', borderRadius: RAIO_DA_FOLHA, pointerEvents: 'none' },
  // Taller than the other sheet when its month has a week more.
  levantada: { position: 'absolute', top: 0, start: 0, end: 0, minHeight: '100%' },
  voo: { flexGrow: 1, transformOrigin: 'top' },
});
