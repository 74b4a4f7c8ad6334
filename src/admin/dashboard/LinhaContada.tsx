/*
 * Draws one pressable row with a name, an optional waiting time, a count badge and a chevron. The
 * queues and the funnel both use it. The count decides the look: a row with nothing in it fades,
 * whatever tone it was given, except that a 'fim' row keeps its name at full strength.
 */
import { type Href, useRouter } from 'expo-router';
import { View } from 'react-native';
import { Chevron } from '@/ui/icons/Chevron';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';

const TONS = {
  danger: { fundo: 'border-danger/20 bg-danger-tint', tinta: 'text-danger-ink' },
  gold: { fundo: 'border-gold/40 bg-gold-tint', tinta: 'text-ink' },
  fim: { fundo: 'border-transparent bg-accent-tint', tinta: 'text-accent-ink' },
  neutro: { fundo: 'border-transparent bg-surface-2', tinta: 'text-muted' },
};

type Tom = keyof typeof TONS;

/**
 * Zero and undefined both take the neutral colours but not the same text: 0 is printed as 0, while
 * undefined becomes '…' during loading and '—' afterwards. Using || in place of ?? would hide a
 * real zero.
 */
function desenharEmblema(contagem: number | undefined, tom: Tom, aCarregar: boolean) {
  const { fundo, tinta } = TONS[contagem ? tom : 'neutro'];
  return (
    <View className={cn('min-w-8 items-center rounded-full border px-2 py-1', fundo)}>
      <Text className={cn('font-bold text-sm tabular-nums', tinta)}>
        {contagem ?? (aCarregar ? '…' : '—')}
      </Text>
    </View>
  );
}

interface LinhaContadaProps {
  rotulo: string;
  /**
   * Replaces the visible texts for assistive technology, so it must carry the name, the count and
   * the wait by itself.
   */
  falado: string;
  espera: string | null;
  /**
   * Undefined means not known; pass 0 only for a count that really is zero.
   */
  contagem: number | undefined;
  tom: Tom;
  href: Href;
  aCarregar?: boolean;
}

/** A queue or a gate: its name, how long it has waited and how many are in it. */
export function LinhaContada({
  rotulo,
  falado,
  espera,
  contagem,
  tom,
  href,
  aCarregar = false,
}: LinhaContadaProps) {
  const router = useRouter();

  return (
    <Pressable
      aria-label={falado}
      escala={0.99}
      semBrilho
      onPress={() => router.push(href)}
      className="min-h-14 flex-row items-center gap-2.5 border-line border-t py-2"
    >
      <View className="flex-1">
        <Text className={cn('font-medium text-body', !contagem && tom !== 'fim' && 'text-muted')}>
          {rotulo}
        </Text>
        {espera ? <Text className="text-muted text-xs">{espera}</Text> : null}
      </View>
      {desenharEmblema(contagem, tom, aCarregar)}
      <Chevron size={14} />
    </Pressable>
  );
}
