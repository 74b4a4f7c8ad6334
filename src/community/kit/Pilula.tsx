import { useChipRef } from '@/ui/form/ChipRail';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';

interface PilulaProps {
  rotulo: string;
  /** Left out for a pill that only acts. */
  activa?: boolean;
  /** One of a radio group, and not a button. */
  radio?: boolean;
  aoTocar: () => void;
}

export function Pilula({ rotulo, activa, radio = false, aoTocar }: PilulaProps) {
  const ref = useChipRef(activa);

  return (
    <Pressable
      ref={ref}
      {...(radio ? { role: 'radio', 'aria-checked': activa } : { 'aria-selected': activa })}
      hitSlop={{ top: 4, bottom: 4 }}
      redondo={false}
      onPress={() => aoTocar()}
      className={cn(
        'min-h-9 max-w-full justify-center overflow-hidden rounded-full border px-3.5',
        activa ? 'border-ink bg-ink' : 'border-line-input/45',
      )}
    >
      <Text className={cn('font-medium text-caption', activa ? 'text-canvas' : 'text-muted')}>{rotulo}</Text>
    </Pressable>
  );
}
