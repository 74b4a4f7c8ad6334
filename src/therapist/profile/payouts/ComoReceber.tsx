import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useComissaoAtual } from '@/marketplace/money/dinheiroDoPerfil';
import { FicaContigo } from '@/marketplace/money/FicaContigo';
import { PrazoDoDinheiro } from '@/marketplace/money/LiquidoEPrazo';
import { commissionLabelAt } from '@/rules/money/commission';
import { eur } from '@/rules/money/eur';
import { simulate } from '@/rules/money/ficaContigo';
import { INSTANTANEO_DISPONIVEL, PAYOUT_OPTIONS, type PayoutOption } from '@/rules/money/payout';
import { Pressable } from '@/ui/Pressable';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';

interface ComoReceberProps {
  /** The price of the worked example. */
  preco: number;
  opcao: PayoutOption;
  onEscolher: (opcao: PayoutOption) => void;
}

export function ComoReceber({ preco, opcao, onEscolher }: ComoReceberProps) {
  const t = useTranslations('massagistaPagamento');
  const bps = useComissaoAtual();
  const { commission, payIn, liquido } = simulate(preco, 'standard', bps);

  return (
    <View className="gap-2 pt-2">
      <SectionTitle variant="overline">{t('comoReceber')}</SectionTitle>
      <Text className="text-muted text-sm">
        {t.rich('liquidoExemplo', {
          preco: eur(preco),
          comissao: eur(commission),
          commission: commissionLabelAt(bps),
          taxa: eur(payIn),
          liquido: eur(liquido),
          strong: (valor) => <Text className="font-medium">{valor}</Text>,
        })}
      </Text>
      <View role="radiogroup" aria-label={t('comoReceber')} className="gap-2 pt-1">
        {PAYOUT_OPTIONS.map(({ key }) => {
          const emBreve = key === 'instant' && !INSTANTANEO_DISPONIVEL;
          const escolhida = key === opcao;
          return (
            <Pressable
              key={key}
              role="radio"
              aria-checked={escolhida}
              disabled={emBreve}
              tato="medio"
              escala={0.99}
              onPress={() => onEscolher(key)}
              className={cn(
                'flex-row gap-3 rounded-2xl border p-4',
                emBreve ? 'border-line-input border-dashed' : 'border-line bg-surface',
                escolhida && 'border-primary',
              )}
            >
              <View
                className={cn(
                  'size-5.5 items-center justify-center rounded-full border-[1.5px]',
                  escolhida ? 'border-primary' : 'border-line-strong',
                )}
              >
                {escolhida && <View className="size-3 rounded-full bg-primary" />}
              </View>
              <View className="flex-1 gap-1">
                <Text className={cn('font-semibold text-body', emBreve && 'text-muted')}>
                  {t(`payout.${key}.nome`)}
                </Text>
                <Text className="text-caption text-muted">
                  {t(emBreve ? 'payout.instant.emBreve' : `payout.${key}.descricao`)}
                </Text>
                {!emBreve && (
                  <>
                    <FicaContigo preco={preco} opcao={key} />
                    <PrazoDoDinheiro opcao={key} />
                  </>
                )}
              </View>
            </Pressable>
          );
        })}
      </View>
    </View>
  );
}
