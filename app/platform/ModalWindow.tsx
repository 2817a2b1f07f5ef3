import type { ReactNode } from 'react';
import { Modal, type ModalProps, StyleSheet, View } from 'react-native';
import { onUntaken } from './strayPress';
import { WindowContent } from './WindowContent';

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

/**
 * A window over the whole app, between the system's bars and above the keyboard. The window itself is always
 * see-through: behind the bars the screen below stays in sight, whose colour suits the bars' icons.
 */
export const ModalWindow = ({
  animationType = 'slide',
  transparent,
  children,
  ...props
}: ModalWindowProps) => (
  <Modal
    animationType={animationType}
    hardwareAccelerated
    navigationBarTranslucent
    statusBarTranslucent
    transparent
    {...props}
  >
    {/* A touch that no control takes ends at the modal, before `PressGuard`. So this view reports it. */}
    <View onStartShouldSetResponder={onUntaken} style={styles.fill}>
      <WindowContent backgroundColor={transparent ? undefined : 'white'}>{children}</WindowContent>
    </View>
  </Modal>
);

const styles = StyleSheet.create({ fill: { flex: 1 } });
