import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { TOM_DO_ESTADO } from '@/marketplace/tomDoEstado';
import type { EstadoDaMarcacao } from '@/rules/bookings/estadoDaMarcacao';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';

export function PilulaDoEstado({ estado }: { estado: EstadoDaMarcacao }) {
  const t = useTranslations('estadoMarcacao');
  const { pilula, tinta } = TOM_DO_ESTADO[estado];

  return (
    <View className={cn('rounded-full px-2.5 py-1', pilula)}>
      <Text className={cn('font-semibold text-2xs', tinta)}>{t(estado)}</Text>
    </View>
  );
}
