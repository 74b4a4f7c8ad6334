import { router } from 'expo-router';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { recover } from '@/core/failures';
import { useTranslations } from '@/core/i18n/useTranslations';
import { useVersaoNova } from '@/core/release/useVersaoNova';
import { useAmbiente } from '../activity/useAmbiente';
import { useFocused } from '../activity/useEcraAtivo';
import { IconButton } from '../IconButton';
import { Sparkle } from '../icons/landingIcons';
import type { PressableProps } from '../Pressable';
import { Text } from '../Text';
import { alfa } from '../theme/color';
import { LIGHT } from '../theme/tokens';
import { readUnseenNews } from './newsSeen';

// The glyph and its marks keep their colours in both themes.
const { bronze: GLYPH, danger: MARK } = LIGHT;
const PULSE_MS = 1300;
const PULSE_SECONDS = 20;

/** Leads to the news. A dot says that a newer app is in the store; otherwise a count says what is unread. */
export function NewsButton(size: Pick<PressableProps, 'className' | 'hitSlop'>) {
  const t = useTranslations('nav');
  const { haAtualizacao } = useVersaoNova();
  const unseen = useUnseenNews();
  const count = unseen > 9 ? '9+' : String(unseen);

  return (
    <IconButton
      {...size}
      label={t('novidades')}
      accessibilityValue={unseen > 0 ? { text: count } : undefined}
      onPress={() => router.push('/novidades')}
    >
      <Sparkle size={16} color={GLYPH} />
      {haAtualizacao && <UpdateDot />}
      {!haAtualizacao && unseen > 0 && (
        <View
          className="absolute end-px top-px h-4 min-w-4 items-center justify-center rounded-lg border-[1.5px] border-surface px-0.75"
          style={{ backgroundColor: MARK }}
        >
          <Text allowFontScaling={false} className="font-bold text-3xs text-white leading-3">
            {count}
          </Text>
        </View>
      )}
    </IconButton>
  );
}

function useUnseenNews(): number {
  const focused = useFocused();
  const [unseen, setUnseen] = useState(0);

  useEffect(() => {
    if (!focused) return;
    let current = true;
    readUnseenNews().then((count) => current && setUnseen(count), recover('novidades'));
    return () => {
      current = false;
    };
  }, [focused]);

  return unseen;
}

function UpdateDot() {
  const fresh = useAmbiente(PULSE_SECONDS);
  const pulse = useSharedValue(0);

  useEffect(() => {
    if (!fresh) return;
    pulse.set(withRepeat(withTiming(1, { duration: PULSE_MS, easing: Easing.out(Easing.ease) }), -1));
    return () => pulse.set(0);
  }, [fresh, pulse]);

  const ring = useAnimatedStyle(() => ({
    opacity: 0.55 * (1 - pulse.get()),
    transform: [{ scale: 1 + 1.8 * pulse.get() }],
  }));

  return (
    <View className="pointer-events-none absolute end-0.75 top-0.75 size-2.5 items-center justify-center">
      <Animated.View style={[StyleSheet.absoluteFill, { borderRadius: 5, backgroundColor: MARK }, ring]} />
      <View
        className="size-2 rounded-full border-[1.5px] border-surface"
        style={{ backgroundColor: MARK, boxShadow: `0 0 4px ${alfa(MARK, 0.9)}` }}
      />
    </View>
  );
}
