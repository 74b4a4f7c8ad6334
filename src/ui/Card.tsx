import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Pressable, type PressableProps } from './Pressable';
import { EdgeSurface, type Tinta } from './surfaces/EdgeSurface';
import { softShadow } from './surfaces/softShadow';
import { cn } from './theme/classes';
import { ESPACO, type Espaco, RESPIRO, type Respiro } from './theme/scales';
import { useTheme } from './theme/ThemeProvider';

/** With `onPress` it takes what any button does. */
interface CardProps extends Pick<PressableProps, 'aria-label' | 'aria-busy' | 'disabled' | 'onPressIn'> {
  children?: ReactNode;
  espaco?: Espaco;
  respiro?: Respiro;
  /** Children in a row: centred across it, or stretched. */
  linha?: boolean | 'estica';
  destacado?: boolean;
  /** The frosted look, optionally washed with `tinta`. */
  vidro?: boolean;
  tinta?: Tinta;
  justifica?: 'entre' | 'centro';
  /** Grows to fill the free space. */
  enche?: boolean;
  onPress?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The raised block of content. */
export function Card({
  children,
  espaco = 'normal',
  respiro = 'normal',
  linha,
  destacado,
  vidro,
  tinta,
  justifica,
  enche,
  onPress,
  style,
  ...touch
}: CardProps) {
  const isDark = useTheme().name === 'dark';
  const surface = (
    <EdgeSurface
      vidro={vidro}
      tinta={tinta}
      shadow={!onPress}
      bordaEscura={destacado ? 'transparent' : undefined}
      style={[enche && { flexGrow: 1 }, style]}
      innerStyle={{ padding: ESPACO[espaco], gap: RESPIRO[respiro] }}
      innerClassName={cn(
        linha && 'flex-row',
        linha === true && 'items-center',
        destacado && 'border-[1.5px] border-primary/35',
        justifica === 'entre' && 'justify-between',
        justifica === 'centro' && 'justify-center',
        enche && 'grow',
      )}
    >
      {children}
    </EdgeSurface>
  );

  if (!onPress) return surface;
  return (
    <Pressable
      escala={0.99}
      onPress={onPress}
      className={cn('rounded-2xl', enche && 'grow')}
      style={softShadow(isDark)}
      {...touch}
    >
      {surface}
    </Pressable>
  );
}
