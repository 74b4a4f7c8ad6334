import { useId } from 'react';
import Svg, { Circle, Defs, Path, RadialGradient, Rect, Stop } from 'react-native-svg';
import marcas from '../generated/brandMarks.json';

const { facebook: CAMINHO_FACEBOOK, instagram: CAMINHO_INSTAGRAM } = marcas;
const COR_FACEBOOK = '#0866FF';
const GRADIENTE_INSTAGRAM = [
  { offset: '0', cor: '#FDF497' },
  { offset: '0.26', cor: '#FD5949' },
  { offset: '0.6', cor: '#D6249F' },
  { offset: '1', cor: '#285AEB' },
];

/** A social network's mark in its own colours; nothing for an unknown network. */
export function MarcaSocial({ rede, size = 44 }: { rede: string; size?: number }) {
  const id = `instagram${useId()}`;
  const caixa = { width: size, height: size, viewBox: '0 0 24 24' };

  if (rede === 'Facebook') {
    return (
      <Svg {...caixa}>
        <Circle cx={12} cy={12} r={12} fill="#ffffff" />
        <Path d={CAMINHO_FACEBOOK} fill={COR_FACEBOOK} />
      </Svg>
    );
  }
  if (rede !== 'Instagram') return null;

  return (
    <Svg {...caixa}>
      <Defs>
        <RadialGradient id={id} cx="30%" cy="107%" r="150%">
          {GRADIENTE_INSTAGRAM.map(({ offset, cor }) => (
            <Stop key={offset} offset={offset} stopColor={cor} />
          ))}
        </RadialGradient>
      </Defs>
      <Rect width={24} height={24} rx={7} fill={`url(#${id})`} />
      <Path d={CAMINHO_INSTAGRAM} fill="#ffffff" transform="translate(3.6 3.6) scale(0.7)" />
    </Svg>
  );
}
