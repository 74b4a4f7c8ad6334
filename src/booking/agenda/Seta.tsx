/*
 * Draws a round chevron button for stepping back or forward, used by both the month header and the
 * day panel.
 */
import { Chevron } from '@/ui/icons/Chevron';
import { Pressable } from '@/ui/Pressable';
import { cn } from '@/ui/theme/classes';

interface SetaProps {
  direcao: 'anterior' | 'seguinte';
  /**
   * The button shows only a chevron, so this label is the name a screen reader has for it.
   */
  rotulo: string;
  onPress: () => void;
  disabled?: boolean;
  /** Without fill or border. */
  nua?: boolean;
}

export function Seta({ direcao, rotulo, onPress, disabled, nua = false }: SetaProps) {
  return (
    <Pressable
      aria-label={rotulo}
      tato="medio"
      disabled={disabled}
      onPress={onPress}
      className={cn(
        'size-11 items-center justify-center rounded-full',
        !nua && 'border border-line-strong/40 bg-surface-2/35',
        disabled && 'opacity-50',
      )}
    >
      <Chevron back={direcao === 'anterior'} size={18} />
    </Pressable>
  );
}
