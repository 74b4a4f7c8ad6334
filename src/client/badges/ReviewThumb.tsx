import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';

const SIM = { icone: 'polegarCima', cor: 'accentInk', texto: 'recomenda' } as const;
const NAO = { icone: 'polegarBaixo', cor: 'danger', texto: 'naoRecomenda' } as const;

export function ReviewThumb({ recommend }: { recommend?: boolean | null }) {
  const t = useTranslations('comum');
  const { tokens } = useTheme();
  if (recommend == null) return null;
  const { icone, cor, texto } = recommend ? SIM : NAO;

  return (
    <View accessible role="img" aria-label={t(`${texto}Aria`)} className="flex-row items-center gap-1">
      <Icon name={icone} size={13} color={tokens[cor]} />
      <Text className="font-medium text-xs" style={{ color: tokens[cor] }}>
        {t(texto)}
      </Text>
    </View>
  );
}
