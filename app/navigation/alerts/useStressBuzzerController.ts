import { useState } from 'react';
import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { EventNames, ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { STRESS_HANDLER_INSTRUMENTS } from './analytics';
import { useBuzzer } from './useBuzzer';
import { useStressHandlerModel } from './useStressHandlerModel';

const { HIGH_STRESS_ON_PICKER, MANAGER_AS_PICKER_LOGOUT } = ScreenNamesForInstrumentation;

export function useStressBuzzerController() {
  const { stressHandlerData, userInfo, showLoginAsPicker, ...model } = useStressHandlerModel();
  const [showConfirmAlert, setShowConfirmAlert] = useState(false);

  const manager_mobile = userInfo?.mobile;
  const recordRoleSwitch = (screenName: string, objectName: string) =>
    logGTMEvent({
      screenName,
      objectName,
      objectValue: { manager_mobile, role: STRESS_HANDLER_INSTRUMENTS.MANAGER_AS_PICKER },
      context: '-',
    });

  const isInFront = useBuzzer({
    severity: stressHandlerData.severity,
    isTopBarInView: model.isTopBarInView,
    removeRedirect: model.removeRedirect,
    closeBuzzer: model.handleBuzzerLowSeverity,
    onOpen: () =>
      logGTMEvent({
        screenName: HIGH_STRESS_ON_PICKER,
        objectName: ObjectNames.POD_STRESS_THRESHOLD_BREACH,
        objectValue: stressHandlerData,
        context: '-',
        eventType: EventNames.IMPRESSION,
      }),
  });

  return {
    ...stressHandlerData,
    isInFront,
    showLoginAsPicker,
    showConfirmAlert,
    setConfirmAlert(isShown: boolean) {
      if (isShown) recordRoleSwitch(HIGH_STRESS_ON_PICKER, ObjectNames.LOGIN_AS_PICKER);
      setShowConfirmAlert(isShown);
    },
    handleAssignPickerClick() {
      // While the screen fades out, a second press would close the one below.
      if (!isInFront) return;
      logGTMEvent({
        screenName: HIGH_STRESS_ON_PICKER,
        objectName: ObjectNames.ASSIGN_PICKER,
        objectValue: { ...stressHandlerData, manager_mobile },
        context: '-',
      });
      model.handleAssignPicker();
      model.aknowledgePodStressHandler();
    },
    handleLoginAsPickerClick() {
      recordRoleSwitch(MANAGER_AS_PICKER_LOGOUT, ObjectNames.LOGOUT_AS_PICKER);
      recordNREvent({
        eventName: NR_EVENT_NAMES.MANUAL_LOGOUT_STRESS_HANDLER_TOP_BAR,
      });
      model.acknowledgeUnheard();
      return model.handleLoginAsPicker();
    },
  };
}
