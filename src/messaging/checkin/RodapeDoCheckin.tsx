import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import type { HoraDeRelogio } from '@/rules/time/relogio';
import type { AsyncState } from '@/ui/data/useAsync';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import type { BookingCheckinStatus } from '../records';
import { carimboDe, checkinAberto } from './carimbos';
import { PainelCheckin } from './PainelCheckin';

interface RodapeDoCheckinProps {
  bookingId: string;
  /** Null for a flash session, which may start at any moment. */
  startsAt: HoraDeRelogio | null;
  carimbos: AsyncState<BookingCheckinStatus[]>;
  userId: string;
  outroId: string;
  agora: number;
}

/** The check-in panel or, until the day of the session, a line that announces it. */
export function RodapeDoCheckin({
  bookingId,
  startsAt,
  carimbos,
  userId,
  outroId,
  agora,
}: RodapeDoCheckinProps) {
  const t = useTranslations('checkin');
  const { tokens } = useTheme();
  const feitos = carimbos.data ?? [];

  if (!checkinAberto(startsAt, feitos, new Date(agora))) {
    return (
      <View className="mt-3 flex-row items-center justify-center gap-1.5">
        <Icon name="escudo" size={14} color={tokens.muted} />
        <Text className="shrink text-muted text-xs">{t('abreNoDia')}</Text>
      </View>
    );
  }
  return (
    <PainelCheckin
      bookingId={bookingId}
      meuIn={carimboDe(feitos, userId, 'in')}
      meuOut={carimboDe(feitos, userId, 'out')}
      outroIn={carimboDe(feitos, outroId, 'in')}
      outroOut={carimboDe(feitos, outroId, 'out')}
      aoRegistar={carimbos.revalidate}
    />
  );
}
