import { useCallback, useEffect } from 'react';
import { createLiveValue, useLiveValue } from '@/core/store/liveValue';
import { goBack, popNavigation, useNavigationWrapper } from './navigationService';
import { useHardwareBackHandler } from './useHardwareBackHandler';

/**
 * Returns a function that closes the calling screen, with those below it if `screens` is more than 1. A
 * second call, or one while another screen lies on top, closes nothing.
 */
export function useClose(screens = 1) {
  const navigation = useNavigationWrapper();
  return useCallback(() => {
    if (!navigation.isFocused()) return true;
    // Popping works on stacks alone: from the first screen of a side menu's entry, only `goBack` leads to the
    // menu's home.
    if (screens === 1) goBack();
    else popNavigation(screens);
    return true;
  }, [navigation, screens]);
}

/** How many open screens keep the worker from leaving. */
const keeping = createLiveValue(0);

/** Whether the worker must stay on his screen. The side menu can't be pulled in then: it leads away too. */
export const useMustStay = () => useLiveValue(keeping) > 0;

/**
 * As `useClose`, also for the back key. While `mustStay`, neither closes the screen: a worker who left during
 * a request would miss how it ended, or see on the screen below what it is about to change.
 */
export function useCloseScreen({ screens = 1, mustStay = false } = {}) {
  const close = useClose(screens);
  const closeUnlessHeld = useCallback(() => mustStay || close(), [mustStay, close]);
  useHardwareBackHandler(closeUnlessHeld);
  useEffect(() => {
    if (!mustStay) return;
    keeping.set(keeping.get() + 1);
    return () => keeping.set(keeping.get() - 1);
  }, [mustStay]);
  return closeUnlessHeld;
}
