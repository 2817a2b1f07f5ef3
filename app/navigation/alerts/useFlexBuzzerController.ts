import { useState } from 'react';
import { recordGTMEvent } from '@/core/logging/analyticsEvents';
import { EventNames, ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { useHardwareBackHandler } from '@/core/utils/timerHooks';
import { FLEX_HANDLER_INSTRUMENTS } from './analytics';
import { useBuzzer } from './useBuzzer';
import { useFlexHandlerModel } from './useFlexHandlerModel';

const { MFR_ORDER_THRESHOLD_BREACH_POP_UP, MANAGER_AS_HANDLER_LOGOUT } = ScreenNamesForInstrumentation;

export function useFlexBuzzerController() {
  const { flexHandlerData, userInfo, showLoginAsHandler, ...model } = useFlexHandlerModel();
  const { mfrOrderCount, deCount, severity } = flexHandlerData;
  const [showConfirmAlert, setShowConfirmAlert] = useState(false);

  const manager_mobile = userInfo?.mobile;
  const recordAlert = (object_name: string, event: string) =>
    recordGTMEvent({
      screen_name: MFR_ORDER_THRESHOLD_BREACH_POP_UP,
      object_name,
      object_value: {
        manager_mobile,
        msg: 'High MFR Orders',
        order_count: mfrOrderCount,
        DE_count: deCount,
      },
      event,
    });
  const recordRoleSwitch = (screen_name: string, object_name: string) =>
    recordGTMEvent({
      screen_name,
      object_name,
      object_value: { manager_mobile, role: FLEX_HANDLER_INSTRUMENTS.MANAGER_AS_HANDLER },
      event: EventNames.CLICK,
    });

  const isInFront = useBuzzer({
    severity,
    isTopBarInView: model.isTopBarInView,
    removeRedirect: model.removeRedirect,
    closeBuzzer: model.handleBuzzerLowSeverity,
    onOpen: () => recordAlert(ObjectNames.MFR_ORDER_THRESHOLD_BREACH, EventNames.IMPRESSION),
  });

  const handleAssignHandlerClick = () => {
    // While the screen fades out, a second press would close the one below.
    if (!isInFront) return;
    recordAlert(ObjectNames.ASSIGN_HANDLER, EventNames.CLICK);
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
      if (isShown) recordRoleSwitch(MFR_ORDER_THRESHOLD_BREACH_POP_UP, ObjectNames.LOGIN_AS_HANDLER);
      setShowConfirmAlert(isShown);
    },
    handleAssignHandlerClick,
    handleLoginAsHandlerClick() {
      recordRoleSwitch(MANAGER_AS_HANDLER_LOGOUT, ObjectNames.LOGOUT_AS_HANDLER);
      recordNREvent({
        eventName: NR_EVENT_NAMES.MANUAL_LOGOUT_FLEX_HANDLER_BUZZER,
      });
      return model.handleLoginAsHandler();
    },
  };
}
