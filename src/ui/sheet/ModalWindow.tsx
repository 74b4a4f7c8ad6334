import { type ReactNode, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { Modal } from 'react-native';
import { createWindow } from '@/platform/display/windows';
import { useFocused } from '../activity/useEcraAtivo';
import { BringIntoView } from '../screen/RevealingScrollView';

interface ModalWindowProps {
  visible?: boolean;
  label: string | undefined;
  /** Asked for by Android's back and a browser's Escape. */
  onClose: () => void;
  children: ReactNode;
}

/**
 * A clear window that fades in over the whole screen, system bars included. Its content draws the backdrop. It shows only
 * with the screen that opened it, or a tapped notification would open its own screen underneath.
 */
export function ModalWindow({ visible = true, label, onClose, children }: ModalWindowProps) {
  const open = useWindow(useFocused() && visible);

  return (
    <Modal
      visible={open}
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="fade"
      supportedOrientations={['portrait', 'landscape']}
      aria-label={label}
      onRequestClose={onClose}
    >
      <BringIntoView value={null}>{children}</BringIntoView>
    </Modal>
  );
}

function useWindow(wanted: boolean): boolean {
  const [window] = useState(createWindow);
  useLayoutEffect(() => window.want(wanted), [window, wanted]);
  return useSyncExternalStore(window.subscribe, window.isOpen);
}
