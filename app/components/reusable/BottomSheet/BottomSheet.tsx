import type { ReactNode } from 'react';
import { Animated, type StyleProp, TouchableWithoutFeedback, View, type ViewStyle } from 'react-native';
import { backdropColor, slideFrom, useProgress } from '@/components/reusable/animations';
import { useClearOfToast } from '@/components/theme/toastPlace';
import { styles } from './BottomSheet.styles';
import { useFocusReturn } from './useFocusReturn';

const SLIDE_UP_IN_MS = 400;
const SLIDE_DOWN_IN_MS = 300;
const HIDDEN_OFFSET = 1000;

export interface BottomSheetProps {
  children: ReactNode;
  /** Whether the sheet is up. Only the caller changes that. */
  onExpand?: boolean;
  /** A tap beside the sheet. */
  onClose?: () => void;
  /** Taller content is cut off. */
  maxHeight?: number;
  hideDagger?: boolean;
  containerStyles?: StyleProp<ViewStyle>;
  /** Six colours, which the backdrop takes one after another while the sheet slides up. */
  customBackdropColorConfig?: readonly string[];
  testId?: string;
}

/** A sheet with any content, which slides up over the screen. */
export function BottomSheet({
  children,
  onExpand = false,
  onClose,
  maxHeight,
  hideDagger = false,
  containerStyles,
  customBackdropColorConfig,
  testId,
}: BottomSheetProps) {
  const progress = useProgress(onExpand, { upInMs: SLIDE_UP_IN_MS, downInMs: SLIDE_DOWN_IN_MS });
  const clearOfToast = useClearOfToast();
  const focusProps = useFocusReturn(onExpand);
  const translateY = slideFrom(progress, HIDDEN_OFFSET, 0);
  const backgroundColor = backdropColor(progress, customBackdropColorConfig);

  return (
    <View aria-hidden={!onExpand} pointerEvents="box-none" style={styles.layer}>
      <Animated.View pointerEvents="box-none" style={[styles.moving, { transform: [{ translateY }] }]}>
        <TouchableWithoutFeedback
          accessibilityLabel="Close"
          accessibilityRole="button"
          onPress={onClose}
          testID={testId}
        >
          <View style={styles.backdrop}>
            <Animated.View style={[styles.backdropColor, { backgroundColor }]} />
          </View>
        </TouchableWithoutFeedback>
        <View {...focusProps} ref={clearOfToast} style={[styles.panel, { maxHeight }, containerStyles]}>
          {!hideDagger && <View style={styles.handleBar} />}
          {children}
        </View>
      </Animated.View>
    </View>
  );
}
