import type { ReactNode } from 'react';
import {
  Animated,
  type StyleProp,
  StyleSheet,
  TouchableWithoutFeedback,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { backdropColor, useProgress } from '@/components/reusable/animations';
import { ScreenWindow } from '@/components/reusable/ScreenWindow';
import { CloseButton } from '@/components/reusable/widgets/CloseButton';
import { Colors } from '@/components/theme/colors';
import { useClearOfToast } from '@/components/theme/toastPlace';
import type { ModalWindowProps } from '@/platform/ModalWindow';

const FADE_IN_MS = 200;

export interface DismissableButtonSheetProps {
  isVisible?: boolean;
  animationType?: ModalWindowProps['animationType'];
  minimumHeight?: number;
  /** Ignores `minimumHeight`: the sheet is as high as its content. */
  fullHeight?: boolean;
  /** Called by a tap beside the sheet, by the close button and by the device's back key. */
  onClose?: () => void;
  hideCloseBtn?: boolean;
  containerStyles?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Each window has a toast of its own. So the hook must run inside the sheet's window, in this component. */
const Panel = (props: ViewProps) => <View {...props} ref={useClearOfToast()} />;

export function DismissableButtonSheet({
  isVisible = false,
  animationType = 'slide',
  minimumHeight = 200,
  fullHeight = false,
  onClose,
  hideCloseBtn = false,
  containerStyles,
  children,
}: DismissableButtonSheetProps) {
  // The backdrop darkens when the sheet is created; one that was created hidden opens dark.
  const backgroundColor = backdropColor(useProgress(true, { upInMs: FADE_IN_MS }));
  return (
    <ScreenWindow
      animationType={animationType}
      onRequestClose={() => onClose?.()}
      transparent
      visible={isVisible}
    >
      <TouchableWithoutFeedback accessible={false} onPress={onClose}>
        <Animated.View style={[styles.backdrop, { backgroundColor }]} />
      </TouchableWithoutFeedback>
      <Panel style={[styles.panel, !fullHeight && { minHeight: minimumHeight }, containerStyles]}>
        {!hideCloseBtn && (
          <CloseButton onPress={onClose} size={16} style={styles.close} testID="closeBtnDismissable" />
        )}
        {children}
      </Panel>
    </ScreenWindow>
  );
}

const styles = StyleSheet.create({
  backdrop: StyleSheet.absoluteFill,
  panel: {
    alignItems: 'center',
    backgroundColor: Colors.WHITE,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    justifyContent: 'center',
    marginTop: 'auto',
    padding: 20,
    width: '100%',
  },
  close: { padding: 16, position: 'absolute', right: 0, top: 0, zIndex: 1 },
});
