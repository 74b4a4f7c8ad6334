import { useTranslations } from '@/core/i18n/useTranslations';
import { eur } from '@/rules/money/eur';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { type DinheiroProps, useLiquido } from './useLiquido';

export interface FicaContigoProps extends DinheiroProps {
  /** Replaces the computed net, as when the amount really sent is known. */
  liquido?: number | null;
  destaque?: boolean;
  className?: string;
}

export function FicaContigo({ liquido, destaque = false, className, ...dinheiro }: FicaContigoProps) {
  const t = useTranslations('dinheiro');
  const calculado = useLiquido(dinheiro);

  return (
    <Text className={cn('text-muted', destaque ? 'text-base' : 'text-sm', className)}>
      {t.rich('ficaContigo', {
        valor: eur(liquido ?? calculado),
        v: (valor) => (
          <Text className={cn('text-gold-ink', destaque ? 'font-display text-xl' : 'font-semibold')}>
            {valor}
          </Text>
        ),
      })}
    </Text>
  );
}

/** The quiet form, for under a price option or on a session's row. */
export function FicaContigoAprox({ className, ...dinheiro }: DinheiroProps & { className?: string }) {
  const t = useTranslations('dinheiro');
  const liquido = useLiquido(dinheiro);

  return (
    <Text className={cn('text-gold-ink text-xs', className)}>
      {t('ficaContigoAprox', { valor: eur(liquido) })}
    </Text>
  );
}
