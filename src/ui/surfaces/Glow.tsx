import { useId } from 'react';
import { View } from 'react-native';
import Svg, { Defs, Ellipse, RadialGradient, Stop } from 'react-native-svg';
import { useTheme } from '../theme/ThemeProvider';

/** A soft light that spills around its parent. */
export function Glow({ opacity = 0.5 }: { opacity?: number }) {
  const { primaryGlow } = useTheme().tokens;
  // In a browser ids are global, and a gradient defined on a hidden screen paints nothing.
  const id = `cta-glow${useId()}`;

  return (
    <View aria-hidden className="pointer-events-none absolute -inset-x-2.5 -top-3 -bottom-4">
      <Svg width="100%" height="100%">
        <Defs>
          <RadialGradient id={id} cx="50%" cy="55%" r="45%">
            <Stop offset={0} stopColor={primaryGlow} stopOpacity={opacity} />
            <Stop offset={0.7} stopColor={primaryGlow} stopOpacity={opacity * 0.35} />
            <Stop offset={1} stopColor={primaryGlow} stopOpacity={0} />
          </RadialGradient>
        </Defs>
        <Ellipse cx="50%" cy="55%" rx="50%" ry="48%" fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}
