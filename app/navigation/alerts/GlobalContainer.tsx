import { getCurrentRouteName, pushScreen } from '@/core/navigation/navigationService';
import { isRoleManager } from '@/core/session/userRules';
import { CommonSliceAction } from '@/core/store/commonSlice';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { useTimeout } from '@/core/utils/timerHooks';
import { gethasNavigationInitialised } from '../notifications/navigationReady';
import { FlexHandlerTopBar } from './FlexHandlerTopBar';
import { StressHandlerTopBar } from './StressHandlerTopBar';
import { isBuzzerStale } from './stressRedirects';
import { isTopBarVisible } from './stressRules';
import { EGlobalComponent } from './stressTypes';

/** Leaves the login the time to open the worker's start screen. */
export const APP_START_REDIRECT_TIMEOUT = 1500;

/** Opens the buzzer that an alert has asked for, once a manager is logged in. */
function usePendingRedirect(isManager: boolean) {
  const dispatch = useDispatchWrapper();
  const redirectToScreen = useSelectorWrapper(({ Common }) => Common.redirectToScreen);
  const isDue = gethasNavigationInitialised() && isManager && redirectToScreen !== null;
  useTimeout(
    () => {
      if (!redirectToScreen) return;
      // The open buzzer already shows the new figures.
      if (getCurrentRouteName() === redirectToScreen || dispatch(isBuzzerStale(redirectToScreen))) {
        // A redirect left over would hold back all later ones.
        dispatch(CommonSliceAction.updateRedirectToScreen(null));
      } else pushScreen(redirectToScreen);
    },
    isDue ? APP_START_REDIRECT_TIMEOUT : null,
  );
}

/** What lies above every screen: one alert top bar at most. */
export function GlobalContainer() {
  // Only managers see these alerts. One can come after a manager's logout, when a picker has the handheld.
  const isManager = useSelectorWrapper(({ Auth }) => isRoleManager(Auth.user));
  const overlays = useSelectorWrapper(({ Common }) => Common.globalComponents);
  usePendingRedirect(isManager);
  if (!isManager) return null;
  if (isTopBarVisible(overlays, EGlobalComponent.FLEX_HANDLER_TOP_BAR)) return <FlexHandlerTopBar />;
  if (isTopBarVisible(overlays, EGlobalComponent.POD_STRESS_TOP_BAR)) return <StressHandlerTopBar />;
  return null;
}
