import { createContext, type ReactNode, use, useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { Modal } from 'react-native';
import { type AppWindow, createWindow } from '@/platform/display/windows';
import { useFocused } from '../activity/useEcraAtivo';
import { BringIntoView } from '../screen/RevealingScrollView';

interface ModalWindowProps {
  visible?: boolean;
  label: string | undefined;
  /** Asked for by Android's back and a browser's Escape. */
  onClose: () => void;
  children: ReactNode;
}

/** The window around, if any. */
const Beneath = createContext<AppWindow | null>(null);

/**
 * A clear window that fades in over the whole screen, system bars included. Its content draws the backdrop. It shows only
 * with the screen that opened it, or a tapped notification would open its own screen underneath.
 */
export function ModalWindow({ visible = true, label, onClose, children }: ModalWindowProps) {
  const beneath = use(Beneath);
  const [window] = useState(() => createWindow(beneath));
  const wanted = useFocused() && visible;
  const open = useSyncExternalStore(window.subscribe, window.isOpen);
  useLayoutEffect(() => window.remove, [window]);
  useLayoutEffect(() => window.want(wanted), [window, wanted]);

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
      <Beneath value={window}>
        <BringIntoView value={null}>{children}</BringIntoView>
      </Beneath>
    </Modal>
  );
}
