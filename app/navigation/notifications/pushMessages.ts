import { Constants } from '@/core/config/constants';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { reportText } from '@/core/logging/reportText';
import { STORAGE_KEY, StorageUtil } from '@/core/session/storageUtil';
import { isRoleManager, isRolePicker } from '@/core/session/userRules';
import { store } from '@/core/store/store';
import { getCdnImageURL, ResourceURL } from '@/core/texts/resources';
import { safeJsonParse } from '@/core/utils/jsonUtils';
import { isLengthyObject, isValidObject } from '@/core/utils/valueChecks';
import { EVENT_TYPE } from '@/core/webview/eventTypes';
import { getWebViewRef, sendCustomNativeEventToWeb, webEventDataToSend } from '@/core/webview/webViewBridge';
import { PickingFlowSliceAction } from '@/orders/pickingSlice';
import { appState } from '@/platform/appState';
import { handleFlexSeverityRedirect, handlePodStressSeverityRedirect } from '../alerts/stressRedirects';
import { isTopBarVisible } from '../alerts/stressRules';
import { EGlobalComponent } from '../alerts/stressTypes';
import { localTaskNotification } from './localNotifications';
import { gethasNavigationInitialised } from './navigationReady';
import { LRUCache } from './notificationFilter';
import {
  INotificationTypes,
  NOTIFICATION_ID,
  type NotificationTag,
  type PushMessage,
  splitNotificationTag,
} from './notificationTypes';
import { picker } from './pickerActions';

/** Messages that are known by their title alone. */
export const INotificationTitles = { NEW_ORDER: 'New Order' } as const;

/** What the web picker page is told about a message. */
export const ENotificationTrigger = {
  NOTIFICATION_TRIGGER: 'NOTIFICATION_TRIGGER',
  CAFE_ORDER_TRIGGER: 'CAFE_ORDER_TRIGGER',
} as const;
type ENotificationTrigger = (typeof ENotificationTrigger)[keyof typeof ENotificationTrigger];

const getUser = () => store.getState().Auth.user;

const tellWebPicker = (trigger: ENotificationTrigger) =>
  sendCustomNativeEventToWeb(getWebViewRef(), webEventDataToSend(EVENT_TYPE.STRING_EVENTS, trigger));

/** The stress alerts, the more urgent first. */
const STRESS_ALERTS = {
  [INotificationTypes.PICKER_STRESS]: {
    redirect: handlePodStressSeverityRedirect,
    topBar: EGlobalComponent.POD_STRESS_TOP_BAR,
    eventName: NR_EVENT_NAMES.POD_STRESS_HANDLER_STRESS_NOTIFICATION,
    iconUrl: getCdnImageURL(ResourceURL.BUZZER_ICON),
  },
  [INotificationTypes.FLEX_HANDLER_STRESS]: {
    redirect: handleFlexSeverityRedirect,
    topBar: EGlobalComponent.FLEX_HANDLER_TOP_BAR,
    eventName: NR_EVENT_NAMES.FLEX_HANDLER_STRESS_NOTIFICATION,
    iconUrl: undefined,
  },
} as const;
type StressType = keyof typeof STRESS_ALERTS;
const STRESS_TYPES: StressType[] = [INotificationTypes.PICKER_STRESS, INotificationTypes.FLEX_HANDLER_STRESS];

/** Stress alerts that came before navigation was ready, the latest of each type. */
type PendingAlerts = Partial<Record<StressType, PushMessage>>;

let lastChange: Promise<void> = Promise.resolve();

/** Changes wait for one another, so that no alert gets lost. */
function changePendingAlerts(change: (pending: PendingAlerts) => PendingAlerts): Promise<void> {
  const run = async () => {
    const saved = await StorageUtil.getItemFromAsyncStorage(STORAGE_KEY.NOTIIFCATION_RECD);
    const pending = isValidObject(saved) ? saved : {};
    const changed = change(pending);
    if (changed === pending) return;
    await StorageUtil.setItemInAsyncStorage(STORAGE_KEY.NOTIIFCATION_RECD, JSON.stringify(changed));
  };
  lastChange = lastChange.then(run, run);
  return lastChange;
}

async function handleStressAlert(type: StressType, message: PushMessage) {
  const { redirect, topBar, eventName, iconUrl } = STRESS_ALERTS[type];
  if (gethasNavigationInitialised()) store.dispatch(redirect(message));
  else await changePendingAlerts((pending) => ({ ...pending, [type]: message }));
  recordNREvent({ eventName });
  // The manager sees the alert anyway if the app is in the foreground, or if the alert's top bar is shown.
  const isSeen =
    appState.current() === 'active' || isTopBarVisible(store.getState().Common.globalComponents, topBar);
  return { showLocalNotification: !isSeen, customIconUrl: iconUrl };
}

