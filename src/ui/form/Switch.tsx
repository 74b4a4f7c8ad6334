import { useId } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedStyle, withTiming } from 'react-native-reanimated';
import type { Tato } from '@/platform/haptics';
import { Pressable, type PressableProps } from '../Pressable';
import { Row } from '../Row';
import { Text } from '../Text';
import { cn } from '../theme/classes';
import { useTheme } from '../theme/ThemeProvider';
import { useLargeText } from '../theme/textScale';

const THUMB = 22;
const TRAVEL = 20;

interface SwitchProps {
  label: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
  disabled?: boolean;
  tato?: Tato;
}

function asSwitch({ label, value, onValueChange, disabled, tato }: SwitchProps): PressableProps {
  return {
    role: 'switch',
    'aria-label': label,
    'aria-checked': value,
    disabled,
    tato,
    semBrilho: true,
    onPress: () => onValueChange(!value),
  };
}

/** The switch alone; `label` is only spoken. */
export function Switch(props: SwitchProps) {
  return (
    <Pressable
      {...asSwitch(props)}
      hitSlop={8}
      className={cn('w-12 rounded-full', props.disabled && 'opacity-50')}
    >
      <Track on={props.value} />
    </Pressable>
  );
}

/** A label and a hint with a switch at the end. The whole row is the target. */
export function SwitchRow({ hint, ...props }: SwitchProps & { hint?: string }) {
  // A switch under its label must not seem to belong to the next one.
  const stacked = useLargeText();
  const hintId = useId();

  return (
    <Pressable
      {...asSwitch(props)}
      accessibilityHint={hint}
      aria-describedby={hint && hintId}
      escala={1}
      className={cn('min-h-11 justify-center', stacked && 'pb-5', props.disabled && 'opacity-50')}
    >
      <Row className="gap-4">
        <View className="shrink grow gap-0.5">
          <Text className="font-medium text-body">{props.label}</Text>
          {hint ? (
            <Text id={hintId} className="text-caption text-muted">
              {hint}
            </Text>
          ) : null}
        </View>
        <Track on={props.value} />
      </Row>
    </Pressable>
  );
}

function Track({ on }: { on: boolean }) {
  const { tokens } = useTheme();
  // A spacer grows instead of the thumb moving, so the switch mirrors with the layout.
  const spacer = useAnimatedStyle(() => ({ width: withTiming(on ? TRAVEL : 0, { duration: 160 }) }));

  return (
    <View
      className={cn(
        'h-7 w-12 flex-row items-center rounded-full px-0.75',
        on ? 'bg-primary' : 'bg-line-input',
      )}
    >
      <Animated.View style={spacer} />
      <View
        className="rounded-full shadow-sm"
        style={{ width: THUMB, height: THUMB, backgroundColor: on ? tokens.onPrimary : '#ffffff' }}
      />
    </View>
  );
}
