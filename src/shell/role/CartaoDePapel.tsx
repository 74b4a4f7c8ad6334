import { View } from 'react-native';
import { Card } from '@/ui/Card';
import { Carregando } from '@/ui/data/Carregando';
import { Chevron } from '@/ui/icons/Chevron';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';

type Props = {
  titulo: string;
  corpo: string;
  /** This is the role the user picked on the sign-in screen. */
  daEntrada: boolean;
  rotuloDaEntrada: string;
  aCarregar?: boolean;
  desligado: boolean;
  onPress: () => void;
  onPressIn: () => void;
};

export function CartaoDePapel({
  titulo,
  corpo,
  daEntrada,
  rotuloDaEntrada,
  aCarregar,
  desligado,
  ...toque
}: Props) {
  const { tokens } = useTheme();
  const rotulo = [titulo, corpo.trim().replace(/[.。．]$/, ''), daEntrada && rotuloDaEntrada]
    .filter(Boolean)
    .join(', ');

  return (
    <Card
      {...toque}
      linha
      espaco="largo"
      destacado={daEntrada}
      aria-label={rotulo}
      aria-busy={aCarregar}
      disabled={desligado}
    >
      <View className="flex-1 gap-1">
        {daEntrada && <Text className="font-semibold text-primary-ink text-xs">{rotuloDaEntrada}</Text>}
        <Text className="font-display text-lg">{titulo}</Text>
        <Text className="text-body text-muted">{corpo}</Text>
      </View>
      <View className="w-6 items-center">
        {aCarregar ? <Carregando size="small" /> : <Chevron size={20} color={tokens.primary} />}
      </View>
    </Card>
  );
}
