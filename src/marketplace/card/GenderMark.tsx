import { View } from 'react-native';
import { spokenAs } from '@/platform/accessibility/spokenAs';
import { isGender } from '@/rules/records/massagista';
import { Icon } from '@/ui/icons/Icon';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';

const MARCAS = {
  feminino: { circulo: 'border-bronze bg-bronze-tint', icon: 'venus', ink: 'bronzeInk' },
  masculino: { circulo: 'border-primary bg-primary-tint', icon: 'marte', ink: 'primaryInk' },
} as const;

interface GenderMarkProps {
  gender: string | null | undefined;
  /** The spoken label, already translated. */
  label: string;
  size?: number;
}

export function GenderMark({ gender, label, size = 14 }: GenderMarkProps) {
  const { tokens } = useTheme();
  if (!isGender(gender)) return null;
  const { circulo, icon, ink } = MARCAS[gender];

  return (
    <View
      {...spokenAs(label)}
      className={cn('size-5.5 items-center justify-center rounded-full border', circulo)}
    >
      <Icon name={icon} size={size} color={tokens[ink]} />
    </View>
  );
}
