import { View } from 'react-native';
import Svg, { Ellipse } from 'react-native-svg';
import type { MolduraItem } from '@/rules/pass/molduras';

interface JoiaProps {
  forma: Exclude<MolduraItem['joia'], 'nenhuma'>;
  cor: string;
  tamanho: number;
}

const INCLINACAO_DAS_PETALAS = [-25, 25];

function Lotus({ cor, tamanho }: Omit<JoiaProps, 'forma'>) {
  const largura = tamanho + 4;
  const centro = { cx: largura / 2, cy: tamanho / 2 };
  return (
    <Svg width={largura} height={tamanho}>
      {INCLINACAO_DAS_PETALAS.map((graus) => (
        <Ellipse
          key={graus}
          {...centro}
          rx={tamanho / 2}
          ry={tamanho * 0.3}
          fill={cor}
          transform={`rotate(${graus} ${centro.cx} ${centro.cy})`}
        />
      ))}
    </Svg>
  );
}

/** The jewel that hangs half below a frame. */
export function Joia({ forma, cor, tamanho }: JoiaProps) {
  return (
    <View
      aria-hidden
      className="pointer-events-none absolute inset-x-0 items-center"
      style={{ bottom: -tamanho / 2 }}
    >
      {forma === 'lotus' ? (
        <Lotus cor={cor} tamanho={tamanho} />
      ) : (
        <View
          className="border-[1.5px] border-canvas"
          style={[
            { width: tamanho, height: tamanho, backgroundColor: cor },
            forma === 'gota'
              ? { borderRadius: tamanho / 2 }
              : { borderRadius: 2, transform: [{ rotate: '45deg' }] },
          ]}
        />
      )}
    </View>
  );
}
