import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { keyboardCoversScrollViews } from '@/platform/display/keyboard';
import { useEspacoDoTeclado } from '../keyboard/useEspacoDoTeclado';
import { AmbientGlow } from '../surfaces/AmbientGlow';
import { COLUMN } from './column';

/** For a frame's scroll view or list when it holds an input. iOS makes room by these; on Android the frame does. */
export const WITH_INPUTS = {
  keyboardShouldPersistTaps: 'handled',
  automaticallyAdjustKeyboardInsets: true,
} as const;

/** Its own place does not follow what a list inside it receives: a new message would push the composer away. */
const SCROLLS_IF_LOW = 'flex-1 web:overflow-y-auto web:overflow-x-hidden web:[overflow-anchor:none]';

interface BareScreenProps {
  children: ReactNode;
  /** Ends above the system's bottom bar, instead of running under it. */
  safeBottom?: boolean;
  /** False where the content lifts its own composer. */
  keyboardRoom?: boolean;
  /** The children keep to `COLUMN` by themselves, so that a list also scrolls from the margins beside it. */
  wide?: boolean;
}

/** The safe area, the backdrop, the column and room for the keyboard, for a screen whose own list runs to the edges. */
export function BareScreen({
  children,
  safeBottom = false,
  keyboardRoom = true,
  wide = false,
}: BareScreenProps) {
  const { top, bottom } = useSafeAreaInsets();

  return (
    <View className="flex-1 bg-canvas" style={{ paddingTop: top, paddingBottom: safeBottom ? bottom : 0 }}>
      <AmbientGlow />
      <View className={SCROLLS_IF_LOW} style={!wide && COLUMN}>
        {children}
      </View>
      {keyboardRoom && keyboardCoversScrollViews && <KeyboardRoom systemBar={safeBottom ? 0 : bottom} />}
    </View>
  );
}

/** Android measures its keyboard from the top of the system bar. */
function KeyboardRoom({ systemBar }: { systemBar: number }) {
  const keyboard = useEspacoDoTeclado();
  return keyboard > 0 && <View testID="keyboard-room" style={{ height: keyboard + systemBar }} />;
}
