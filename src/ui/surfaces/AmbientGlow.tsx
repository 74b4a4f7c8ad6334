import light from '@assets/brand/ambiente-claro.webp';
import dark from '@assets/brand/ambiente-escuro.webp';
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';
import { useTheme } from '../theme/ThemeProvider';
import type { ThemeName } from '../theme/tokens';

/** The backdrop of a screen. Place it first. */
export function AmbientGlow({ variant }: { variant?: ThemeName }) {
  const { name } = useTheme();

  return (
    <View aria-hidden className="pointer-events-none absolute inset-0">
      <Image
        source={(variant ?? name) === 'dark' ? dark : light}
        contentFit="cover"
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}
