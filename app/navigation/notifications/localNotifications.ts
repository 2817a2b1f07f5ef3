import { LoggerUtil } from '@/core/logging/loggerUtil';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { navigateScreen, navigateWithRetry, nestedNavigateScreen } from '@/core/navigation/navigationService';
import { type RouteName, ScreenNames } from '@/core/navigation/screenNames';
import { countLogouts } from '@/core/network/logouts';
import { isRoleManager } from '@/core/session/userRules';
import { store } from '@/core/store/store';
import { webOrderAddress } from '@/core/webview/webPickerAddresses';
import { OrderStateDesc } from '@/orders/types';
import { asError } from '@/platform/asError';
import { createChannel, onNotificationTap, showNotification } from '@/platform/localNotifications';
import { gethasNavigationInitialised } from './navigationReady';
import { LRUCache } from './notificationFilter';
import { INotificationTypes, type NotificationTag, splitNotificationTag } from './notificationTypes';

const CHANNEL_ID = 'taskCommunication';

/** Posts a notification, unless it announces a new order for the second time. */
export async function localTaskNotification(
  notificationId: number,
  title: string,
  message: string,
  tag: NotificationTag,
  isTriggeredByApp = 'true',
  largeIconUrl?: string,
) {
  if (LRUCache.supressNotification(tag, false)) return;
  recordNREvent({
    eventName: 'NOTIFICATION_SHOWED',
    title,
    message,
    tag,
    notificationId,
    isTriggeredByApp,
  });
  await showNotification({
    id: notificationId,
    channelId: CHANNEL_ID,
    title,
    message,
    tag,
    sound: 'tring_ringtone.mp3',
    vibrationMs: 300,
    largeIconUrl,
  }).catch(LoggerUtil.logErrorEvent);
}

const getUser = () => store.getState().Auth.user;

/** Makes a new object at each tap: React Navigation ignores parameters that it has already followed. */
const openQueue = (screen: RouteName) => navigateScreen(ScreenNames.LOADER_START_PAGE, { screen });

const OPEN_REVIEWS: Record<string, () => void> = {
  [INotificationTypes.REVIEW_ITEM_FLOW_TRIGGER]: () => openQueue(ScreenNames.ITEM_REVIEWS_APP_NAVIGATOR),
  [INotificationTypes.IMAGE_UPLOAD_ISSUE_REVIEW_FLOW_TRIGGER]: () =>
    openQueue(ScreenNames.IMAGE_UPLOAD_ISSUES_APP_NAVIGATOR),
  // Leads to the queue's own page: an order whose bags the manager left undecided may still be open over it.
  [INotificationTypes.REVIEW_PACKAGING_ITEM_FLOW_TRIGGER]: () =>
    nestedNavigateScreen(ScreenNames.LOADER_START_PAGE, ScreenNames.PACKAGING_REVIEWS_HOME_SCREEN),
};

function openCafeOrder(orderId: string) {
  const url = `${webOrderAddress(orderId)}&cafeOrder="true"`;
  const logoutsBefore = countLogouts();
  // If the tap started the app, this waits until the login is restored, but not for another worker's login.
  const isRestored = () => getUser() !== null && countLogouts() === logoutsBefore;
  navigateWithRetry(ScreenNames.WEBVIEW_PICKER_LOADER_SCREEN, { url }, isRestored);
}

/** Opens the screen that a tapped notification is about, if the worker may see it. */
function openNotification(tag: NotificationTag | undefined) {
  const { orderId, type } = splitNotificationTag(tag);
  if (type === INotificationTypes.CAFE_ORDER) {
    openCafeOrder(orderId);
    return;
  }
  const user = getUser();
  if (!gethasNavigationInitialised() || !user) return;
  const openReviews = OPEN_REVIEWS[type];
  if (openReviews) {
    if (isRoleManager(user)) openReviews();
  } else if (type === INotificationTypes.SALES_RETURN_CANCEL_ORDER) {
    nestedNavigateScreen(ScreenNames.PICKER_NAVIGATOR, ScreenNames.SALES_RETURN_HOME_SCREEN);
  } else if (type === INotificationTypes.EXTREMELY_DELAYED_ORDER) {
    const jobGroup = { jobStateDesc: OrderStateDesc.DELAY_STATE_DESC };
    navigateScreen(ScreenNames.ORDER_LISTING_SCREEN, { jobGroup });
  }
}

/** Creates the app's notification channel and answers taps on its notifications. */
export function configureNativePushNotificationSetup() {
  createChannel({
    id: CHANNEL_ID,
    name: 'Alerts',
    description: 'Manage Your Notification Here',
    sound: 'tring_ringtone',
  }).catch(LoggerUtil.logErrorEvent);
  onNotificationTap(({ tag }) => {
    try {
      openNotification(tag);
    } catch (error) {
      const { message } = asError(error);
      LoggerUtil.logErrorEvent({ title: 'PUSH_NOTIFICATION_ERROR', message });
      recordNREvent({
        eventName: 'NOTIFICATION_ERROR',
        errorMessage: JSON.stringify(message),
      });
    }
  });
}
