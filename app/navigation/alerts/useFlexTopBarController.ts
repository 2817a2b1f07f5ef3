import { useEffect, useState } from 'react';
import { Defaults, ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { FLEX_HANDLER_INSTRUMENTS, getTopBarColorWord } from './analytics';
import { useFlexHandlerModel } from './useFlexHandlerModel';
import { useTopBarLifetime } from './useTopBarLifetime';

const { MANAGER_SUMMARY, MANAGER_AS_HANDLER_LOGOUT } = ScreenNamesForInstrumentation;
const { MFR_ORDER_THRESHOLD_BREACH_NOTIFICATION } = ObjectNames;
const summaryEvents = createScreenEvents(MANAGER_SUMMARY, Defaults.CONTEXT);
const logoutEvents = createScreenEvents(MANAGER_AS_HANDLER_LOGOUT, Defaults.CONTEXT);

export function useFlexTopBarController() {
  const model = useFlexHandlerModel();
  const { mfrOrderCount, deCount, severity } = model.flexHandlerData;
  const manager_mobile = model.userInfo?.mobile;
  const [showConfirmAlert, setShowConfirmAlert] = useState(false);
  useTopBarLifetime(model.flexHandlerData, showConfirmAlert, model.handleFlexTopBarLowSeverity);

  // biome-ignore lint/correctness/useExhaustiveDependencies: one event for each severity that is shown
  useEffect(() => {
    summaryEvents.logImpression(MFR_ORDER_THRESHOLD_BREACH_NOTIFICATION, {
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
      logoutEvents.logClick(MFR_ORDER_THRESHOLD_BREACH_NOTIFICATION, {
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
