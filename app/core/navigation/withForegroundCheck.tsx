import { type ComponentType, useEffect } from 'react';
import { appState } from '@/platform/appState';
import { useNavigationWrapper } from './navigationService';
import type { RouteName } from './screenNames';

/**
 * A screen that works on something which may be taken from the worker while the app is away: `check` runs whenever
 * the app comes back to the foreground with this screen open.
 */
export function withForegroundCheck(
  name: RouteName,
  Screen: ComponentType,
  check: (screenName: RouteName) => unknown,
) {
  return function CheckedScreen() {
    const navigation = useNavigationWrapper();
    useEffect(() => {
      const subscription = appState.addListener((state) => {
        if (state === 'active' && navigation.isFocused()) check(name);
      });
      return () => subscription.remove();
    }, [navigation]);
    return <Screen />;
  };
}
