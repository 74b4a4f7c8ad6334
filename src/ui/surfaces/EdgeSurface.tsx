import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { RAIO } from '../theme/scales';
import { useTheme } from '../theme/ThemeProvider';
import { softShadow } from './softShadow';

/** The translucent washes of a frosted surface: one all over, one towards the lower right corner. */
export interface Tinta {
  dominante: string;
  acento: string;
}

interface EdgeSurfaceProps {
  children?: ReactNode;
  radius?: number;
  shadow?: boolean;
  style?: StyleProp<ViewStyle>;
  innerClassName?: string;
  innerStyle?: StyleProp<ViewStyle>;
  vidro?: boolean;
  /** Shown in the light theme only. */
  tinta?: Tinta;
  bordaEscura?: string;
}

const RIM = ['#f8efe9', '#e9d2c6', '#d2a894'] as const;
const RIM_STOPS = [0, 0.44, 1] as const;

/**
 * A raised surface: a warm rim in the light theme, a plain border in the dark one. Both have the same two
 * boxes, so a change of theme neither moves the content nor remounts it.
 */
export function EdgeSurface({
  children,
  radius = RAIO,
  shadow = true,
  style,
  innerClassName,
  innerStyle,
  vidro = false,
  tinta,
  bordaEscura,
}: EdgeSurfaceProps) {
  const { name, tokens } = useTheme();
  const isDark = name === 'dark';
  const frame = isDark
    ? {
        borderWidth: 1,
        borderColor: bordaEscura ?? tokens.line,
        backgroundColor: vidro ? `${tokens.surface}D9` : tokens.surface,
      }
    : { padding: 1 };

  return (
    <View style={[{ borderRadius: radius }, frame, shadow && softShadow(isDark), style]}>
      {!isDark && (
        <LinearGradient colors={RIM} locations={RIM_STOPS} style={[styles.layer, { borderRadius: radius }]} />
      )}
      <View
        className={innerClassName}
        style={[{ borderRadius: radius - 1, overflow: 'hidden' }, !isDark && styles.paper, innerStyle]}
      >
        {vidro && tinta && !isDark && (
          <LinearGradient
            colors={['transparent', tinta.acento]}
            start={{ x: 0.55, y: 0.45 }}
            end={{ x: 1, y: 1 }}
            style={[styles.layer, { backgroundColor: tinta.dominante }]}
          />
        )}
        {vidro && <Lustro isDark={isDark} />}
        {children}
      </View>
    </View>
  );
}

// Under the content: over it, the gloss would wash out the first lines of text.
function Lustro({ isDark }: { isDark: boolean }) {
  return <LinearGradient colors={[isDark ? '#ffffff12' : '#ffffffb8', '#ffffff00']} style={styles.gloss} />;
}

const styles = StyleSheet.create({
  layer: { position: 'absolute', top: 0, right: 0, bottom: 0, left: 0, pointerEvents: 'none' },
  paper: { backgroundColor: 'rgba(255,255,255,0.88)' },
  gloss: { position: 'absolute', top: 0, right: 0, left: 0, height: 64, pointerEvents: 'none' },
});
