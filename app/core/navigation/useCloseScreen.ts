import { useCallback } from 'react';
import { useHardwareBackHandler } from '@/components/theme/timerHooks';
import { popNavigation, useNavigationWrapper } from './navigationService';

/** Closes the calling screen. A second call, or one while another screen lies on top, closes nothing. */
export function useClose() {
  const navigation = useNavigationWrapper();
  return useCallback(() => {
    if (navigation.isFocused()) popNavigation(1);
    return true;
  }, [navigation]);
}

/** The same, also for the back key. */
export function useCloseScreen() {
  const close = useClose();
  useHardwareBackHandler(close);
  return close;
}
