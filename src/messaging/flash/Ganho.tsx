import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { LiquidoEPrazo } from '@/marketplace/money/LiquidoEPrazo';
import type { DinheiroProps } from '@/marketplace/money/useLiquido';
import { Text } from '@/ui/Text';

/** What a flash session is worth to its therapist. */
export function Ganho(dinheiro: DinheiroProps & { deslocacao: number }) {
  const t = useTranslations('massagistaMarcNativa.hoje');

  return (
    <View className="gap-0.5">
      <LiquidoEPrazo {...dinheiro} destaque mostrarBruto />
      {dinheiro.deslocacao > 0 && (
        <Text className="text-muted text-xs">{t('incluiDeslocacao', { fee: dinheiro.deslocacao })}</Text>
      )}
    </View>
  );
}
