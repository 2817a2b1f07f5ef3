import { useCallback, useEffect } from 'react';
import {
  Defaults,
  ObjectNames,
  ScreenNamesForInstrumentation as Screens,
} from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import {
  navigateScreen,
  setNavigationParams,
  useIsFocusedWrapper,
  useRouteWrapper,
} from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useDispatchWrapper } from '@/core/store/storeHooks';
import { useTimeout } from '@/core/utils/timerHooks';
import { clearHandoverState } from '../handoverService';

const BADGE_MS = 5000;

const homeEvents = createScreenEvents(Screens.HANDLER_HOME_SCREEN, Defaults.CONTEXT);
const scanEvents = createScreenEvents(Screens.HANDLER_DE_SCANNING_SCREEN, Defaults.CONTEXT);

const hideBadge = () => setNavigationParams({ showNoOrderBagde: false });

export function useHandlerHomeScreenController() {
  const dispatch = useDispatchWrapper();
  const isFocused = useIsFocusedWrapper();
  const { params } = useRouteWrapper<typeof ScreenNames.HANDLER_HOME_SCREEN>();
  const showNoOrderBagde = params.showNoOrderBagde === true;

  // A handler who comes home has ended the handover.
  useEffect(() => {
    if (isFocused) dispatch(clearHandoverState());
  }, [dispatch, isFocused]);

  useEffect(() => {
    if (isFocused && showNoOrderBagde) homeEvents.logImpression(ObjectNames.NO_ORDERS_REMAINING);
  }, [isFocused, showNoOrderBagde]);
  useTimeout(hideBadge, isFocused && showNoOrderBagde && BADGE_MS);

  const scanQrCode = useCallback(() => {
    hideBadge();
    scanEvents.logClick(ObjectNames.SCAN_QR_CODE_CTA);
    navigateScreen(ScreenNames.DE_SCANNING_SCREEN);
  }, []);

  return { showNoOrderBagde, scanQrCode };
}
