import { useEffect, useRef, useState } from 'react';
import { Animated, type EasingFunction } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Features } from '@/core/config/constants';
import { apiLevel, isAndroid } from '@/platform/device';

/** From Android 12 on, views that the native driver has moved may not take touches where they are seen. */
const LAST_API_LEVEL_WITH_NATIVE_DRIVER = 30;

/** Whether the native driver moves the text fields' labels and the keypad. */
export const shouldUseNativeDriver = () => !isAndroid || apiLevel <= LAST_API_LEVEL_WITH_NATIVE_DRIVER;

interface ProgressOptions {
  upInMs: number;
  /** The way back takes as long unless told otherwise. */
  downInMs?: number;
  easing?: EasingFunction;
  useNativeDriver?: boolean;
}

/** An animated value that runs to 1 while `isUp` is set, and then back to 0 from wherever it is. */
export function useProgress(isUp: boolean, options: ProgressOptions) {
  const { upInMs, downInMs = upInMs, easing, useNativeDriver = Features.isNativeDriverSupported() } = options;
  const [progress] = useState(() => new Animated.Value(0));
  const hasBeenUp = useRef(false);
  useEffect(() => {
    if (!isUp && !hasBeenUp.current) return;
    hasBeenUp.current = true;
    const animation = Animated.timing(progress, {
      toValue: isUp ? 1 : 0,
      duration: isUp ? upInMs : downInMs,
      useNativeDriver,
      ...(easing && { easing }),
    });
    animation.start();
    return () => animation.stop();
  }, [isUp, upInMs, downInMs, easing, useNativeDriver, progress]);
  return progress;
}

/** The `translateY` of a panel that slides up into its place from `distance` below it. */
export const slideFrom = (progress: Animated.Value, distance: number, end = 1) =>
  progress.interpolate({ inputRange: [0.01, 1], outputRange: [distance, end], extrapolate: 'clamp' });

/** The colour of a backdrop, which takes six colours one after another as it comes in. */
export const backdropColor = (
  progress: Animated.Value,
  colors: readonly string[] = Colors.BACKDROP_SHADOW_ARRAY,
) => progress.interpolate({ inputRange: [0, 0.2, 0.4, 0.6, 0.8, 1], outputRange: [...colors] });
