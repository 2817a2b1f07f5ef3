import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, type StyleProp, TouchableWithoutFeedback, View, type ViewStyle } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Features } from '@/core/config/constants';
import { styles } from './BottomSheet.styles';
import { useFocusReturn } from './useFocusReturn';

const SLIDE_UP_IN_MS = 400;
const SLIDE_DOWN_IN_MS = 300;
const HIDDEN_OFFSET = 1000;
const BACKDROP_STOPS = [0, 0.2, 0.4, 0.6, 0.8, 1];

export interface BottomSheetProps {
  children: ReactNode;
  /** Whether the sheet is up. It never moves by itself. */
  onExpand?: boolean;
  /** A tap beside the sheet. */
  onClose?: () => void;
  /** Taller content is cut off. */
  maxHeight?: number;
  hideDagger?: boolean;
  containerStyles?: StyleProp<ViewStyle>;
  /** The backdrop's colour at six points of the way up. */
  customBackdropColorConfig?: readonly string[];
  testId?: string;
}

export function BottomSheet({
  children,
  onExpand = false,
  onClose,
  maxHeight,
  hideDagger = false,
  containerStyles,
  customBackdropColorConfig = Colors.BACKDROP_SHADOW_ARRAY,
  testId,
}: BottomSheetProps) {
  const [progress] = useState(() => new Animated.Value(0));
  const hasBeenUp = useRef(false);
  const focusProps = useFocusReturn(onExpand);

  useEffect(() => {
    if (!onExpand && !hasBeenUp.current) return;
    hasBeenUp.current = true;
    const animation = Animated.timing(progress, {
      toValue: onExpand ? 1 : 0,
      duration: onExpand ? SLIDE_UP_IN_MS : SLIDE_DOWN_IN_MS,
      useNativeDriver: Features.isNativeDriverSupported(),
    });
    animation.start();
    return () => animation.stop();
  }, [onExpand, progress]);

  const translateY = progress.interpolate({
    inputRange: [0.01, 1],
    outputRange: [HIDDEN_OFFSET, 0],
    extrapolate: 'clamp',
  });
  const backgroundColor = progress.interpolate({
    inputRange: BACKDROP_STOPS,
    outputRange: [...customBackdropColorConfig],
  });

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
        <View {...focusProps} style={[styles.panel, { maxHeight }, containerStyles]}>
          {!hideDagger && <View style={styles.handleBar} />}
          {children}
        </View>
      </Animated.View>
    </View>
  );
}
