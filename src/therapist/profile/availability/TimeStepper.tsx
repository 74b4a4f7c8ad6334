import { View } from 'react-native';
import { STEP } from '@/rules/slots/janelas';
import { toMinutes } from '@/rules/time/calendario';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { MAIS, MENOS } from '../sinais';

const MINUTES_IN_A_DAY = 24 * 60;
const ACTIONS = [{ name: 'increment' }, { name: 'decrement' }];

/** By a screen reader's action or by a key. */
const DELTAS: Partial<Record<string, number>> = {
  increment: STEP,
  decrement: -STEP,
  ArrowUp: STEP,
  ArrowDown: -STEP,
};

interface TimeStepperProps {
  /** HH:MM. */
  value: string;
  label: string;
  onStep: (delta: number) => void;
}

/** To a screen reader this is one adjustable element, so its two buttons are hidden from it. */
export function TimeStepper({ value, label, onStep }: TimeStepperProps) {
  const { tokens } = useTheme();

  function adjust(command: string, event: { preventDefault(): void }) {
    const delta = DELTAS[command];
    if (!delta) return;
    event.preventDefault();
    onStep(delta);
  }

  const button = (delta: number) => (
    <Pressable
      role="none"
      aria-hidden
      tabIndex={-1}
      hitSlop={{ left: 4, right: 4 }}
      escala={0.85}
      onPress={() => onStep(delta)}
      className="h-11 w-9 shrink items-center justify-center"
    >
      <Icon def={delta > 0 ? MAIS : MENOS} size={16} strokeWidth={2.2} color={tokens.primaryInk} />
    </Pressable>
  );

  return (
    <View
      accessible
      // iOS lets nobody adjust a `role="slider"`.
      accessibilityRole="adjustable"
      tabIndex={0}
      aria-label={label}
      aria-valuetext={value}
      aria-valuenow={toMinutes(value)}
      aria-valuemin={0}
      aria-valuemax={MINUTES_IN_A_DAY}
      accessibilityActions={ACTIONS}
      onAccessibilityAction={(event) => adjust(event.nativeEvent.actionName, event)}
      onKeyDown={(event) => adjust(event.nativeEvent.key, event)}
      className="shrink flex-row items-center rounded-xl border border-line-input bg-surface"
    >
      {button(-STEP)}
      <Text className="min-w-12 text-center font-semibold text-body tabular-nums">{value}</Text>
      {button(STEP)}
    </View>
  );
}
