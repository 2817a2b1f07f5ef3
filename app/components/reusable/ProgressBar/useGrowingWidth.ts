import { useEffect, useRef } from 'react';
import { Animated } from 'react-native';

const GROWTH_IN_MS = 1000;

/** The width of a bar's filling, which grows from nothing to the percentage and then follows it. */
export function useGrowingWidth(percentage: number) {
  const shown = useRef(new Animated.Value(0)).current;
  useEffect(() => {
    Animated.timing(shown, { toValue: percentage, duration: GROWTH_IN_MS, useNativeDriver: false }).start();
  }, [percentage, shown]);
  return shown.interpolate({ inputRange: [0, 100], outputRange: ['0%', '100%'], extrapolate: 'clamp' });
}
