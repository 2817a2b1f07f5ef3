import { useEffect, useState } from 'react';
import { Defaults, ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { getTopBarColorWord, STRESS_HANDLER_INSTRUMENTS } from './analytics';
import { useStressHandlerModel } from './useStressHandlerModel';
import { useTopBarLifetime } from './useTopBarLifetime';

const { MANAGER_SUMMARY, MANAGER_AS_PICKER_LOGOUT } = ScreenNamesForInstrumentation;
const { POD_STRESS_THRESHOLD_BREACH_NOTIFICATION } = ObjectNames;
const summaryEvents = createScreenEvents(MANAGER_SUMMARY, Defaults.CONTEXT);
const logoutEvents = createScreenEvents(MANAGER_AS_PICKER_LOGOUT, Defaults.CONTEXT);

export function usePodStressTopBarController() {
  const model = useStressHandlerModel();
  const { stressHandlerData } = model;
  const manager_mobile = model.userInfo?.mobile;
  const [showConfirmAlert, setShowConfirmAlert] = useState(false);
  useTopBarLifetime(stressHandlerData, showConfirmAlert, model.handleStressTopBarLowSeverity);

  // biome-ignore lint/correctness/useExhaustiveDependencies: one event for each severity that is shown
  useEffect(() => {
    summaryEvents.logImpression(POD_STRESS_THRESHOLD_BREACH_NOTIFICATION, {
      manager_mobile,
      color: getTopBarColorWord(stressHandlerData.severity),
      ...stressHandlerData,
    });
  }, [stressHandlerData.severity]);

  return {
    ...stressHandlerData,
    showLoginAsPicker: model.showLoginAsPicker,
    showConfirmAlert,
    setShowConfirmAlert,
    handleLoginAsPickerClick() {
      logoutEvents.logClick(POD_STRESS_THRESHOLD_BREACH_NOTIFICATION, {
        manager_mobile,
        role: STRESS_HANDLER_INSTRUMENTS.MANAGER_AS_PICKER,
      });
      recordNREvent({
        eventName: NR_EVENT_NAMES.MANUAL_LOGOUT_STRESS_HANDLER_TOP_BAR,
      });
      return model.handleLoginAsPicker();
    },
  };
}
