import { useState } from 'react';
import { Keyboard } from 'react-native';
import { Constants } from '@/core/config/constants';
import { ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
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

  const { logClick } = createScreenEvents(ScreenNamesForInstrumentation.LOGIN, phoneNumber, { phoneNumber });

  const { run: onContinueClick, isLoading } = useRequest((live) => {
    logClick(ObjectNames.PHONE_NUMBER_ENTERED);
    return AuthRepository.sendOtp(
      phoneNumber,
      live(({ data: { tid, mavloCourseList } }) => {
        setErrorMsg('');
        Keyboard.dismiss();
        const mavloCourses = mavloCourseList ?? [];
        const { isCompleted, noOfCoursePending } = hasUserCompletedRoadblockCourses(mavloCourses);
        setRoadblockModal({ visible: !isCompleted, noOfCoursePending });
        if (isCompleted) navigation.push(ScreenNames.LOGIN_PART_TWO, { phoneNumber, tid: tid ?? '' });
        logClick(isCompleted ? ObjectNames.SEND_OTP_SUCCESS : ObjectNames.MAVLO_ROADBLOCK, { mavloCourses });
      }),
      live((error) => {
        setErrorMsg(error);
        logClick(ObjectNames.SEND_OTP_FAILURE, { error });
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
