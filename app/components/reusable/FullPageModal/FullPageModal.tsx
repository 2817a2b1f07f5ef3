import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ScreenWindow } from '@/components/reusable/ScreenWindow';
import { TEST_IDS } from '@/components/reusable/testIds';
import { CloseButton } from '@/components/reusable/widgets/CloseButton';
import { Colors } from '@/components/theme/colors';

const doNothing = () => undefined;

export interface FullPageModalProps {
  visible?: boolean;
  /** The close icon and the device's back key. */
  onClose?: () => void;
  children?: ReactNode;
  showCloseOption?: boolean;
  modalContainerStyles?: StyleProp<ViewStyle>;
  testID?: string;
}

/** A page over the whole app. It stays until the caller clears `visible`. */
export const FullPageModal = ({
  visible = false,
  onClose = doNothing,
  children,
  showCloseOption = false,
  modalContainerStyles,
  testID = TEST_IDS.FULL_PAGE_MODAL,
}: FullPageModalProps) => (
  <ScreenWindow onRequestClose={onClose} testID={testID} visible={visible}>
    <View style={[styles.page, modalContainerStyles]}>
      {showCloseOption && (
        <CloseButton
          hitSlop={10}
          onPress={onClose}
          size={14}
          style={styles.close}
          testID={TEST_IDS.FULL_PAGE_MODAL_CLOSE}
        />
      )}
      {children}
    </View>
  </ScreenWindow>
);

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.WHITE, flex: 1 },
  close: { padding: 12, position: 'absolute', right: 12, top: 12, zIndex: 1 },
});
