import { useEffect, useRef } from 'react';
import { Animated, Easing, type StyleProp, type ViewStyle } from 'react-native';

export interface GrowingViewProps {
  /** The part of the full width that it grows or shrinks to, from 0 to 1. */
  share: number;
  durationInMs: number;
  style?: StyleProp<ViewStyle>;
}

/** A bar that grows or shrinks steadily. It is scaled, so the screen around it needs no new layout. */
export function GrowingView({ share, durationInMs, style }: GrowingViewProps) {
  const scaleX = useRef(new Animated.Value(share)).current;
  useEffect(() => {
    const growth = Animated.timing(scaleX, {
      toValue: share,
      duration: durationInMs,
      easing: Easing.linear,
      useNativeDriver: true,
    });
    growth.start();
    return () => growth.stop();
  }, [share, durationInMs, scaleX]);
  return <Animated.View style={[style, { transform: [{ scaleX }], transformOrigin: 'left' }]} />;
}
