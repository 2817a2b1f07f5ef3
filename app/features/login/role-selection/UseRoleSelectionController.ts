import { useMemo, useState } from 'react';
import { ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { resetNavigation, useNavigationWrapper, useRouteWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { useRequest } from '@/core/requests/useRequest';
import type { UserRole } from '@/core/session/authTypes';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { useOTAVersion } from '@/navigation/sidebar/versionLabels';
import { getSecondaryRoles, sortRolesByHint } from '../loginRules';
import { AuthRepository } from '../loginService';
import { setupFlow } from '../setupFlow';

const NO_ROLES: UserRole[] = [];

export function UseRoleSelectionController() {
  const navigation = useNavigationWrapper();
  const {
    phoneNumber = '',
    otpVal = '',
    tid = '',
    username = '',
    roles: receivedRoles = NO_ROLES,
  } = useRouteWrapper<typeof ScreenNames.LOGIN_ROLE_SELECTION>().params;
  const dispatch = useDispatchWrapper();
  const sortParam = useSelectorWrapper((state) => state.Auth.authRolesSortParam);
  const { appVersion } = useOTAVersion();
  const roles = useMemo(() => sortRolesByHint(receivedRoles, sortParam), [receivedRoles, sortParam]);
  const [selectedRoleIndex, setSelectedRoleIndex] = useState(0);
  const [errorMsg, setErrorMsg] = useState('');

  const { logClick, logImpression } = useMemo(
    () => createScreenEvents(ScreenNamesForInstrumentation.USER_ROLE_SELECTION, appVersion),
    [appVersion],
  );

  // A login that the worker leaves with Back goes on, so its answers are not tied to this screen.
  const { run: onContinueClick, isLoading } = useRequest(() => {
    const role = roles[selectedRoleIndex];
    const roleSelected = role ?? '-';
    logClick(ObjectNames.ROLE_SELECTED, { phoneNumber, selectedRole: roleSelected, roles });
    return AuthRepository.performNormalLogin(
      phoneNumber,
      otpVal,
      tid,
      role ?? '',
      appVersion,
      (login) => {
        logImpression(ObjectNames.LOGIN_API_SUCCESS, { phoneNumber, roleSelected, roles });
        const data = login.data && { ...login.data, secondaryRoles: getSecondaryRoles(roles, login) };
        setupFlow({ ...login, data }, dispatch, navigation, false);
      },
      (err) => {
        setErrorMsg(err);
        logImpression(ObjectNames.LOGIN_API_ERROR, { err, phoneNumber, roleSelected, roles });
      },
    );
  });

  const onBackBtnPress = () => {
    resetNavigation(ScreenNames.LOGIN_PART_ONE);
    logClick(ObjectNames.GO_BACK);
    return true;
  };
  useHardwareBackHandler(onBackBtnPress);

  return {
    userName: username,
    roles,
    selectedRoleIndex,
    onRoleSelected: setSelectedRoleIndex,
    isLoading,
    isContinueBtnDisabled: isLoading,
    errorMsg,
    onContinueClick,
    onBackBtnPress,
  };
}
