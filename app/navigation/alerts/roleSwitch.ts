import { resetNavigation } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { setRolesSortParam } from '@/core/session/authReducer';
import type { SORT_ROLES_PARAM } from '@/core/session/authTypes';
import { userLogout } from '@/core/session/sessionService';
import type { AppThunk } from '@/core/store/store';

/** Logs out, so that the worker can log in again in the role that is needed; that one is then offered first. */
export const logoutForRole =
  (payload: SORT_ROLES_PARAM): AppThunk<Promise<void>> =>
  (dispatch) =>
    dispatch(
      userLogout(() => {
        dispatch(setRolesSortParam(payload));
        resetNavigation(ScreenNames.LOGIN_PART_ONE);
      }),
    );
