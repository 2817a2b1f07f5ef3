import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useSyncExternalStore } from 'react';
import { type TimerDelay, useTimeout } from '@/core/utils/timerHooks';

/**
 * Whether the calling component's screen is in front. Always true outside the screens, where
 * `useIsFocusedWrapper` throws.
 */
export function useIsInFront() {
  const navigation = useContext(NavigationContext);
  const subscribe = useCallback(
    (onChange: () => void) => {
      const stopFocus = navigation?.addListener('focus', onChange);
      const stopBlur = navigation?.addListener('blur', onChange);
      return () => {
        stopFocus?.();
        stopBlur?.();
      };
    },
    [navigation],
  );
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
}

/**
 * The timer for whatever navigates. It doesn't run while the calling screen is covered or being left, and begins
 * anew when the worker comes back.
 */
export function useScreenTimeout(callback: () => void, delay?: TimerDelay) {
  useTimeout(callback, useIsInFront() && delay);
}

/** Calls `leave` as soon as the screen `isOver`; if another one covers it, when the worker is back. */
export const useLeaveWhen = (isOver: boolean, leave: () => void) => useScreenTimeout(leave, isOver && 0);
