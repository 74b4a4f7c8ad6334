import { useRouter } from 'expo-router';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';

interface NomeDaPessoaProps {
  nome: string;
  /** Makes the name a link to that therapist's page. */
  massagistaId?: string | null;
  rotulo?: string;
  className?: string;
}

export function NomeDaPessoa({
  nome,
  massagistaId,
  rotulo = `Abrir o perfil de ${nome}`,
  className = 'font-display text-base',
}: NomeDaPessoaProps) {
  const router = useRouter();
  if (!massagistaId) return <Text className={cn('shrink', className)}>{nome}</Text>;

  return (
    <Pressable
      role="link"
      aria-label={rotulo}
      semBrilho
      hitSlop={12}
      className="shrink"
      onPress={() => router.push(`/cliente/massagista/${massagistaId}`)}
    >
      <Text className={cn(className, 'text-primary-ink underline')}>{nome}</Text>
    </Pressable>
  );
}
