import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { FicaContigo } from '@/marketplace/money/FicaContigo';
import { useLiquido } from '@/marketplace/money/useLiquido';
import { eur } from '@/rules/money/eur';
import type { OpcaoDoMenu } from '@/rules/services/menu';
import { formatDuration } from '@/rules/time/formats';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { Visto } from '../Visto';
import { PriceStepper } from './PriceStepper';

interface LinhaDeDuracaoProps {
  servico: string;
  /** Minutes. */
  duracao: number;
  opt: OpcaoDoMenu;
  onMuda: (mudanca: Partial<OpcaoDoMenu>) => void;
}

export function LinhaDeDuracao({ servico, duracao, opt: { enabled, price }, onMuda }: LinhaDeDuracaoProps) {
  const t = useTranslations('dinheiro');
  const liquido = useLiquido({ preco: price });
  const tempo = formatDuration(duracao);
  const nome = `${servico} ${tempo}`;

  return (
    <View
      className={cn('rounded-xl border', enabled ? 'border-primary/50 bg-primary-tint/50' : 'border-line')}
    >
      <Pressable
        role="checkbox"
        aria-checked={enabled}
        aria-label={enabled ? `${nome}, ${t('ficaContigoAprox', { valor: eur(liquido) })}` : nome}
        escala={1}
        semBrilho
        onPress={() => onMuda({ enabled: !enabled })}
        className="min-h-11 flex-row items-center gap-2.5 px-3"
      >
        <Visto marcado={enabled} />
        <Text className={cn('grow font-semibold text-body', !enabled && 'text-muted')}>{tempo}</Text>
        {enabled && <FicaContigo preco={price} className="shrink" />}
      </Pressable>
      {enabled && (
        <PriceStepper
          value={price}
          servico={servico}
          duracao={tempo}
          onChange={(novo) => onMuda({ price: novo })}
        />
      )}
    </View>
  );
}
