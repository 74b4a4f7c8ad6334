import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { Text } from '@/ui/Text';
import type { Metal } from '../appearance/metais';
import { GradienteDoMetal } from './GradienteDoMetal';
import { useIdDoGradiente } from './useIdDoGradiente';

interface MedalhaProps {
  metal: Metal;
  nivel: number | string;
  tamanho?: number;
}

/** A metal coin with a number on it. */
export function Medalha({ metal, nivel, tamanho = 30 }: MedalhaProps) {
  const id = useIdDoGradiente();
  const raio = tamanho / 2;

  return (
    <View className="items-center justify-center" style={{ width: tamanho, height: tamanho }}>
      <Svg aria-hidden width={tamanho} height={tamanho} style={StyleSheet.absoluteFill}>
        <GradienteDoMetal id={id} metal={metal} recuo={0.15} />
        <Circle
          cx={raio}
          cy={raio}
          r={raio - 1}
          fill={`url(#${id})`}
          stroke={metal.escuro}
          strokeWidth={1.5}
        />
        <Circle cx={raio} cy={raio} r={raio - 4} fill="none" stroke={metal.claro} strokeOpacity={0.75} />
      </Svg>
      <Text
        allowFontScaling={false}
        style={{ color: metal.tinta, fontSize: tamanho * 0.42, fontWeight: '800' }}
      >
        {nivel}
      </Text>
    </View>
  );
}
