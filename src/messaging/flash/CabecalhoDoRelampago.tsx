import { View } from 'react-native';
import { useLiveAnnouncement } from '@/platform/accessibility/screenReader';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';

interface CabecalhoDoRelampagoProps {
  kicker: string;
  titulo: string;
  subtitulo?: string;
  /** The title tells a state, so its changes are spoken. */
  anuncia?: boolean;
}

export function CabecalhoDoRelampago({ kicker, titulo, subtitulo, anuncia }: CabecalhoDoRelampagoProps) {
  const { tokens } = useTheme();
  useLiveAnnouncement(anuncia ? titulo : null);

  return (
    <View aria-live={anuncia ? 'polite' : undefined} className="gap-1.5">
      <View className="flex-row items-center gap-1.5">
        <Icon name="relampago" size={14} color={tokens.bronzeInk} preenchido />
        <Text className="flex-1 font-semibold text-bronze-ink text-xs uppercase tracking-wider">
          {kicker}
        </Text>
      </View>
      <Text role="heading" className="font-display-bold text-2xl">
        {titulo}
      </Text>
      {subtitulo && <Text className="text-muted text-sm">{subtitulo}</Text>}
    </View>
  );
}
