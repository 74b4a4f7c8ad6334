import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Button } from '@/ui/Button';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import type { RotulosDoPedido } from './PedidoDeslizavel';

interface RespostaAoPedidoProps {
  rotulos: RotulosDoPedido;
  /** The request overlaps a booking already accepted. */
  conflito: boolean;
  ocupada: boolean;
  aoAceitar: () => void;
  aoRecusar: () => void;
}

export function RespostaAoPedido({
  rotulos,
  conflito,
  ocupada,
  aoAceitar,
  aoRecusar,
}: RespostaAoPedidoProps) {
  const t = useTranslations('massagistaMarcNativa');
  const { tokens } = useTheme();

  return (
    <>
      {conflito && (
        <View className="flex-row items-center gap-1.5">
          <Icon name="aviso" size={15} color={tokens.danger} />
          <Text className="flex-1 font-medium text-danger text-xs">{t('hoje.conflito')}</Text>
        </View>
      )}
      <View className="flex-row flex-wrap gap-2">
        <View className="min-w-[45%] grow">
          <Button
            calmo
            tato="forte"
            label={rotulos.aceitar}
            rotulo={rotulos.aceitarAria}
            disabled={ocupada || conflito}
            onPress={aoAceitar}
          />
        </View>
        <View className="min-w-[45%] grow">
          <Button
            variant="danger"
            label={rotulos.recusar}
            rotulo={rotulos.recusarAria}
            disabled={ocupada}
            onPress={aoRecusar}
          />
        </View>
      </View>
    </>
  );
}
