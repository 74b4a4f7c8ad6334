import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import type { HoraDeRelogio } from '@/rules/time/relogio';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { checkinAberto } from './carimbos';
import { PainelCheckin, type PainelCheckinProps } from './PainelCheckin';

interface RodapeDoCheckinProps extends PainelCheckinProps {
  /** Null for a flash session, which may start at any moment. */
  startsAt: HoraDeRelogio | null;
  agora: number;
}

/** The check-in panel or, until the day of the session, a line that announces it. */
export function RodapeDoCheckin({ startsAt, agora, ...painel }: RodapeDoCheckinProps) {
  const t = useTranslations('checkin');
  const { tokens } = useTheme();

  if (!checkinAberto(startsAt, painel.carimbos.data ?? [], new Date(agora))) {
    return (
      <View className="mt-3 flex-row items-center justify-center gap-1.5">
        <Icon name="escudo" size={14} color={tokens.muted} />
        <Text className="shrink text-muted text-xs">{t('abreNoDia')}</Text>
      </View>
    );
  }
  return <PainelCheckin {...painel} />;
}
