import { View } from 'react-native';
import { Chevron } from '@/ui/icons/Chevron';
import { Pressable, type PressableProps } from '@/ui/Pressable';

/** A bordered row that leads on, with the arrow at its end. */
export function LinhaTocavel({ children, ...press }: PressableProps) {
  return (
    <View className="overflow-hidden rounded-tile border border-line bg-surface">
      <Pressable escala={0.99} {...press} className="min-h-11 flex-row items-center gap-2 px-3.5 py-3">
        <View className="min-w-0 flex-1 gap-1">{children}</View>
        <Chevron />
      </Pressable>
    </View>
  );
}
