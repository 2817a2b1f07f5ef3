import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';
import { addBackHandler } from '@/platform/backHandler';

/**
 * Swallows the back key while the component is shown and its screen is focused. The newest handler is asked
 * first, and the screen around may subscribe its own after this component's effects have run: when screen and
 * component are mounted together, and when the screen returns. So this hook subscribes again after every
 * render, in a microtask, which runs after the screen's effects.
 */
export function useBackKeyBlocked() {
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    let subscription: { remove(): void } | undefined;
    let isOver = false;
    queueMicrotask(() => {
      if (!isOver) subscription = addBackHandler(() => !navigation || navigation.isFocused());
    });
    return () => {
      isOver = true;
      subscription?.remove();
    };
  });
}
