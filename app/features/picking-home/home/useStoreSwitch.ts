import { useCallback, useEffect, useEffectEvent } from 'react';
import { setNavigationParams, useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { useRequest } from '@/core/requests/useRequest';
import { usePickingViewModel } from '../usePickingViewModel';

/** Opens and closes the store; the side menu asks for it through the route. */
export function useStoreSwitch(isFocused: boolean, askToCloseStore: () => void) {
  const { params } = useRouteWrapper<typeof ScreenNames.PICKER_HOMESCREEN>();
  const { isStoreOpen, updateStoreStatus } = usePickingViewModel('isStoreOpen');
  const { run: switchStore, isLoading: isSwitching } = useRequest((_live, wasOpen: boolean) =>
    updateStoreStatus(wasOpen),
  );
  const isAsked = isFocused && params.showStoreSwitchPopup !== undefined;

  const onAsked = useEffectEvent(() => {
    setNavigationParams({ showStoreSwitchPopup: undefined });
    if (isStoreOpen) askToCloseStore();
    else switchStore(false);
  });
  useEffect(() => {
    if (isAsked) onAsked();
  }, [isAsked]);

  return {
    closeStore: useCallback(() => switchStore(true), [switchStore]),
    openStore: useCallback(() => switchStore(false), [switchStore]),
    isSwitching,
  };
}
