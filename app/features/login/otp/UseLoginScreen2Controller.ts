import { useState } from 'react';
import { ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useNavigationWrapper, useRouteWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import type { ApiResponseBody } from '@/core/network/networkTypes';
import { useRequest } from '@/core/requests/useRequest';
import type { UserRole } from '@/core/session/authTypes';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { withoutNulls } from '@/core/utils/received';
import { isLengthyArray, isValidDigit } from '@/core/utils/valueChecks';
import { useOTAVersion } from '@/navigation/sidebar/versionLabels';
import type { ToastConfig } from '../components/ToastWithIcon';
import { useKeyboardDismissal } from '../components/useKeyboardDismissal';
import { MAX_OTP_LENGTH } from '../constants';
import { getUserRolesList, isValidOTP } from '../loginRules';
import { AuthRepository } from '../loginService';
import { setupFlow } from '../setupFlow';
import { TEXTS } from '../texts';
import type { UserRoles } from '../types';

const OTP_SENT: ToastConfig = { showIcon: true, msg: TEXTS.otp_sent_successfully };

export function UseLoginScreen2Controller() {
  const close = useClose();
  const navigation = useNavigationWrapper();
  const { phoneNumber = '', tid = '' } = useRouteWrapper<typeof ScreenNames.LOGIN_PART_TWO>().params;
  const dispatch = useDispatchWrapper();
  const sortParam = useSelectorWrapper((state) => state.Auth.authRolesSortParam);
  const { appVersion } = useOTAVersion();
  const [otp, setOtp] = useState('');
  const [errorMsg, setErrorMsg] = useState('');
  const [smsTid, setSmsTid] = useState(tid);
  const [toast, setToast] = useState(OTP_SENT);
  useKeyboardDismissal(otp, MAX_OTP_LENGTH);

  const { logClick, logImpression } = createScreenEvents(ScreenNamesForInstrumentation.LOGIN_OTP, appVersion);

  function fail(objectName: string, err: string, details: object = { phoneNumber }) {
    setErrorMsg(err);
    logImpression(objectName, { err, ...details });
  }

  // HTTP 401 and 403 end a step without any of its callbacks. The worker must be told all the same.
  const giveUp = () => setErrorMsg((shown) => shown || ERROR_TEXTS.SOMETHING_WENT_WRONG);

  async function authenticate() {
    setErrorMsg('');
    const authenticated = await AuthRepository.performAuthenticate(
      otp,
      smsTid,
      dispatch,
      () => logImpression(ObjectNames.RUN_BACKWARD_COMPATIBLE_LOGIN_FLOW, { phoneNumber }),
      () => logImpression(ObjectNames.USER_AUTHENTICATE_SUCCESS, { phoneNumber }),
      (err) => fail(ObjectNames.USER_AUTHENTICATE_FAILURE, err),
    );
    if (!authenticated) return giveUp();
    if (authenticated === 'notFound') return performLogin(smsTid, '', true);

    const authTid = authenticated.data?.tid ?? '';
    const roles = await AuthRepository.getUserRole(
      authTid,
      dispatch,
      sortParam,
      ({ data }) => logImpression(ObjectNames.USER_ROLE_SELECTION_SUCCESS, { roleData: data, phoneNumber }),
      (err) => fail(ObjectNames.USER_ROLE_SELECTION_FAILURE, err),
    );
    return roles ? chooseRole(authTid, roles) : giveUp();
  }

  function chooseRole(authTid: string, answer: ApiResponseBody<UserRoles>) {
    const { primaryRole = '', secondaryRoles, name } = withoutNulls(answer.data);
    if (!isLengthyArray(secondaryRoles)) return performLogin(authTid, primaryRole, false, 0);
    navigation.push(ScreenNames.LOGIN_ROLE_SELECTION, {
      phoneNumber,
      otpVal: otp,
      tid: authTid,
      username: name || 'N/A',
      roles: getUserRolesList(answer),
    });
  }

  function performLogin(
    authTid: string,
    primaryRole: UserRole | '',
    isBackwardCompatibleFlowTriggered = false,
    secondaryRoleCount = -1,
  ) {
    const details = { isBackwardCompatibleFlowTriggered, primaryRole, secondaryRoleCount, phoneNumber };
    return AuthRepository.performNormalLogin(
      phoneNumber,
      otp,
      authTid,
      primaryRole,
      appVersion,
      (login) => {
        setErrorMsg('');
        logImpression(ObjectNames.LOGIN_API_SUCCESS, details);
        setupFlow(login, dispatch, navigation, false);
      },
      (err) => fail(ObjectNames.LOGIN_API_ERROR, err, details),
    );
  }

  // A login that the worker leaves with Back goes on, so its answers are not tied to this screen.
  const { run: onContinueClick, isLoading } = useRequest(() => {
    logClick(ObjectNames.OTP_ENTERED, { phoneNumber });
    return authenticate();
  });

  const { run: onResendOtp } = useRequest((live) => {
    setErrorMsg('');
    setOtp('');
    logClick(ObjectNames.RESEND_OTP, { phoneNumber });
    return AuthRepository.sendOtp(
      phoneNumber,
      live(({ data }) => {
        setSmsTid(data.tid ?? '');
        setToast(OTP_SENT);
        logImpression(ObjectNames.RESEND_OTP_SUCCESS, { phoneNumber });
      }),
      live((error) => {
        setToast({ showIcon: false, msg: error || TEXTS.something_went_wrong });
        logImpression(ObjectNames.RESEND_OTP_FAILURE, { error, phoneNumber });
      }),
    );
  });

  return {
    phoneNumber,
    otp,
    toast,
    setToast,
    isLoading,
    errorMsg,
    isContinueBtnDisabled: !isValidOTP(otp) || isLoading,
    onContinueClick,
    onResendOtp,
    handleOtpChange(text: string) {
      if (!isValidDigit(text)) return;
      setOtp(text);
      if (!text) setErrorMsg('');
    },
    onBackBtnPress() {
      close();
      logClick(ObjectNames.GO_BACK);
    },
  };
}
