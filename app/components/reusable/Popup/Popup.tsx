import type { ReactNode } from 'react';
import {
  type DimensionValue,
  type ModalProps,
  Pressable,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import { ScreenWindow } from '@/components/reusable/ScreenWindow';
import { CloseButton } from '@/components/reusable/widgets/CloseButton';
import { TEST_IDS } from '../testIds';
import { styles } from './Popup.styles';

export interface PopupProps {
  isVisible: boolean;
  onClose?: () => void;
  children?: ReactNode;
  /** Leaves out the close button. The back key then doesn't call `onClose`. */
  hideCloseCTA?: boolean;
  /** What the back key does with `hideCloseCTA`. */
  onBackPress?: () => void;
  disableBackDropClose?: boolean;
  width?: DimensionValue;
  height?: DimensionValue;
  animationType?: ModalProps['animationType'];
  transparent?: boolean;
  extraStyles?: StyleProp<ViewStyle>;
  containerStyles?: StyleProp<ViewStyle>;
}

/** A card of your own over the whole app, closed by its button, the back key or a tap beside it. */
export function Popup({
  isVisible,
  onClose,
  children,
  hideCloseCTA = false,
  onBackPress,
  disableBackDropClose = false,
  width = '90%',
  height,
  animationType = 'slide',
  transparent = true,
  extraStyles,
  containerStyles,
}: PopupProps) {
  return (
    <ScreenWindow
      animationType={animationType}
      onRequestClose={() => (hideCloseCTA ? onBackPress : onClose)?.()}
      transparent={transparent}
      visible={isVisible}
    >
      <View style={[styles.backdrop, containerStyles]} testID={TEST_IDS.POPUP}>
        <Pressable
          accessible={false}
          onPress={disableBackDropClose ? undefined : onClose}
          style={styles.beside}
          testID={TEST_IDS.POP_UP_BACKDROP}
        />
        <View style={[styles.card, { width, height }, extraStyles]}>
          {children}
          {!hideCloseCTA && (
            <CloseButton
              hitSlop={12}
              onPress={onClose}
              size={14}
              style={styles.close}
              testID={TEST_IDS.POPUP_BTN}
            />
          )}
        </View>
      </View>
    </ScreenWindow>
  );
}
