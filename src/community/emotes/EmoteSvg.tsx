import Svg, { Circle, Defs, Path, RadialGradient, Stop } from 'react-native-svg';
import { useIdDoGradiente } from '@/pass/art/useIdDoGradiente';
import { misturar } from '@/ui/theme/color';
import { useTheme } from '@/ui/theme/ThemeProvider';
import type { Emote } from './emotes';

export function EmoteSvg({ emote, size, brilho = false }: { emote: Emote; size: number; brilho?: boolean }) {
  const id = useIdDoGradiente();
  // The deep greens would vanish on a dark surface.
  const luz = useTheme().name === 'dark' ? 0.22 : 0;

  return (
    <Svg aria-hidden width={size} height={size} viewBox="-4 -4 32 32">
      {brilho && (
        <>
          <Defs>
            <RadialGradient id={id} cx="50%" cy="50%" r="50%">
              <Stop offset={0} stopColor={emote.brilho} stopOpacity={0.75} />
              <Stop offset={0.45} stopColor={emote.brilho} stopOpacity={0.28} />
              <Stop offset={1} stopColor={emote.brilho} stopOpacity={0} />
            </RadialGradient>
          </Defs>
          <Circle cx={12} cy={12} r={16} fill={`url(#${id})`} />
        </>
      )}
      {emote.partes.map(({ d, cor, traco }) =>
        traco ? (
          <Path
            key={d}
            d={d}
            fill="none"
            stroke={misturar(cor, '#ffffff', luz)}
            strokeWidth={traco}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        ) : (
          <Path key={d} d={d} fill={misturar(cor, '#ffffff', luz)} />
        ),
      )}
    </Svg>
  );
}
