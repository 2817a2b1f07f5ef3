import { Easing } from 'react-native';
import { shouldUseNativeDriver, useProgress } from '@/components/reusable/animations';

const MOVE_IN_MS = 150;
const EASING = Easing.bezier(0.4, 0, 0.2, 1);

/** Runs from 0 to 1 when `isUp` turns true, and back. */
export const useMove = (isUp: boolean, isInstant = false) =>
  useProgress(isUp, {
    upInMs: isInstant ? 0 : MOVE_IN_MS,
    easing: EASING,
    useNativeDriver: shouldUseNativeDriver(),
  });