function handleCafeOrder() {
  tellWebPicker(ENotificationTrigger.CAFE_ORDER_TRIGGER);
  const user = getUser();
  if (isRolePicker(user) || isRoleManager(user))
    picker().fetchPickingJobsOnNative({ redirectToOrderScreen: false });
  recordNREvent({ eventName: NR_EVENT_NAMES.NEW_CAFE_ORDER_NOTIFICATION });
}

function handleReplenishmentTask() {
  const isPickerRole = isRolePicker(getUser());
  if (isPickerRole) picker().fetchPickingJobsOnNative({ redirectToOrderScreen: false });
  recordNREvent({ eventName: NR_EVENT_NAMES.NEW_REPLENISHMENT_TASK_NOTIFICATION, isPickerRole });
}

/** The back end marks cafe orders by their id only. */
const getType = ({ data }: PushMessage) =>
  data?.order_id?.includes(INotificationTypes.CAFE_ORDER) ? INotificationTypes.CAFE_ORDER : data?.type;

/** Does what the message's type asks for, and tells whether the worker is to be notified. */
export async function NativePushNotificationUtilReceived(
  message: PushMessage,
): Promise<{ showLocalNotification: boolean; customIconUrl?: string }> {
  const type = getType(message);
  const stressType = STRESS_TYPES.find((known) => known === type);
  if (stressType) return handleStressAlert(stressType, message);
  if (type === INotificationTypes.CAFE_ORDER) handleCafeOrder();
  if (type === INotificationTypes.NEW_REPLENISHMENT_TASK) handleReplenishmentTask();
  return { showLocalNotification: true };
}

/** Brings a new order to the picker's home, unless it was announced before. */
export function reloadPickingPageOnNewOrder(tag: NotificationTag) {
  const { orderId, type } = splitNotificationTag(tag);
  if (type !== INotificationTypes.NEW_ORDER_RECEIVED || LRUCache.get(orderId) !== -1) return;
  if (isRolePicker(getUser())) {
    tellWebPicker(ENotificationTrigger.NOTIFICATION_TRIGGER);
    store.dispatch(PickingFlowSliceAction.setOrderNotificationTime(Date.now()));
    picker().fetchPickingJobsOnNative({ redirectToOrderScreen: true });
    picker().navigateToPickingHomescreenOnNewOrder();
  }
  recordNREvent({ eventName: NR_EVENT_NAMES.NEW_ORDER_NOTIFICATION });
}

function readTexts({ data, notification }: PushMessage) {
  const own = data?.notification;
  const texts = own ? safeJsonParse<{ title?: string | null; body?: string | null }>(own) : notification;
  return { title: texts?.title ?? '', body: texts?.body ?? '' };
}

/**
 * Joins order id and type. The back end sends most order ids with their type already; only new orders and
 * cancelled sales returns get it here.
 */
function makeTag(message: PushMessage, title: string): NotificationTag {
  const orderId = message.data?.order_id ?? '';
  const types: string[] = [];
  if (title === INotificationTitles.NEW_ORDER && orderId) types.push(INotificationTypes.NEW_ORDER_RECEIVED);
  if (getType(message) === INotificationTypes.SALES_RETURN_CANCEL_ORDER) {
    types.push(INotificationTypes.SALES_RETURN_CANCEL_ORDER);
  }
  return [orderId, ...types].join(Constants.separatorHackKeyword);
}

/**
 * Handles a push message, also while the app is away or closed, and posts a notification if the message calls
 * for one. Returns the notification's texts and tag.
 */
export async function onFirebaseMessage(message: PushMessage) {
  try {
    const { title, body } = readTexts(message);
    recordNREvent({ eventName: 'ON_FIREBASE_MESSAGE_RECEIVED', title, body, message });
    const { showLocalNotification, customIconUrl } = await NativePushNotificationUtilReceived(message);
    if (!showLocalNotification || !isLengthyObject(message.data)) return undefined;
    const tag = makeTag(message, title);
    if (title === INotificationTitles.NEW_ORDER) reloadPickingPageOnNewOrder(tag);
    // Android may end a process that it started for the message as soon as this has settled.
    await localTaskNotification(NOTIFICATION_ID, title, body, tag, 'false', customIconUrl);
    return { title, body, tag };
  } catch (error) {
    const reason = error instanceof Error ? error.message : error;
    recordNREvent({
      eventName: 'NOTIFICATION_ERROR_ON_FIREBASE_MESSAGE',
      message,
      errorMessage: reportText(reason),
    });
    return undefined;
  }
}

/** Raises the more urgent stored alert; gives the others, which wait for the next start. */
function replayOne(pending: PendingAlerts): PendingAlerts {
  for (const type of STRESS_TYPES) {
    const { [type]: message, ...others } = pending;
    if (!message) continue;
    store.dispatch(STRESS_ALERTS[type].redirect(message));
    return others;
  }
  return pending;
}

/** The first screen calls this at every start, to raise one stress alert that came too early to be shown. */
export const AppMountHelperUtils = () => ({
  checkAsyncNotification: () => changePendingAlerts(replayOne).catch(LoggerUtil.logErrorEvent),
});
