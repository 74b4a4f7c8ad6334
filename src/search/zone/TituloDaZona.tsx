import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import type { Zona } from '@/globe/zones/zona';
import { IconButton } from '@/ui/IconButton';
import { Text } from '@/ui/Text';
import { tipoDaZona } from './frases';

interface TituloDaZonaProps {
  zona: Zona;
  onFechar: () => void;
  /** Stands beside the name, or under it when there is no room. */
  children?: ReactNode;
}

export function TituloDaZona({ zona, onFechar, children }: TituloDaZonaProps) {
  const t = useTranslations('globoFolha');
  return (
    <View className="flex-row items-start gap-3">
      <View className="flex-1 gap-0.5">
        <Text numberOfLines={1} className="font-bold text-2xs text-bronze-ink uppercase tracking-wider">
          {tipoDaZona(t, zona)}
        </Text>
        <View className="flex-row flex-wrap items-center gap-1.5">
          <Text
            role="heading"
            aria-level={2}
            aria-live="polite"
            numberOfLines={2}
            className="me-1 shrink font-display-bold text-title"
          >
            {zona.nome}
          </Text>
          {children}
        </View>
      </View>
      <IconButton icon="fechar" label={t('fechar')} className="size-10" onPress={onFechar} />
    </View>
  );
}
