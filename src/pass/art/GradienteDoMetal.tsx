import { Defs, LinearGradient, Stop } from 'react-native-svg';
import { type Metal, paragensDoMetal } from '../appearance/metais';

interface GradienteDoMetalProps {
  id: string;
  metal: Metal;
  /** How far in from the corners it starts and ends, 0 to 1: more is steeper. */
  recuo?: number;
}

export function GradienteDoMetal({ id, metal, recuo = 0 }: GradienteDoMetalProps) {
  const { colors, locations } = paragensDoMetal(metal);
  return (
    <Defs>
      <LinearGradient id={id} x1={recuo} y1={0} x2={1 - recuo} y2={1}>
        {locations.map((offset, i) => (
          <Stop key={offset} offset={offset} stopColor={colors[i]} />
        ))}
      </LinearGradient>
    </Defs>
  );
}
