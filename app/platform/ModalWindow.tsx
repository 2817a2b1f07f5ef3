import type { ReactNode } from 'react';
import { Modal } from 'react-native';

export interface ModalWindowProps {
  visible: boolean;
  /** The device's back key. */
  onRequestClose: () => void;
  /** Lets the screen below shine through. */
  transparent?: boolean;
  testID?: string;
  children?: ReactNode;
}

/** A window over the whole app that slides in from below. */
export const ModalWindow = ({ transparent = false, ...props }: ModalWindowProps) => (
  <Modal
    animationType="slide"
    transparent={transparent}
    statusBarTranslucent={transparent}
    navigationBarTranslucent={transparent}
    {...props}
  />
);
