import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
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

// Background images, because iOS keeps a bitmap of every `LinearGradient` as large as the view.
const RIM = 'linear-gradient(#f8efe9, #e9d2c6 44%, #d2a894)';
const GLOSS = {
  light: 'linear-gradient(#ffffffb8, #ffffff00 64px)',
  dark: 'linear-gradient(#ffffff12, #ffffff00 64px)',
};
const PAPER = { backgroundColor: 'rgba(255,255,255,0.88)' };

const wash = ({ dominante, acento }: Tinta) =>
  `linear-gradient(to bottom right, transparent 50%, ${acento}), linear-gradient(${dominante}, ${dominante})`;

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
    : { padding: 1, backgroundImage: RIM };
  const glass = [GLOSS[name], !isDark && tinta && wash(tinta)].filter(Boolean).join(', ');

  return (
    <View style={[{ borderRadius: radius }, frame, shadow && softShadow(isDark), style]}>
      <View
        className={innerClassName}
        style={[
          { borderRadius: radius - 1, overflow: 'hidden' },
          !isDark && PAPER,
          vidro && { backgroundImage: glass },
          innerStyle,
        ]}
      >
        {children}
      </View>
    </View>
  );
}
