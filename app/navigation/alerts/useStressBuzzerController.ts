import { useState } from 'react';
import { Defaults, ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { STRESS_HANDLER_INSTRUMENTS } from './analytics';
import { useBuzzer } from './useBuzzer';
import { useStressHandlerModel } from './useStressHandlerModel';

const { HIGH_STRESS_ON_PICKER, MANAGER_AS_PICKER_LOGOUT } = ScreenNamesForInstrumentation;
const { logClick, logImpression } = createScreenEvents(HIGH_STRESS_ON_PICKER, Defaults.CONTEXT);
const logoutEvents = createScreenEvents(MANAGER_AS_PICKER_LOGOUT, Defaults.CONTEXT);

export function useStressBuzzerController() {
  const { stressHandlerData, userInfo, showLoginAsPicker, ...model } = useStressHandlerModel();
  const [showConfirmAlert, setShowConfirmAlert] = useState(false);

  const manager_mobile = userInfo?.mobile;
  const roleSwitch = { manager_mobile, role: STRESS_HANDLER_INSTRUMENTS.MANAGER_AS_PICKER };

  const isInFront = useBuzzer({
    severity: stressHandlerData.severity,
    isTopBarInView: model.isTopBarInView,
    removeRedirect: model.removeRedirect,
    closeBuzzer: model.handleBuzzerLowSeverity,
    onOpen: () => logImpression(ObjectNames.POD_STRESS_THRESHOLD_BREACH, stressHandlerData),
  });

  return {
    ...stressHandlerData,
    isInFront,
    showLoginAsPicker,
    showConfirmAlert,
    setConfirmAlert(isShown: boolean) {
      if (isShown) logClick(ObjectNames.LOGIN_AS_PICKER, roleSwitch);
      setShowConfirmAlert(isShown);
    },
    handleAssignPickerClick() {
      // While the screen fades out, a second press would be reported and acknowledged once more.
      if (!isInFront) return;
      logClick(ObjectNames.ASSIGN_PICKER, { ...stressHandlerData, manager_mobile });
      model.handleAssignPicker();
      model.aknowledgePodStressHandler();
    },
    handleLoginAsPickerClick() {
      logoutEvents.logClick(ObjectNames.LOGOUT_AS_PICKER, roleSwitch);
      recordNREvent({
        eventName: NR_EVENT_NAMES.MANUAL_LOGOUT_STRESS_HANDLER_TOP_BAR,
      });
      model.acknowledgeUnheard();
      return model.handleLoginAsPicker();
    },
  };
}
