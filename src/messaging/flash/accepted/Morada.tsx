import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { openUrl } from '@/platform/linking';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';

async function abrirNoMapa(address: string) {
  const query = encodeURIComponent(address);
  if (await openUrl(`geo:0,0?q=${query}`)) return;
  await openUrl(`https://www.google.com/maps/search/?api=1&query=${query}`);
}

interface MoradaProps {
  morada: string | null;
  jaPagou: boolean;
  aPartilhar: boolean;
}

/** The client's address, which is not shown before the payment even if it has been read. */
export function Morada({ morada, jaPagou, aPartilhar }: MoradaProps) {
  const t = useTranslations('massagistaRelampago.aceite');
  const { tokens } = useTheme();

  if (!jaPagou || !morada) {
    return <Text className="text-muted text-sm">{t(jaPagou ? 'semMorada' : 'moradaDepois')}</Text>;
  }
  return (
    <View>
      <Text selectable className="font-medium text-base">
        {morada}
      </Text>
      <Pressable
        role="link"
        semBrilho
        onPress={() => abrirNoMapa(morada)}
        className="min-h-11 flex-row items-center gap-1.5 self-start"
      >
        <Icon name="pin" size={16} color={tokens.primaryInk} />
        <Text className="font-semibold text-primary-ink text-sm">{t('abrirMapa')}</Text>
      </Pressable>
      {aPartilhar && <Text className="text-muted text-xs">{t('mapaPausa')}</Text>}
    </View>
  );
}
