import type { ReactNode } from 'react';
import { Modal, type ModalProps } from 'react-native';

export interface ModalWindowProps {
  visible: boolean;
  /** The device's back key. */
  onRequestClose: () => void;
  animationType?: ModalProps['animationType'];
  /** Lets the screen below shine through. */
  transparent?: boolean;
  testID?: string;
  children?: ReactNode;
}

/** A window over the whole app. */
export const ModalWindow = ({ animationType = 'slide', transparent = false, ...props }: ModalWindowProps) => (
  <Modal
    hardwareAccelerated
    animationType={animationType}
    transparent={transparent}
    statusBarTranslucent={transparent}
    navigationBarTranslucent={transparent}
    {...props}
  />
);
