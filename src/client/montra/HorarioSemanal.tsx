import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import type { MontraProps } from './dados';
import { EditarBloco } from './EditPill';
import { semanaDe } from './resumos';
import { Section } from './Section';

export function HorarioSemanal({ d, onEdit }: MontraProps) {
  const t = useTranslations();

  return (
    <Section title={t('perfil.horarioSemanal')} action={<EditarBloco bloco="horario" onEdit={onEdit} />}>
      {d.availability?.length ? (
        <View className="gap-1">
          {semanaDe(d.availability).map(({ dia, horas }) => {
            const aberto = horas.length > 0;
            const tinta = aberto ? 'text-primary-ink' : 'text-muted';
            return (
              <View
                key={dia}
                accessible
                className={cn('flex-row gap-3 rounded-xl px-3.5 py-2', aberto && 'bg-primary-tint')}
              >
                <Text className={cn('font-semibold text-sm', tinta)}>{t(`perfil.dias.${dia}`)}</Text>
                <View className="flex-1 items-end">
                  <Text className={cn('text-sm tabular-nums', tinta)}>
                    {aberto ? horas.join('  ·  ') : t('perfil.diaFechado')}
                  </Text>
                </View>
              </View>
            );
          })}
        </View>
      ) : (
        <Text className="text-muted text-sm">{t('montra.semHorario')}</Text>
      )}
    </Section>
  );
}
