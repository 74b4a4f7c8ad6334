import { Pressable } from '../Pressable';
import { Text } from '../Text';
import { cn } from '../theme/classes';
import { useChipRef } from './ChipRail';

interface FichaDeEscolhaProps {
  rotulo: string;
  escolhida: boolean;
  onEscolher: () => void;
  /** The spoken label, when it should say more than `rotulo`. */
  rotuloLeitor?: string;
}

/** A single-choice chip for filters and pickers. */
export function FichaDeEscolha({ rotulo, escolhida, onEscolher, rotuloLeitor }: FichaDeEscolhaProps) {
  const ref = useChipRef(escolhida);

  return (
    <Pressable
      ref={ref}
      role="radio"
      aria-checked={escolhida}
      aria-label={rotuloLeitor ?? rotulo}
      onPress={() => onEscolher()}
      className={cn(
        'min-h-11 max-w-full justify-center rounded-full border px-4',
        escolhida ? 'border-primary bg-primary' : 'border-line-input bg-surface',
      )}
    >
      <Text className={cn('font-medium text-sm', escolhida && 'text-on-primary')}>{rotulo}</Text>
    </Pressable>
  );
}
