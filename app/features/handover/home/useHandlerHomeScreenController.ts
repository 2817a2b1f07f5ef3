import { useCallback, useEffect } from 'react';
import { recordGTMEvent } from '@/core/logging/analyticsEvents';
import {
  EventNames,
  Keys,
  ObjectNames,
  ScreenNamesForInstrumentation as Screens,
} from '@/core/logging/analyticsVocabulary';
import {
  navigateScreen,
  setNavigationParams,
  useIsFocusedWrapper,
  useRouteWrapper,
} from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { useTimeout } from '@/core/utils/timerHooks';
import { clearHandoverState } from '../handoverService';

const BADGE_MS = 5000;

const hideBadge = () => setNavigationParams({ showNoOrderBagde: false });

export function useHandlerHomeScreenController() {
  const dispatch = useDispatchWrapper();
  const isFocused = useIsFocusedWrapper();
  const user = useSelectorWrapper((state) => state.Auth.user);
  const { params } = useRouteWrapper<typeof ScreenNames.HANDLER_HOME_SCREEN>();
  const showNoOrderBagde = params.showNoOrderBagde === true;

  // Whoever comes home has ended the handover.
  useEffect(() => {
    if (isFocused) dispatch(clearHandoverState());
  }, [dispatch, isFocused]);

  useEffect(() => {
    if (!isFocused || !showNoOrderBagde || !user) return;
    recordGTMEvent(
      {
        [Keys.SCREEN_NAME]: Screens.HANDLER_HOME_SCREEN,
        [Keys.OBJECT_NAME]: ObjectNames.NO_ORDERS_REMAINING,
        [Keys.EVENT]: EventNames.IMPRESSION,
      },
      user,
    );
  }, [isFocused, showNoOrderBagde, user]);
  useTimeout(hideBadge, isFocused && showNoOrderBagde && BADGE_MS);

  const scanQrCode = useCallback(() => {
    hideBadge();
    recordGTMEvent(
      {
        [Keys.SCREEN_NAME]: Screens.HANDLER_DE_SCANNING_SCREEN,
        [Keys.OBJECT_NAME]: ObjectNames.SCAN_QR_CODE_CTA,
        [Keys.EVENT]: EventNames.CLICK,
      },
      user,
    );
    navigateScreen(ScreenNames.DE_SCANNING_SCREEN);
  }, [user]);

  return { showNoOrderBagde, scanQrCode };
}
