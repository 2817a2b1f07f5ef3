import { ScreenNames } from '@/core/navigation/screenNames';
import { SORT_ROLES_PARAM, UserRole } from '@/core/session/authTypes';
import { useSelectorWrapper } from '@/core/store/storeHooks';
import { EGlobalComponent } from './stressTypes';
import { useAlertModel } from './useAlertModel';

/** The alert on orders that wait for handover. */
export function useFlexHandlerModel() {
  const flexHandlerData = useSelectorWrapper(({ FlexHandler }) => FlexHandler);
  const model = useAlertModel({
    buzzer: ScreenNames.FLEX_HANDLER_BUZZER_SCREEN,
    topBar: EGlobalComponent.FLEX_HANDLER_TOP_BAR,
    role: UserRole.HANDLER,
    sortParam: SORT_ROLES_PARAM.FLEX_HANDLER,
  });
  return {
    flexHandlerData,
    userInfo: model.userInfo,
    showLoginAsHandler: model.canHelp,
    isTopBarInView: model.isTopBarInView,
    handleAssignHandler: model.assign,
    handleBuzzerLowSeverity: model.closeBuzzer,
    handleFlexTopBarLowSeverity: model.removeTopBar,
    removeRedirect: model.removeRedirect,
    handleLoginAsHandler: model.loginInRole,
  };
}
