import { View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useLiveAnnouncement } from '@/platform/accessibility/screenReader';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { cn } from '@/ui/theme/classes';
import { VIDRO } from '../overlays/vidro';

export function EstreiaNoGlobo({ texto, onPress }: { texto: string; onPress: () => void }) {
  const t = useTranslations('globoProcura');
  useLiveAnnouncement(texto);

  return (
    <Animated.View entering={FadeIn.duration(180)} exiting={FadeOut.duration(160)}>
      <Pressable
        aria-live="polite"
        aria-label={texto}
        accessibilityHint={t('estreiaHint')}
        onPress={onPress}
        className={cn(
          VIDRO,
          'flex-row items-center gap-2.5 rounded-tile border-[1.5px] border-primary-glow p-3',
        )}
      >
        <View className="size-2.25 rounded-full bg-primary-glow" />
        <Text className="flex-1 font-semibold text-xs">{texto}</Text>
      </Pressable>
    </Animated.View>
  );
}
