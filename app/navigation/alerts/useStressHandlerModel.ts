import { ScreenNames } from '@/core/navigation/screenNames';
import { SORT_ROLES_PARAM, UserRole } from '@/core/session/authTypes';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { AcknowledgePodStress, sendPodStressAcknowledgement } from './podStressService';
import { EGlobalComponent } from './stressTypes';
import { useAlertModel } from './useAlertModel';

/** The alert on too few active pickers. */
export function useStressHandlerModel() {
  const dispatch = useDispatchWrapper();
  const stressHandlerData = useSelectorWrapper(({ StressHandler }) => StressHandler);
  const tid = useSelectorWrapper(({ Auth }) => Auth.tid);
  const storeId = useSelectorWrapper(({ Auth }) => Auth.storeId);
  const model = useAlertModel({
    buzzer: ScreenNames.POD_STRESS_HANDLER_SCREEN,
    topBar: EGlobalComponent.POD_STRESS_TOP_BAR,
    role: UserRole.PICKER,
    sortParam: SORT_ROLES_PARAM.PICKER_STRESS_HANDLER,
  });
  return {
    stressHandlerData,
    userInfo: model.userInfo,
    showLoginAsPicker: model.canHelp,
    isTopBarInView: model.isTopBarInView,
    handleAssignPicker: model.assign,
    handleBuzzerLowSeverity: model.closeBuzzer,
    handleStressTopBarLowSeverity: model.removeTopBar,
    removeRedirect: model.removeRedirect,
    handleLoginAsPicker: model.loginInRole,
    aknowledgePodStressHandler: (onSuccess = () => {}) =>
      AcknowledgePodStress(dispatch, tid, storeId, onSuccess),
    /** For a login that is just ending: a refusal must not log out a second time. */
    acknowledgeUnheard: () => sendPodStressAcknowledgement(tid, storeId),
  };
}
