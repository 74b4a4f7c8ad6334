/*
 * Draws the paper that holds the agenda's content, with the theme deciding the surface, the shadow
 * and the strength of the veil. The optional colours are rendered before the children, so they lie
 * behind them.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { softShadow } from '@/ui/surfaces/softShadow';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import type { CoresDoPapel } from '../../picker/temas';
import { MARGEM_DA_FOLHA, RAIO_DA_FOLHA } from '../geometria';

interface FolhaDaAgendaProps {
  /**
   * Undefined leaves the plain surface colour.
   */
  papel: CoresDoPapel | undefined;
  /**
   * In a page turn the still sheet asks for the shadow and the lifted one goes without.
   */
  comSombra?: boolean;
  children: ReactNode;
}

/** One sheet of paper. */
export function FolhaDaAgenda({ papel, comSombra = false, children }: FolhaDaAgendaProps) {
  const escuro = useTheme().name === 'dark';

  return (
    <View
      className={cn('grow border border-line', escuro ? 'bg-surface-2' : 'bg-surface-3')}
      style={[styles.folha, comSombra && softShadow(escuro)]}
    >
      {papel && <PapelDoTema cores={papel} escuro={escuro} />}
      {children}
    </View>
  );
}

/** The therapist's colours, veiled so that the days stay readable on any of them. */
function PapelDoTema({ cores, escuro }: { cores: CoresDoPapel; escuro: boolean }) {
  return (
    <LinearGradient
      colors={cores}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={[StyleSheet.absoluteFill, styles.papel]}
    >
      <View className={cn('flex-1', escuro ? 'bg-black/50' : 'bg-white/62')} />
    </LinearGradient>
  );
}

/**
 * `papel` sits inside the sheet's border, so its radius is one less, 17 within 18, to follow the
 * inner corner. It takes no touches.
 */
const styles = StyleSheet.create({
  folha: {
    borderRadius: RAIO_DA_FOLHA,
    paddingTop: MARGEM_DA_FOLHA.topo,
    paddingBottom: MARGEM_DA_FOLHA.fundo,
    paddingHorizontal: MARGEM_DA_FOLHA.lado,
  },
  papel: { borderRadius: RAIO_DA_FOLHA - 1, overflow: 'hidden', pointerEvents: 'none' },
});
