import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { SectionTitle } from '@/ui/SectionTitle';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { useLargeText } from '@/ui/theme/textScale';

interface PecaProps {
  id: string;
  rotulo: string;
  disponivel: boolean;
  escolhida: boolean;
  aoTocar: (id: string) => void;
  /** The tile's picture. */
  children: ReactNode;
}

/** A frame or a skin to choose, three to a row, or two where the text is large. */
export function Peca({ id, rotulo, disponivel, escolhida, aoTocar, children }: PecaProps) {
  const t = useTranslations('comunidade.aparencia');
  const { tokens } = useTheme();

  return (
    <View className={cn('p-1', useLargeText() ? 'w-1/2' : 'w-1/3')}>
      <Pressable
        aria-label={disponivel ? rotulo : `${rotulo} — ${t('trancada')}`}
        aria-selected={escolhida}
        disabled={!disponivel}
        onPress={() => aoTocar(id)}
        className={cn(
          'gap-1.5 overflow-hidden rounded-2xl border p-2.5',
          escolhida ? 'border-primary bg-primary-tint' : 'border-line bg-surface',
          !disponivel && 'opacity-45',
        )}
      >
        <View aria-hidden className="h-13 items-center justify-center">
          {children}
        </View>
        <View className="-mx-2 flex-row items-center justify-center gap-1">
          {!disponivel && <Icon name="cadeado" size={11} color={tokens.muted} />}
          <Text numberOfLines={1} className="shrink font-medium text-xs">
            {rotulo}
          </Text>
        </View>
      </Pressable>
    </View>
  );
}

export function Mostruario({ titulo, children }: { titulo: string; children: ReactNode }) {
  return (
    <View className="gap-3">
      <SectionTitle>{titulo}</SectionTitle>
      <View className="-m-1 flex-row flex-wrap">{children}</View>
    </View>
  );
}
