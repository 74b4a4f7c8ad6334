import { LinearGradient } from 'expo-linear-gradient';
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle, Defs, RadialGradient, Stop } from 'react-native-svg';
import { cn } from '@/ui/theme/classes';

/** A diagonal wash that fills its parent. */
export function Aguada({ cores }: { cores: readonly [string, string, ...string[]] }) {
  return (
    <LinearGradient
      colors={cores}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
      style={StyleSheet.absoluteFill}
    />
  );
}

/** A round light that fades to nothing at its rim, placed by `className`. */
export function Aura({ cor, diametro, className }: { cor: string; diametro: number; className?: string }) {
  const id = `aura${useId()}`;

  return (
    <View aria-hidden className={cn('pointer-events-none absolute', className)}>
      <Svg width={diametro} height={diametro}>
        <Defs>
          <RadialGradient id={id} cx="50%" cy="50%" r="50%">
            <Stop offset={0} stopColor={cor} />
            <Stop offset={1} stopColor={cor} stopOpacity={0} />
          </RadialGradient>
        </Defs>
        <Circle cx="50%" cy="50%" r={diametro / 2} fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}

/** Darkens the foot of a picture, so that white text reads over it. */
export function Sombra({
  altura,
  opacidades,
}: {
  altura: number;
  opacidades: readonly [number, ...number[]];
}) {
  const preto = (opacidade: number) => `rgba(0,0,0,${opacidade})`;
  const [primeira, ...outras] = opacidades;

  return (
    <LinearGradient
      colors={[preto(0), preto(primeira), ...outras.map(preto)]}
      style={{ position: 'absolute', left: 0, right: 0, bottom: 0, height: altura }}
    />
  );
}
