import type { ReactNode } from 'react';
import { KeyboardAvoidingView, Pressable, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ModalWindow } from './ModalWindow';

export interface ModalProps {
  visible: boolean;
  /** Asked for by the scrim, the close button, Android's back and a browser's Escape. */
  onClose: () => void;
  /** False while the user must not leave, as during a write. */
  dismissible?: boolean;
  /** False where a tap beside the panel should do nothing, though back still closes it. */
  scrimCloses?: boolean;
  /** Takes over back and Escape, for content with steps of its own. Heard even while not dismissible. */
  onBack?: () => void;
  children?: ReactNode;
  testID?: string;
}

interface ModalFrameProps extends ModalProps {
  label?: string;
  /** A darker or tinted scrim. */
  scrimColor?: string;
  /** Offers the scrim to screen readers, as a button of this name. */
  scrimLabel?: string;
}

/** What every sheet shares: the window, the scrim, room for the keyboard, and its place at the bottom. */
export function ModalFrame({
  visible,
  onClose,
  dismissible = true,
  scrimCloses = true,
  onBack,
  label,
  scrimColor,
  scrimLabel,
  children,
  testID,
}: ModalFrameProps) {
  const insets = useSafeAreaInsets();
  const dismiss = () => {
    if (dismissible) onClose();
  };

  return (
    <ModalWindow visible={visible} label={label} onClose={onBack ?? dismiss}>
      <View
        aria-hidden
        testID="scrim"
        className="absolute inset-0 bg-black/40"
        style={scrimColor ? { backgroundColor: scrimColor } : undefined}
        onStartShouldSetResponder={() => true}
        onResponderRelease={scrimCloses ? dismiss : undefined}
      />
      {scrimLabel ? (
        <Pressable
          role="button"
          aria-label={scrimLabel}
          tabIndex={-1}
          className="absolute inset-0"
          onPress={dismiss}
        />
      ) : null}
      <KeyboardAvoidingView behavior="padding" pointerEvents="box-none" className="flex-1">
        <View
          testID={testID}
          pointerEvents="box-none"
          onAccessibilityEscape={onBack ?? dismiss}
          className="flex-1 items-center justify-end"
          style={{ paddingTop: insets.top + 24 }}
        >
          {children}
        </View>
      </KeyboardAvoidingView>
    </ModalWindow>
  );
}
