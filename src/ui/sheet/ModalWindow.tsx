import type { ReactNode } from 'react';
import { Modal } from 'react-native';
import { BringIntoView } from '../screen/RevealingScrollView';

interface ModalWindowProps {
  visible?: boolean;
  label: string | undefined;
  /** Asked for by Android's back and a browser's Escape. */
  onClose: () => void;
  children: ReactNode;
}

/** A clear window that fades in over the whole screen, system bars included. Its content draws the backdrop. */
export function ModalWindow({ visible = true, label, onClose, children }: ModalWindowProps) {
  return (
    <Modal
      visible={visible}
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
