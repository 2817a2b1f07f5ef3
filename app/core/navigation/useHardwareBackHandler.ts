import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { useLatest } from '@/core/utils/timerHooks';
import { addBackHandler } from '@/platform/backHandler';

/**
 * Hands the device's back button to the newest `handler`, which returns true when it has handled the press. The one
 * that became active last is asked first: a menu or sheet before the screen that it lies on. A handler inside a
 * screen is asked only while that screen is focused: a covered screen must not catch the press.
 */
export function useHardwareBackHandler(handler: () => boolean | undefined, isActive = true) {
  const latest = useLatest(handler);
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    if (!isActive) return;
    let subscription: { remove: () => void } | undefined;
    const release = () => {
      subscription?.remove();
      subscription = undefined;
    };
    const take = () => {
      release();
      subscription = addBackHandler(() => latest.current() === true);
    };
    if (!navigation || navigation.isFocused()) take();
    const stopFocus = navigation?.addListener('focus', take);
    const stopBlur = navigation?.addListener('blur', release);
    return () => {
      stopFocus?.();
      stopBlur?.();
      release();
    };
  }, [isActive, latest, navigation]);
}
