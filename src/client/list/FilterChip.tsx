import type { Gender } from '@/rules/records/massagista';
import { useChipRef } from '@/ui/form/ChipRail';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';

const MARCAS = {
  feminino: { icone: 'venus', cor: 'bronzeInk' },
  masculino: { icone: 'marte', cor: 'primaryInk' },
} as const;

interface FilterChipProps {
  label: string;
  /** Left out for a chip that acts instead of choosing. */
  active?: boolean;
  /** For a chip that shows or hides more of them. */
  opens?: boolean;
  onPress: () => void;
  marca?: Gender;
}

export function FilterChip({ label, active, opens, onPress, marca }: FilterChipProps) {
  const { tokens } = useTheme();
  const ref = useChipRef(active);

  return (
    <Pressable
      ref={ref}
      {...{ [opens ? 'aria-expanded' : 'aria-selected']: active }}
      escala={0.95}
      hitSlop={4}
      redondo={false}
      onPress={() => onPress()}
      className={cn(
        'min-h-9 max-w-full flex-row items-center gap-1.5 rounded-full border px-3',
        active ? 'border-primary bg-primary' : 'border-line bg-surface',
      )}
    >
      {marca && (
        <Icon name={MARCAS[marca].icone} size={14} color={tokens[active ? 'onPrimary' : MARCAS[marca].cor]} />
      )}
      <Text className={cn('shrink text-caption', active && 'font-semibold text-on-primary')}>{label}</Text>
    </Pressable>
  );
}
