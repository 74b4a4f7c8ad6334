import { useId } from 'react';
import { View } from 'react-native';
import Svg, { Circle, Defs, Ellipse, G, Path, RadialGradient, Rect, Stop } from 'react-native-svg';
import { misturar } from '@/ui/theme/color';
import { useTheme } from '@/ui/theme/ThemeProvider';
import type { Papel } from '../bar/separadores';

/** A client on the table and a therapist behind it. The chosen one lights up. */
export function RoleSilhouette({ active = null }: { active?: Papel | null }) {
  const { tokens } = useTheme();
  // Two screens in the stack can each hold a drawing, and a browser looks ids up across the whole page.
  const brilho = useId();
  const neutro = misturar(tokens.canvas, tokens.ink, 0.2);
  const cliente = active === 'cliente' ? tokens.bronze : neutro;
  const massagista = active === 'massagista' ? tokens.primary : neutro;
  const acesa = active === 'cliente' ? cliente : massagista;

  return (
    <View aria-hidden className="items-center">
      <Svg width={280} height={175} viewBox="20 0 320 200">
        <Defs>
          <RadialGradient id={brilho} cx="50%" cy="50%" r="50%">
            <Stop offset={0} stopColor={acesa} stopOpacity={0.5} />
            <Stop offset={1} stopColor={acesa} stopOpacity={0} />
          </RadialGradient>
        </Defs>
        {active === 'cliente' && <Ellipse cx={210} cy={104} rx={120} ry={44} fill={`url(#${brilho})`} />}
        {active === 'massagista' && <Ellipse cx={180} cy={66} rx={70} ry={62} fill={`url(#${brilho})`} />}
        <G fill={misturar(tokens.canvas, tokens.ink, 0.13)}>
          <Rect x={92} y={120} width={216} height={19} rx={9.5} />
          <Rect x={105} y={138} width={12} height={46} rx={6} />
          <Rect x={285} y={138} width={12} height={46} rx={6} />
        </G>
        <G fill={cliente}>
          <Circle cx={126} cy={106} r={12} />
          <Path d="M139 107C152 95 178 91 199 95C228 100 258 109 293 113L298 118H139Z" />
        </G>
        <G fill={massagista}>
          <Path d="M152 72C152 57 208 57 208 72L196 88H164Z" />
          <Circle cx={180} cy={39} r={15} />
          <Path
            d="M163 78C156 87 161 94 170 97M197 78C204 87 199 94 190 97"
            fill="none"
            stroke={massagista}
            strokeWidth={11}
            strokeLinecap="round"
          />
          <Circle cx={169} cy={98} r={6} />
          <Circle cx={191} cy={98} r={6} />
        </G>
      </Svg>
    </View>
  );
}
