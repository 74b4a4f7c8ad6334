import { View } from 'react-native';
import { useLiveAnnouncement } from '@/platform/accessibility/screenReader';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';

const PILULA = 'max-w-82.5 rounded-panel bg-ink px-4 py-2';
const LETRA = 'text-center font-semibold text-canvas text-caption';

export function AvisoDoGlobo({ texto }: { texto: string }) {
  return (
    <View pointerEvents="none" className="absolute inset-x-0 top-28.5 items-center">
      <View className={PILULA}>
        <Text aria-live="polite" className={LETRA}>
          {texto}
        </Text>
      </View>
    </View>
  );
}

/** Points at a card that opened below what is in view. */
export function AvisoDoCartao({
  texto,
  dica,
  onPress,
}: {
  texto: string;
  dica: string;
  onPress: () => void;
}) {
  useLiveAnnouncement(texto);
  return (
    <View pointerEvents="box-none" className="absolute inset-x-0 top-26.75 items-center py-1.75">
      <Pressable
        aria-live="polite"
        aria-label={texto}
        accessibilityHint={dica}
        hitSlop={{ top: 7, bottom: 7 }}
        onPress={onPress}
        className={PILULA}
      >
        <Text className={LETRA}>{`${texto}\u00a0↓`}</Text>
      </Pressable>
    </View>
  );
}
