import { useState } from 'react';
import { ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { useNavigationWrapper, useRouteWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { UsePRUploadedViewModel } from '../UsePRUploadedViewModel';
import { usePhotoStep } from '../usePhotoStep';

const NO_ANSWER = -1;
const SIGNED = 0;

export function UsePRSignApprovalController() {
  const { params } = useRouteWrapper<typeof ScreenNames.PR_SIGN_APPROVAL_SCREEN>();
  const { jobId } = params;
  const navigation = useNavigationWrapper();
  const close = useClose();
  const { setIsPRAttested, clearPRUploadMetadata } = UsePRUploadedViewModel();
  const [selectedPRSignStateIndex, setSelectedPRSignStateIndex] = useState(NO_ANSWER);
  const answer = { selectedPRSignStateIndex };

  const photoStep = usePhotoStep({
    screen: ScreenNamesForInstrumentation.PR_SIGN_APPROVAL_SCREEN,
    params,
    fields: { addPhoto: { ...answer, openCameraView: true }, unreadable: answer, tryAgain: answer },
    monitorsAddressFailure: true,
    onUploaded: () => navigation.navigate(ScreenNames.PR_UPLOADED_SCREEN, params),
  });
  const { events, imageUploadError, openCameraView, isImageUploadInProgress } = photoStep;

  function handleGoBack() {
    events.logClick(ObjectNames.GO_BACK, {
      ...answer,
      imageUploadError,
      openCameraView,
      isImageUploadInProgress,
    });
    close();
    clearPRUploadMetadata(jobId);
    return true;
  }
  useHardwareBackHandler(() => !openCameraView && handleGoBack());

  return {
    photoStep,
    selectedPRSignStateIndex,
    isAnswered: selectedPRSignStateIndex !== NO_ANSWER,
    handleGoBack,
    handlePRSignSelectionState(index: number) {
      setSelectedPRSignStateIndex(index);
      setIsPRAttested(jobId, index === SIGNED);
    },
    handleTakePhotoCTAClick() {
      events.logClick(ObjectNames.TAKE_PHOTO, { ...answer, imageUploadError });
      photoStep.setOpenCameraView(true);
    },
  };
}
