import { type ReactNode, useEffect, useLayoutEffect } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { createStore, useStore } from '@/core/store';
import { beneathDialog, useDialogFocus } from '@/platform/accessibility/useDialogFocus';
import { onBackButton } from '@/platform/backButton';

/** The levels of the dialogs that show. */
const levels = createStore<readonly number[]>([]);

interface HoldingDialogProps {
  label: string;
  /** Its place in the stack: no two may share one. */
  level: number;
  className: string;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/**
 * A dialog over the whole app that only its own buttons close. It is no system window, so that the splash and notices
 * can lie above it, and puts what it covers out of reach by itself.
 */
export function HoldingDialog({ label, level, style, ...view }: HoldingDialogProps) {
  const dialog = useDialogFocus({ hold: true });
  const isCovered = useStore(levels).some((other) => other > level);

  useLayoutEffect(() => {
    levels.set([...levels.get(), level]);
    return () => levels.set(levels.get().filter((other) => other !== level));
  }, [level]);
  useEffect(() => onBackButton(() => {}), []);

  return (
    <View
      ref={dialog}
      role="dialog"
      aria-modal={!isCovered}
      accessibilityViewIsModal={!isCovered}
      aria-label={label}
      style={[style, { zIndex: level }]}
      {...beneathDialog(isCovered)}
      {...view}
    />
  );
}

/** Around everything that a `HoldingDialog` covers. */
export function BeneathDialogs({ children }: { children: ReactNode }) {
  return (
    <View collapsable={false} className="flex-1" {...beneathDialog(useStore(levels).length > 0)}>
      {children}
    </View>
  );
}
