import { useEffect, useState } from 'react';
import { recordGTMEvent } from '@/core/logging/analyticsEvents';
import { EventNames, ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { FLEX_HANDLER_INSTRUMENTS, getTopBarColorWord } from './analytics';
import { useFlexHandlerModel } from './useFlexHandlerModel';
import { useTopBarLifetime } from './useTopBarLifetime';

const record = (screen_name: string, event: string, details: object) =>
  recordGTMEvent({
    screen_name,
    object_name: ObjectNames.MFR_ORDER_THRESHOLD_BREACH_NOTIFICATION,
    object_value: details,
    event,
  });

export function useFlexTopBarController() {
  const model = useFlexHandlerModel();
  const { mfrOrderCount, deCount, severity } = model.flexHandlerData;
  const manager_mobile = model.userInfo?.mobile;
  const [showConfirmAlert, setShowConfirmAlert] = useState(false);
  useTopBarLifetime(model.flexHandlerData, showConfirmAlert, model.handleFlexTopBarLowSeverity);

  // biome-ignore lint/correctness/useExhaustiveDependencies: one event for each severity that is shown
  useEffect(() => {
    record(ScreenNamesForInstrumentation.MANAGER_SUMMARY, EventNames.IMPRESSION, {
      manager_mobile,
      color: getTopBarColorWord(severity),
      order_count: mfrOrderCount,
      de_count: deCount,
    });
  }, [severity]);

  return {
    mfrOrderCount,
    severity,
    showLoginAsHandler: model.showLoginAsHandler,
    showConfirmAlert,
    setShowConfirmAlert,
    handleLoginAsHandlerClick() {
      record(ScreenNamesForInstrumentation.MANAGER_AS_HANDLER_LOGOUT, EventNames.CLICK, {
        manager_mobile,
        role: FLEX_HANDLER_INSTRUMENTS.MANAGER_AS_HANDLER,
      });
      recordNREvent({
        eventName: NR_EVENT_NAMES.MANUAL_LOGOUT_FLEX_HANDLER_TOP_BAR,
      });
      return model.handleLoginAsHandler();
    },
  };
}
