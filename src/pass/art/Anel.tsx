import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import type { Metal } from '../appearance/metais';
import { GradienteDoMetal } from './GradienteDoMetal';
import { useIdDoGradiente } from './useIdDoGradiente';

interface AnelProps {
  metal: Metal;
  /** The outer diameter. */
  tamanho: number;
  espessura: number;
  children: ReactNode;
}

/** A metal ring; its content is clipped to the hole. */
export function Anel({ metal, tamanho, espessura, children }: AnelProps) {
  const id = useIdDoGradiente();
  const raio = tamanho / 2;
  const furo = tamanho - 2 * espessura;
  const aro = { cx: raio, cy: raio, fill: 'none' };

  return (
    <View className="items-center justify-center" style={{ width: tamanho, height: tamanho }}>
      <Svg aria-hidden width={tamanho} height={tamanho} style={StyleSheet.absoluteFill}>
        <GradienteDoMetal id={id} metal={metal} />
        <Circle {...aro} r={raio - espessura / 2} stroke={`url(#${id})`} strokeWidth={espessura} />
        <Circle {...aro} r={raio - espessura + 0.5} stroke={metal.escuro} strokeOpacity={0.55} />
        <Circle {...aro} r={raio - 0.5} stroke={metal.claro} strokeOpacity={0.7} />
      </Svg>
      <View
        className="items-center justify-center overflow-hidden rounded-full"
        style={{ width: furo, height: furo }}
      >
        {children}
      </View>
    </View>
  );
}
