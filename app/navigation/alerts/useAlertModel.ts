import type { RouteName } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import type { SORT_ROLES_PARAM, UserRole } from '@/core/session/authTypes';
import { CommonSliceAction } from '@/core/store/commonSlice';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { logoutForRole } from './roleSwitch';
import { dropRedirect } from './stressRedirects';
import { isTopBarVisible } from './stressRules';
import type { EGlobalComponent } from './stressTypes';

interface AlertKind {
  buzzer: RouteName;
  topBar: EGlobalComponent;
  /** Who can help. */
  role: UserRole;
  sortParam: SORT_ROLES_PARAM;
}

/** What the manager can do about an alert, in its buzzer and its top bar. */
export function useAlertModel({ buzzer, topBar, role, sortParam }: AlertKind) {
  const close = useClose();
  const dispatch = useDispatchWrapper();
  const userInfo = useSelectorWrapper(({ Auth }) => Auth.user);
  const isTopBarInView = useSelectorWrapper(({ Common }) => isTopBarVisible(Common.globalComponents, topBar));
  return {
    userInfo,
    canHelp: userInfo?.secondaryRoles?.includes(role) ?? false,
    isTopBarInView,
    /** Leaves the buzzer for the top bar. */
    assign: () => dispatch(CommonSliceAction.setGlobalComponent(topBar)),
    closeBuzzer: close,
    removeTopBar: () => dispatch(CommonSliceAction.removeGlobalComponents(topBar)),
    removeRedirect: () => dispatch(dropRedirect(buzzer)),
    loginInRole: () => dispatch(logoutForRole(sortParam)),
  };
}
