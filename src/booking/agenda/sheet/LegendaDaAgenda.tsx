/*
 * Explains the marks on the doors, pairing a small sample with a translated text. Samples are
 * hidden from screen readers, which leaves the text to speak.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';

/**
 * Without closed days their entry is left out, and three remain instead of four.
 */
export function LegendaDaAgenda({ temFechados }: { temFechados: boolean }) {
  const t = useTranslations('agenda');

  return (
    <View className="mt-3 flex-row flex-wrap gap-y-2 px-3">
      <Entrada texto={t('legendaHoje')} amostra="border-[1.5px] border-primary" />
      <Entrada texto={t('legendaComMarcacoes')} amostra="border border-primary/35 bg-surface">
        <View className="size-[3.5px] rounded-full bg-primary" />
      </Entrada>
      {temFechados && <Entrada texto={t('legendaFechado')} amostra="border border-muted/55 border-dashed" />}
      <Entrada texto={t('legendaPassado')}>
        <Text allowFontScaling={false} className="text-3xs text-muted">
          9
        </Text>
      </Entrada>
    </View>
  );
}

/**
 * Half the width each puts two entries on a row. Without `amostra` the box has no frame, as for a
 * past day, whose sample digit ignores font scaling to fit the small box.
 */
function Entrada({ texto, amostra, children }: { texto: string; amostra?: string; children?: ReactNode }) {
  return (
    <View className="w-1/2 flex-row items-center gap-1.5">
      <View aria-hidden className={cn('size-3.5 items-center justify-center rounded-[5px]', amostra)}>
        {children}
      </View>
      <Text className="flex-1 text-[11.5px] text-muted">{texto}</Text>
    </View>
  );
}
