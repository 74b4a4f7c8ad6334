import { LinearGradient } from 'expo-linear-gradient';
import { type ReactNode, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import type { Tato } from '@/platform/haptics';
import { Sheen } from './motion/Sheen';
import { Pressable, type PressableProps } from './Pressable';
import { EdgeSurface } from './surfaces/EdgeSurface';
import { Glow } from './surfaces/Glow';
import { Text } from './Text';
import { cn } from './theme/classes';
import { alfa } from './theme/color';
import { useTheme } from './theme/ThemeProvider';

const VARIANTS = {
  primary: { ink: 'text-on-primary', tato: 'medio' },
  secondary: { ink: 'text-ink', tato: 'leve' },
  ghost: { ink: 'text-muted', tato: 'leve' },
  danger: { ink: 'text-danger', tato: 'forte' },
} as const;

export type ButtonVariant = keyof typeof VARIANTS;

const CONTENT_ROW = 'min-h-12 flex-row items-center justify-center px-5 py-1.5';

interface ButtonProps {
  label: string;
  onPress: () => unknown;
  onPressIn?: PressableProps['onPressIn'];
  variant?: ButtonVariant;
  tato?: Tato;
  loading?: boolean;
  disabled?: boolean;
  /** The spoken label, when it should say more than `label`. */
  rotulo?: string;
  /** A primary button without glow, shadow or sheen, for where several stand together. */
  calmo?: boolean;
}

export function Button({
  label,
  onPress,
  onPressIn,
  variant = 'primary',
  tato,
  loading = false,
  disabled = false,
  rotulo,
  calmo = false,
}: ButtonProps) {
  const { tokens } = useTheme();
  const inert = disabled || loading;
  const press: PressableProps = {
    'aria-label': rotulo ?? label,
    'aria-busy': loading,
    disabled: inert,
    tato: tato ?? VARIANTS[variant].tato,
    onPress: () => onPress(),
    onPressIn,
  };
  const content = loading ? (
    <ActivityIndicator aria-hidden color={variant === 'primary' ? tokens.onPrimary : tokens.primary} />
  ) : (
    <Text className={cn('shrink text-center font-semibold text-base', VARIANTS[variant].ink)}>{label}</Text>
  );

  if (variant === 'primary') {
    return (
      <PrimaryBody press={press} dimmed={disabled} raised={!disabled && !calmo} lively={!inert && !calmo}>
        {content}
      </PrimaryBody>
    );
  }

  if (variant === 'secondary') {
    return (
      <Pressable
        {...press}
        redondo={false}
        className={cn('overflow-hidden rounded-full', inert && 'opacity-50')}
      >
        <EdgeSurface
          radius={999}
          shadow={false}
          bordaEscura={tokens.lineInput}
          innerClassName={cn(CONTENT_ROW, 'min-h-11.5')}
        >
          {content}
        </EdgeSurface>
      </Pressable>
    );
  }

  return (
    <Pressable
      {...press}
      className={cn(
        CONTENT_ROW,
        'rounded-full',
        variant === 'danger' && 'border border-danger',
        inert && 'opacity-50',
      )}
    >
      {content}
    </Pressable>
  );
}

interface PrimaryBodyProps {
  press: PressableProps;
  dimmed: boolean;
  raised: boolean;
  lively: boolean;
  children: ReactNode;
}

function PrimaryBody({ press, dimmed, raised, lively, children }: PrimaryBodyProps) {
  const { name, tokens } = useTheme();
  const [width, setWidth] = useState(0);
  const isDark = name === 'dark';

  return (
    <View>
      {lively && <Glow opacity={isDark ? 0.55 : 0.45} />}
      <View
        className={cn('rounded-full bg-primary', dimmed && 'opacity-50')}
        style={raised && { boxShadow: `0 4px 12px ${alfa(tokens.primaryGlow, isDark ? 0.45 : 0.55)}` }}
      >
        <Pressable
          {...press}
          redondo={false}
          className={cn(CONTENT_ROW, 'overflow-hidden rounded-full')}
          onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
        >
          <LinearGradient colors={[tokens.primary, tokens.primaryHover]} style={StyleSheet.absoluteFill} />
          <View className="absolute inset-x-3 top-0 h-px bg-white/28" />
          {lively && width > 0 && <Sheen width={width} />}
          {children}
        </Pressable>
      </View>
    </View>
  );
}
