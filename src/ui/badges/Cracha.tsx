import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/icons';
import { Text } from '../Text';
import { useTheme } from '../theme/ThemeProvider';

const TONES = {
  confirmado: { pill: 'border-primary/24 bg-primary-tint', ink: 'primaryInk' },
  feito: { pill: 'border-accent/24 bg-accent-tint', ink: 'accentInk' },
  espera: { pill: 'border-bronze/24 bg-bronze-tint', ink: 'bronzeInk' },
  premium: { pill: 'border-gold/36 bg-gold-tint', ink: 'bronzeInk' },
  alerta: { pill: 'border-danger/24 bg-danger-tint', ink: 'dangerInk' },
  neutro: { pill: 'border-line bg-surface-2', ink: 'muted' },
} as const;

const SIZES = {
  sm: {
    pill: { gap: 4, paddingHorizontal: 8, paddingVertical: 2 },
    icon: 11,
    text: { fontSize: 11, lineHeight: 15 },
  },
  md: {
    pill: { gap: 5, paddingHorizontal: 10, paddingVertical: 3.5 },
    icon: 12.5,
    text: { fontSize: 12, lineHeight: 17 },
  },
};

export type CrachaTom = keyof typeof TONES;
export type CrachaTamanho = keyof typeof SIZES;

interface CrachaProps {
  children?: ReactNode;
  tom?: CrachaTom;
  icone?: IconName;
  tamanho?: CrachaTamanho;
  /** Follows the text inside the pill, such as a logo. */
  sufixo?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

const isText = (node: ReactNode): boolean =>
  Array.isArray(node) ? node.every(isText) : typeof node === 'string' || typeof node === 'number';

/** The pill that marks a person or a state. */
export function Cracha({ children, tom = 'neutro', icone, tamanho = 'md', sufixo, style }: CrachaProps) {
  const { tokens } = useTheme();
  const tone = TONES[tom] ?? TONES.neutro;
  const size = SIZES[tamanho];
  const color = tokens[tone.ink];

  return (
    <View
      className={`max-w-full flex-row items-center self-start rounded-full border ${tone.pill}`}
      style={[size.pill, style]}
    >
      <Icon name={icone} size={size.icon} color={color} />
      {isText(children) ? (
        <Text className="shrink font-semibold" style={[size.text, { color, letterSpacing: 0.1 }]}>
          {children}
        </Text>
      ) : (
        children
      )}
      {sufixo}
    </View>
  );
}

export function FilaDeCrachas({ children, style }: Pick<CrachaProps, 'children' | 'style'>) {
  return (
    <View className="flex-row flex-wrap items-center gap-1.5" style={style}>
      {children}
    </View>
  );
}
