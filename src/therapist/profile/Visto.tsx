/*
 * Draws a tick box from `marcado` alone. It handles no press and sets no role, so the row around
 * it must do both and expose the checked state.
 */
import { View } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** The tick box of a row that is itself the checkbox. */
export function Visto({ marcado }: { marcado: boolean }) {
  const { tokens } = useTheme();

  return (
    <View
      className={cn(
        'size-5.5 items-center justify-center rounded-md border-[1.5px]',
        marcado ? 'border-primary bg-primary' : 'border-line-input bg-surface',
      )}
    >
      {marcado && <Icon name="visto" size={14} strokeWidth={3} color={tokens.onPrimary} />}
    </View>
  );
}
