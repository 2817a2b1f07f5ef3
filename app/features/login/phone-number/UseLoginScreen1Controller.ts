import { useState } from 'react';
import { Keyboard } from 'react-native';
import { Constants } from '@/core/config/constants';
import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { useNavigationWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useRequest } from '@/core/requests/useRequest';
import { isValidDigit } from '@/core/utils/valueChecks';
import { getBuildType, useOTAVersion } from '@/navigation/sidebar/versionLabels';
import { useKeyboardDismissal } from '../components/useKeyboardDismissal';
import { MAX_PHONE_NUMBER_LENGTH } from '../constants';
import { hasUserCompletedRoadblockCourses, isValidPhoneNumber } from '../loginRules';
import { AuthRepository } from '../loginService';

const NO_ROADBLOCK = { visible: false, noOfCoursePending: 0 };

export function UseLoginScreen1Controller() {
  const navigation = useNavigationWrapper();
  const { appVersion } = useOTAVersion();
  const [phoneNumber, setPhoneNumber] = useState('');
  const [errorMsg, setErrorMsg] = useState('');
  const [isModalOpen, setIsModalOpen] = useState(false);
  const [roadblockModal, setRoadblockModal] = useState(NO_ROADBLOCK);
  useKeyboardDismissal(phoneNumber, MAX_PHONE_NUMBER_LENGTH);

  const record = (objectName: string, details: object = {}) =>
    logGTMEvent({
      screenName: ScreenNamesForInstrumentation.LOGIN,
      objectName,
      objectValue: { phoneNumber, ...details },
      context: phoneNumber,
    });

  const { run: onContinueClick, isLoading } = useRequest((live) => {
    record(ObjectNames.PHONE_NUMBER_ENTERED);
    return AuthRepository.sendOtp(
      phoneNumber,
      live(({ data: { tid, mavloCourseList } }) => {
        setErrorMsg('');
        Keyboard.dismiss();
        const mavloCourses = mavloCourseList ?? [];
        const { isCompleted, noOfCoursePending } = hasUserCompletedRoadblockCourses(mavloCourses);
        setRoadblockModal({ visible: !isCompleted, noOfCoursePending });
        if (isCompleted) navigation.push(ScreenNames.LOGIN_PART_TWO, { phoneNumber, tid: tid ?? '' });
        record(isCompleted ? ObjectNames.SEND_OTP_SUCCESS : ObjectNames.MAVLO_ROADBLOCK, { mavloCourses });
      }),
      live((error) => {
        setErrorMsg(error);
        record(ObjectNames.SEND_OTP_FAILURE, { error });
      }),
    );
  });

  return {
    phoneNumber,
    isLoading,
    errorMsg,
    appVersion,
    buildType: getBuildType(Constants.getPickerServiceBaseUrl()),
    isContinueBtnDisabled: !isValidPhoneNumber(phoneNumber) || isLoading,
    onContinueClick,
    handleTextChange(text: string) {
      if (!isValidDigit(text)) return;
      setPhoneNumber(text);
      if (!text) setErrorMsg('');
    },
    isModalOpen,
    setIsModalOpen,
    roadblockModal,
    closeRoadblockPopup: () => setRoadblockModal(NO_ROADBLOCK),
  };
}
