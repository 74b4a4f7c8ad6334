/*
 * Shows a one-line notice that a tap swaps for a longer text and back. Whether it is open lives
 * only in this component, so mounting it anew folds it.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { useTranslations } from '@/core/i18n/useTranslations';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';

/** The room's rule on prices, which unfolds into its reason. */
export function AvisoDePreco() {
  const t = useTranslations('comunidade.pulso');
  const { tokens } = useTheme();
  const [aberto, setAberto] = useState(false);

  // The arrow is one icon turned a quarter either way: down while folded, up while open. The
  // expanded state says the same to screen readers.
  return (
    <Pressable
      aria-expanded={aberto}
      escala={0.99}
      onPress={() => setAberto(!aberto)}
      className="min-h-11 flex-row items-center gap-2 overflow-hidden rounded-xl bg-surface-2 px-3 py-2"
    >
      <Icon name="folha" size={14} color={tokens.accent} />
      <Text className="flex-1 text-muted text-xs">{t(aberto ? 'globalAviso' : 'avisoPreco')}</Text>
      <View className={aberto ? '-rotate-90' : 'rotate-90'}>
        <Icon name="seta" size={12} color={tokens.muted} />
      </View>
    </Pressable>
  );
}
