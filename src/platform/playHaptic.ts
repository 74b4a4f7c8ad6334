import * as Haptics from 'expo-haptics';
import { Platform } from 'react-native';

const { AndroidHaptics, ImpactFeedbackStyle, NotificationFeedbackType } = Haptics;

/** Android's own effects feel crisper than its vibrator. Elsewhere the library ignores them without failing. */
function effectOrImpact(effect: Haptics.AndroidHaptics, impact: Haptics.ImpactFeedbackStyle) {
  if (Platform.OS !== 'android') return Haptics.impactAsync(impact);
  return Haptics.performAndroidHapticsAsync(effect).catch(() => Haptics.impactAsync(impact));
}

const PLAY = {
  light: () => effectOrImpact(AndroidHaptics.Clock_Tick, ImpactFeedbackStyle.Light),
  medium: () => effectOrImpact(AndroidHaptics.Virtual_Key, ImpactFeedbackStyle.Medium),
  heavy: () => Haptics.impactAsync(ImpactFeedbackStyle.Heavy),
  success: () => Haptics.notificationAsync(NotificationFeedbackType.Success),
  warning: () => Haptics.notificationAsync(NotificationFeedbackType.Warning),
};

export type Haptic = keyof typeof PLAY;

/** Starts the feedback and returns at once. It never fails. */
export function playHaptic(haptic: Haptic): void {
  PLAY[haptic]().catch(() => {});
}
