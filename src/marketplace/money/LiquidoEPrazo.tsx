import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { eur } from '@/rules/money/eur';
import { numero } from '@/rules/money/numero';
import type { PayoutOption } from '@/rules/money/payout';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useOpcaoDeRecebimento } from './dinheiroDoPerfil';
import { FicaContigo, type FicaContigoProps } from './FicaContigo';

function usePrazo(opcao?: PayoutOption): string {
  const t = useTranslations('dinheiro');
  const opcaoAtual = useOpcaoDeRecebimento();
  return t(`prazo.${opcao ?? opcaoAtual}`);
}

/** What the therapist keeps and when it arrives; with `mostrarBruto`, also what the client pays. */
export function LiquidoEPrazo({
  mostrarBruto = false,
  className,
  ...dinheiro
}: FicaContigoProps & { mostrarBruto?: boolean }) {
  const t = useTranslations('dinheiro');
  const prazo = usePrazo(dinheiro.opcao);
  const bruto = t('clientePaga', { valor: eur(dinheiro.preco + numero(dinheiro.deslocacao)) });

  return (
    <View className={cn('gap-0.5', className)}>
      <FicaContigo {...dinheiro} />
      <Text className="text-muted text-xs">{mostrarBruto ? `${bruto} · ${prazo}` : prazo}</Text>
    </View>
  );
}

export function PrazoDoDinheiro({ opcao, className }: { opcao?: PayoutOption; className?: string }) {
  const prazo = usePrazo(opcao);
  return <Text className={cn('text-muted text-xs', className)}>{prazo}</Text>;
}
