import { Card } from '@/ui/Card';
import { Chevron } from '@/ui/icons/Chevron';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** Labels tell the rows apart, so no two may be alike. */
export function ListaDeLigacoes({ itens }: { itens: readonly { rotulo: string; aoTocar: () => void }[] }) {
  const { tokens } = useTheme();

  return (
    <Card espaco="nenhum" respiro="nenhum">
      {itens.map(({ rotulo, aoTocar }, index) => (
        <Pressable
          key={rotulo}
          role="link"
          aria-label={rotulo}
          escala={0.99}
          onPress={() => aoTocar()}
          className={cn(
            'min-h-13 flex-row items-center gap-3 px-4 py-2',
            index > 0 && 'border-line border-t',
          )}
        >
          <Text className="flex-1 text-body">{rotulo}</Text>
          <Chevron color={tokens.lineInput} />
        </Pressable>
      ))}
    </Card>
  );
}
