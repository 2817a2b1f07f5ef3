import { useState } from 'react';
import { Defaults, ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { FLEX_HANDLER_INSTRUMENTS } from './analytics';
import { useBuzzer } from './useBuzzer';
import { useFlexHandlerModel } from './useFlexHandlerModel';

const { MFR_ORDER_THRESHOLD_BREACH_POP_UP, MANAGER_AS_HANDLER_LOGOUT } = ScreenNamesForInstrumentation;
const { logClick, logImpression } = createScreenEvents(MFR_ORDER_THRESHOLD_BREACH_POP_UP, Defaults.CONTEXT);
const logoutEvents = createScreenEvents(MANAGER_AS_HANDLER_LOGOUT, Defaults.CONTEXT);

export function useFlexBuzzerController() {
  const { flexHandlerData, userInfo, showLoginAsHandler, ...model } = useFlexHandlerModel();
  const { mfrOrderCount, deCount, severity } = flexHandlerData;
  const [showConfirmAlert, setShowConfirmAlert] = useState(false);

  const manager_mobile = userInfo?.mobile;
  const alert = {
    manager_mobile,
    msg: 'High MFR Orders',
    order_count: mfrOrderCount,
    DE_count: deCount,
  };
  const roleSwitch = { manager_mobile, role: FLEX_HANDLER_INSTRUMENTS.MANAGER_AS_HANDLER };

  const isInFront = useBuzzer({
    severity,
    isTopBarInView: model.isTopBarInView,
    removeRedirect: model.removeRedirect,
    closeBuzzer: model.handleBuzzerLowSeverity,
    onOpen: () => logImpression(ObjectNames.MFR_ORDER_THRESHOLD_BREACH, alert),
  });

  const handleAssignHandlerClick = () => {
    // While the screen fades out, a second press would be reported once more.
    if (!isInFront) return;
    logClick(ObjectNames.ASSIGN_HANDLER, alert);
    model.handleAssignHandler();
  };
  useHardwareBackHandler(() => {
    handleAssignHandlerClick();
    return true;
  });

  return {
    mfrOrderCount,
    showLoginAsHandler,
    showConfirmAlert,
    setConfirmAlert(isShown: boolean) {
      if (isShown) logClick(ObjectNames.LOGIN_AS_HANDLER, roleSwitch);
      setShowConfirmAlert(isShown);
    },
    handleAssignHandlerClick,
    handleLoginAsHandlerClick() {
      logoutEvents.logClick(ObjectNames.LOGOUT_AS_HANDLER, roleSwitch);
      recordNREvent({
        eventName: NR_EVENT_NAMES.MANUAL_LOGOUT_FLEX_HANDLER_BUZZER,
      });
      return model.handleLoginAsHandler();
    },
  };
}
