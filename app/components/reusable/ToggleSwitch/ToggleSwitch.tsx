import { useEffect, useRef } from 'react';
import { Animated, type StyleProp, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { Features } from '@/core/config/constants';
import { SLIDE_BY_DURATION, styles, TEST_IDS } from './ToggleSwitch.styles';

export interface ToggleSwitchProps {
  /** The thumb's distance from the track's left edge. */
  moveToPosition: number;
  toggleSwitch: () => void;
  trackStyles?: StyleProp<ViewStyle>;
  thumbStyles?: StyleProp<ViewStyle>;
  testId?: string;
  accessibilityLabel?: string;
}

export function ToggleSwitch({
  moveToPosition,
  toggleSwitch,
  trackStyles,
  thumbStyles,
  testId,
  accessibilityLabel,
}: ToggleSwitchProps) {
  const offset = useRef(new Animated.Value(moveToPosition)).current;
  useEffect(() => {
    Animated.timing(offset, {
      toValue: moveToPosition,
      duration: SLIDE_BY_DURATION,
      useNativeDriver: Features.isNativeDriverSupported(),
    }).start();
  }, [moveToPosition, offset]);
  return (
    <TouchableOpacity
      accessibilityLabel={accessibilityLabel}
      accessibilityRole="switch"
      activeOpacity={0.8}
      hitSlop={12}
      onPress={toggleSwitch}
      testID={testId}
    >
      <View style={[styles.track, trackStyles]}>
        <Animated.View style={[styles.thumb, thumbStyles, { left: offset }]} testID={TEST_IDS.THUMB} />
      </View>
    </TouchableOpacity>
  );
}
