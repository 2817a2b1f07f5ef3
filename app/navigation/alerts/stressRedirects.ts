import { type RouteName, ScreenNames } from '@/core/navigation/screenNames';
import { CommonSliceAction } from '@/core/store/commonSlice';
import type { AppThunk } from '@/core/store/store';
import type { PushMessage } from '../notifications/notificationTypes';
import { updateFlexHandlerData } from './flexHandlerSlice';
import { updateStressHandlerData } from './stressHandlerSlice';
import {
  formatFlexNotificationData,
  formatStressNotificationData,
  isNotificationExpired,
  isTopBarVisible,
} from './stressRules';
import { EGlobalComponent, EStressHandlerSeverity, type FlexHandlerData } from './stressTypes';

/** Takes the alert's top bar down when the message is stale, and tells whether it is. */
const dropStale =
  ({ sentTime }: PushMessage, topBar: EGlobalComponent): AppThunk<boolean> =>
  (dispatch) => {
    const isStale = Boolean(sentTime) && isNotificationExpired(sentTime);
    if (isStale) dispatch(CommonSliceAction.removeGlobalComponents(topBar));
    return isStale;
  };

/** A top bar that is already up shows the new figures by itself. */
const show =
  (severity: FlexHandlerData['severity'], topBar: EGlobalComponent, buzzer: RouteName): AppThunk =>
  (dispatch, getState) => {
    if (isTopBarVisible(getState().Common.globalComponents, topBar)) return;
    if (severity === EStressHandlerSeverity.HIGH) dispatch(CommonSliceAction.updateRedirectToScreen(buzzer));
    if (severity === EStressHandlerSeverity.MEDIUM) dispatch(CommonSliceAction.setGlobalComponent(topBar));
  };

/** Orders wait for handover: keeps the figures and asks for the buzzer or the top bar, by severity. */
export const handleFlexSeverityRedirect =
  (message: PushMessage): AppThunk =>
  (dispatch) => {
    if (dispatch(dropStale(message, EGlobalComponent.FLEX_HANDLER_TOP_BAR))) return;
    const figures = formatFlexNotificationData(message.data?.notificationData ?? '', message.sentTime);
    dispatch(updateFlexHandlerData(figures));
    dispatch(
      show(figures.severity, EGlobalComponent.FLEX_HANDLER_TOP_BAR, ScreenNames.FLEX_HANDLER_BUZZER_SCREEN),
    );
  };

/** Active pickers are too few: keeps the figures and asks for the buzzer or the top bar, by severity. */
export const handlePodStressSeverityRedirect =
  (message: PushMessage): AppThunk =>
  (dispatch) => {
    if (dispatch(dropStale(message, EGlobalComponent.POD_STRESS_TOP_BAR))) return;
    const figures = formatStressNotificationData(message.data?.notificationData, message.sentTime);
    dispatch(updateStressHandlerData(figures));
    dispatch(
      show(figures.severity, EGlobalComponent.POD_STRESS_TOP_BAR, ScreenNames.POD_STRESS_HANDLER_SCREEN),
    );
  };

/** Whether an alert is too old by the time its buzzer can open: the handheld may have slept all night. */
export const isBuzzerStale =
  (buzzer: RouteName): AppThunk<boolean> =>
  (_dispatch, getState) => {
    const { FlexHandler, StressHandler } = getState();
    const alert = buzzer === ScreenNames.FLEX_HANDLER_BUZZER_SCREEN ? FlexHandler : StressHandler;
    return isNotificationExpired(alert.lastNotificationTime);
  };

/** Takes back the request to open a buzzer, unless it is for the other one. */
export const dropRedirect =
  (buzzer: RouteName): AppThunk =>
  (dispatch, getState) => {
    if (getState().Common.redirectToScreen === buzzer) {
      dispatch(CommonSliceAction.updateRedirectToScreen(null));
    }
  };
