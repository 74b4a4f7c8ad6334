import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Pressable } from './Pressable';
import { cn } from './theme/classes';
import { ESPACO, type Espaco, RAIO, RESPIRO, type Respiro } from './theme/scales';

const TONES = {
  superficie: 'border-line bg-surface',
  fundo: 'border-line bg-surface-2',
  destaque: 'border-primary/25 bg-primary-tint',
  perigo: 'border-danger/40 bg-danger-tint',
  vivo: 'border-accent/30 bg-accent-tint',
  ouro: 'border-gold/40 bg-gold-tint',
};

export type CaixaTom = keyof typeof TONES;

interface CaixaProps {
  children?: ReactNode;
  espaco?: Espaco;
  respiro?: Respiro;
  tom?: CaixaTom;
  /** Children in a row, centred across it. */
  linha?: boolean;
  /** Children clipped to the rounded shape. */
  recorta?: boolean;
  destacado?: boolean;
  onPress?: () => void;
  /** What the box is called as a button. */
  'aria-label'?: string;
  style?: StyleProp<ViewStyle>;
}

/** The flat, bordered box. `Card` is its raised sibling. */
export function Caixa({
  children,
  espaco = 'normal',
  respiro = 'normal',
  tom = 'superficie',
  linha,
  recorta,
  destacado,
  onPress,
  'aria-label': label,
  style,
}: CaixaProps) {
  const box = (
    <View
      className={cn(
        'border',
        TONES[tom],
        destacado && 'border-[1.5px] border-primary/25',
        linha && 'flex-row items-center',
        recorta && 'overflow-hidden',
      )}
      style={[{ borderRadius: RAIO, padding: ESPACO[espaco], gap: RESPIRO[respiro] }, style]}
    >
      {children}
    </View>
  );

  if (!onPress) return box;
  return (
    <Pressable escala={0.99} aria-label={label} onPress={onPress} className="rounded-2xl">
      {box}
    </Pressable>
  );
}
