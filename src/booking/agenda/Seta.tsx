import { Chevron } from '@/ui/icons/Chevron';
import { Pressable } from '@/ui/Pressable';
import { cn } from '@/ui/theme/classes';

interface SetaProps {
  direcao: 'anterior' | 'seguinte';
  rotulo: string;
  onPress: () => void;
  /** Without fill or border. */
  nua?: boolean;
}

export function Seta({ direcao, rotulo, onPress, nua = false }: SetaProps) {
  return (
    <Pressable
      aria-label={rotulo}
      tato="medio"
      onPress={onPress}
      className={cn(
        'size-11 items-center justify-center rounded-full',
        !nua && 'border border-line-strong/40 bg-surface-2/35',
      )}
    >
      <Chevron back={direcao === 'anterior'} size={18} />
    </Pressable>
  );
}
