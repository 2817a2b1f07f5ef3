import { useEffect, useState } from 'react';
import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { EventNames, ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { getTopBarColorWord, STRESS_HANDLER_INSTRUMENTS } from './analytics';
import { useStressHandlerModel } from './useStressHandlerModel';
import { useTopBarLifetime } from './useTopBarLifetime';

const record = (screenName: string, eventType: string, details: object) =>
  logGTMEvent({
    screenName,
    objectName: ObjectNames.POD_STRESS_THRESHOLD_BREACH_NOTIFICATION,
    objectValue: details,
    context: '-',
    eventType,
  });

export function usePodStressTopBarController() {
  const model = useStressHandlerModel();
  const { stressHandlerData } = model;
  const manager_mobile = model.userInfo?.mobile;
  const [showConfirmAlert, setShowConfirmAlert] = useState(false);
  useTopBarLifetime(stressHandlerData, showConfirmAlert, model.handleStressTopBarLowSeverity);

  // biome-ignore lint/correctness/useExhaustiveDependencies: one event for each severity that is shown
  useEffect(() => {
    record(ScreenNamesForInstrumentation.MANAGER_SUMMARY, EventNames.IMPRESSION, {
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
      record(ScreenNamesForInstrumentation.MANAGER_AS_PICKER_LOGOUT, EventNames.CLICK, {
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
