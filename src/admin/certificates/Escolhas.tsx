import { View } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface EscolhasProps<T> {
  legenda: string;
  /** The group's spoken name, when it is not the caption. */
  rotulo?: string;
  valores: readonly T[];
  textoDe: (valor: T) => string;
  escolhido: T | null;
  onEscolher: (valor: T) => void;
}

export function Escolhas<T extends string>({
  legenda,
  rotulo,
  valores,
  textoDe,
  escolhido,
  onEscolher,
}: EscolhasProps<T>) {
  const { tokens } = useTheme();

  return (
    <View role="radiogroup" aria-label={rotulo ?? legenda} className="gap-1.5">
      <Text className="font-medium text-sm">{legenda}</Text>
      {valores.map((valor) => (
        <Pressable
          key={valor}
          role="radio"
          aria-checked={valor === escolhido}
          aria-label={textoDe(valor)}
          tato="leve"
          escala={0.99}
          onPress={() => onEscolher(valor)}
          className={cn(
            'min-h-11 flex-row items-center gap-2.5 rounded-xl border px-3 py-2',
            valor === escolhido ? 'border-primary bg-primary-tint' : 'border-line',
          )}
        >
          {valor === escolhido ? (
            <Icon name="vistoCirculo" size={20} color={tokens.primary} />
          ) : (
            <View className="m-px size-4.5 rounded-full border-[1.5px] border-line-input" />
          )}
          <Text className="flex-1 text-sm">{textoDe(valor)}</Text>
        </Pressable>
      ))}
    </View>
  );
}
