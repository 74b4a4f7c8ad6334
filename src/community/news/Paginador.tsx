/*
 * Draws the page buttons, with arrows at either side and an ellipsis where pages are skipped. It
 * holds no state: the current page comes from the owner, and a tap only reports the page wanted.
 */
import { View } from 'react-native';
import { paginasAMostrar } from '@/core/changelog/paginas';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Pressable, type PressableProps } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';

type Props = { atual: number; paginas: number; aoEscolher: (pagina: number) => void };

export function Paginador({ atual, paginas, aoEscolher }: Props) {
  const t = useTranslations('novidades');
  // With one page or none there is nowhere to go, so the whole bar disappears.
  if (paginas <= 1) return null;
  // Holds page numbers, with null marking a gap. A gap takes its key from the page before it, such
  // as depois-de-1, which keeps two gaps apart. Tapping the current page reports nothing, so the
  // owner doesn't scroll for a page already shown.
  const lugares = paginasAMostrar(atual, paginas);

  return (
    <View
      role="navigation"
      aria-label={t('paginas')}
      className="flex-row flex-wrap items-center justify-center gap-1.5"
    >
      {atual > 1 && (
        <Botao texto="‹" aria-label={t('paginaAnterior')} onPress={() => aoEscolher(atual - 1)} />
      )}
      {lugares.map((n, i) =>
        n === null ? (
          <Text key={`depois-de-${lugares[i - 1]}`} aria-hidden className="px-1 text-muted">
            …
          </Text>
        ) : (
          <Botao
            key={n}
            texto={String(n)}
            aria-label={t('paginaN', { n })}
            aria-selected={n === atual}
            onPress={() => n !== atual && aoEscolher(n)}
          />
        ),
      )}
      {atual < paginas && (
        <Botao texto="›" aria-label={t('paginaSeguinte')} onPress={() => aoEscolher(atual + 1)} />
      )}
    </View>
  );
}

function Botao({ texto, ...press }: PressableProps & { texto: string }) {
  // The accessibility state also picks the colours, so the two can't disagree. The arrows don't
  // set it and keep the plain look.
  const atual = press['aria-selected'];

  return (
    <Pressable
      {...press}
      className={cn(
        'min-h-10 min-w-10 items-center justify-center rounded-full border px-2',
        atual ? 'border-primary bg-primary' : 'border-line bg-surface',
      )}
    >
      <Text className={cn('font-semibold text-sm', atual && 'text-on-primary')}>{texto}</Text>
    </Pressable>
  );
}
