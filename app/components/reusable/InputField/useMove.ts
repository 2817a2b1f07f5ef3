import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { shouldUseNativeDriver } from '@/components/reusable/animationDriver';

export const MOVE_IN_MS = 150;

/** Runs from 0 to 1 when `isUp` turns true, and back. */
export function useMove(isUp: boolean, duration = MOVE_IN_MS) {
  const [position] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const animation = Animated.timing(position, {
      toValue: isUp ? 1 : 0,
      duration,
      easing: Easing.bezier(0.4, 0, 0.2, 1),
      useNativeDriver: shouldUseNativeDriver(),
    });
    animation.start();
    return () => animation.stop();
  }, [isUp, duration, position]);
  return position;
}
