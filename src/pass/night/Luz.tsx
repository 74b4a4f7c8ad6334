import { View } from 'react-native';
import Svg, { Defs, RadialGradient, Rect, Stop } from 'react-native-svg';
import { useIdDoGradiente } from '../art/useIdDoGradiente';

type Paragem = { em: number; opacidade: number; cor?: string };

export interface LuzProps {
  cor: string;
  opacidade: number;
  /** The centre and the reach, in per cent of the parent. */
  x?: number;
  y?: number;
  raio?: number;
  /** One more stop on the way out, `em` 0 to 1 of the reach. */
  meio?: Paragem;
}

/** A radial light over its parent, fading to nothing. */
export function Luz({ cor, opacidade, x = 50, y = 50, raio = 50, meio }: LuzProps) {
  const id = useIdDoGradiente();
  const paragens: Paragem[] = [
    { em: 0, opacidade },
    ...(meio ? [meio] : []),
    { em: 1, opacidade: 0, cor: meio?.cor },
  ];

  return (
    <View aria-hidden className="pointer-events-none absolute inset-0">
      <Svg width="100%" height="100%">
        <Defs>
          <RadialGradient id={id} cx={`${x}%`} cy={`${y}%`} r={`${raio}%`}>
            {paragens.map((paragem) => (
              <Stop
                key={paragem.em}
                offset={paragem.em}
                stopColor={paragem.cor ?? cor}
                stopOpacity={paragem.opacidade}
              />
            ))}
          </RadialGradient>
        </Defs>
        <Rect width="100%" height="100%" fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}
