import type { LoggedInUser } from '@/core/session/authTypes';
import { isManagerRole, isRoleLoader } from '@/core/session/userRules';

export const shouldShowCycleCountInSidebar = (
  user: Partial<LoggedInUser> | null | undefined,
  isCycleCountEnabled: boolean,
) => Boolean(isCycleCountEnabled) && (isRoleLoader(user) || isManagerRole(user?.role));

export const shouldShowRTVInSidebar = (user: LoggedInUser | null) =>
  isRoleLoader(user) || isManagerRole(user?.role);
