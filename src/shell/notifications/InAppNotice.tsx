import { useEffect, useState } from 'react';
import { View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAbrirAviso } from '@/core/notifications/abrirAviso';
import { notificationData, toqueDoAviso } from '@/core/notifications/destinoDoAviso';
import { type Notice, onNotice } from '@/platform/notifications';
import { Icon } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/Pressable';
import { useColumnWidth } from '@/ui/screen/column';
import { Text } from '@/ui/Text';
import { useTheme } from '@/ui/theme/ThemeProvider';
import { CAMADA } from '../camadas';

const MARGIN = 12;
const OFF_SCREEN = -120;
const SPRING = { damping: 18, stiffness: 160, mass: 1 };
const SHOWN_MS = 6000;
const LEAVE_MS = 180;

/** The banner for a notification that arrives while the app is open. A new one replaces the one on show. */
export function InAppNotice() {
  const { tokens } = useTheme();
  const abrirAviso = useAbrirAviso();
  const { top } = useSafeAreaInsets();
  const width = useColumnWidth() - 2 * MARGIN;
  const [shown, setShown] = useState<{ notice: Notice; leaving: boolean } | null>(null);
  const offset = useSharedValue(OFF_SCREEN);
  const slide = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));

  useEffect(() => onNotice((notice) => setShown({ notice, leaving: false })), []);

  useEffect(() => {
    if (!shown) return;
    if (shown.leaving) {
      offset.set(withTiming(OFF_SCREEN, { duration: LEAVE_MS }));
    } else {
      offset.set(OFF_SCREEN);
      offset.set(withSpring(0, SPRING));
    }
    const timer = shown.leaving
      ? setTimeout(() => setShown(null), LEAVE_MS)
      : setTimeout(() => setShown({ ...shown, leaving: true }), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [shown, offset]);

  if (!shown) return null;

  const { notice, leaving } = shown;
  const title = notice.title || 'Quorela';
  const body = notice.body ?? '';
  const hide = () => setShown({ notice, leaving: true });

  function open() {
    if (leaving) return;
    hide();
    const alvo = toqueDoAviso(notificationData(notice.data));
    if (alvo) abrirAviso(alvo);
  }

  // The close control is the card's sibling: a screen reader cannot reach a button inside another.
  return (
    <Animated.View
      style={[
        { position: 'absolute', top: top + 6, width, alignSelf: 'center', zIndex: CAMADA.aviso },
        slide,
      ]}
    >
      <Pressable
        accessibilityLabel={`${title}. ${body}`}
        onPress={open}
        escala={0.985}
        className="flex-row items-center gap-3 rounded-2xl border border-line bg-surface py-3 ps-3 pe-12 shadow-lg"
      >
        <View className="size-9 items-center justify-center rounded-xl bg-primary-tint">
          <Icon name="sino" size={16} color={tokens.primary} />
        </View>
        <View className="flex-1">
          <Text numberOfLines={1} className="font-semibold text-ink text-sm">
            {title}
          </Text>
          {body ? (
            <Text numberOfLines={2} className="text-muted text-xs">
              {body}
            </Text>
          ) : null}
        </View>
      </Pressable>
      <View className="absolute inset-y-0 end-3 justify-center">
        <Pressable
          accessibilityLabel="Fechar aviso"
          onPress={hide}
          hitSlop={10}
          className="size-7 items-center justify-center rounded-full"
        >
          <Text className="text-muted">✕</Text>
        </Pressable>
      </View>
    </Animated.View>
  );
}
