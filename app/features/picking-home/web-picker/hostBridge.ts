import { Defaults, ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { safeJsonParse } from '@/core/utils/jsonUtils';
import { handleCameraPermissionRequest } from '@/core/webview/cameraPermission';
import type { WebViewRef } from '@/core/webview/webViewBridge';
import { localTaskNotification } from '@/navigation/notifications/localNotifications';
import { LRUCache } from '@/navigation/notifications/notificationFilter';
import { INotificationTypes, NOTIFICATION_ID } from '@/navigation/notifications/notificationTypes';
import {
  DEFAULT_TIMEOUT_VALUE,
  performPrinterSetup,
  printPdfV2,
  printPdfV3,
} from '@/orders/billing/billPrinting';
import { printTolvariaBillingCopy, printTolvariaCustomerCopy } from './sharedBridge';

interface Ringer {
  notification: { title: string; body: string };
  order_id: string;
}

interface OfflineNote {
  mobileNumber?: string | null;
  orderId?: string | null;
  itemId?: string | null;
  locationId?: string | null;
}

export interface PageHost {
  webViewRef: WebViewRef;
  storeId: string;
  mobile: string | undefined;
  close: () => void;
  navigateBackToLogin: () => void;
  setTakesBackKey: (takesBackKey: boolean) => void;
}

/** What a page of the web picker may call that concerns the screen around it. */
export const makeHostBridge = ({
  webViewRef,
  storeId,
  mobile,
  close,
  navigateBackToLogin,
  setTakesBackKey,
}: PageHost) => ({
  callRingerModule(text: string) {
    const ringer = safeJsonParse<Ringer>(text);
    if (!ringer?.notification || LRUCache.supressNotification(String(ringer.order_id), true)) return;
    const { title, body } = ringer.notification;
    localTaskNotification(NOTIFICATION_ID, title, body, INotificationTypes.NEW_ORDER_RECEIVED);
  },

  headerBackBtnClick() {
    close();
  },

  printBillingCopy: (invoiceNumber: string, displayMsg: string, invoice: string) =>
    printTolvariaBillingCopy(
      { invoiceNumber, invoiceDetails: JSON.parse(invoice), displayMsg },
      DEFAULT_TIMEOUT_VALUE,
    ),
  printCustomerCopy: (invoiceNumber: string, displayMsg: string) =>
    printTolvariaCustomerCopy({ displayMsg, invoiceNumber }, DEFAULT_TIMEOUT_VALUE),
  printPdfV2,
  printPdfV3,
  openPrinterSettings: performPrinterSetup,

  saveAnalyticsInNativeLocalStorage(text: string) {
    const note = safeJsonParse<OfflineNote>(text);
    if (!note) return;
    const events = createScreenEvents(ScreenNamesForInstrumentation.APP_OFFLINE_SCREEN, Defaults.CONTEXT);
    events.logImpression(ObjectNames.IMPRESSION_APP_STATE, {
      mobile_number: note.mobileNumber ?? '',
      order_id: note.orderId ?? '',
      item_id: note.itemId ?? '',
      location_id: note.locationId ?? '',
    });
  },

  loggedOut() {
    LRUCache.clear();
    navigateBackToLogin();
  },

  askCameraPermission: () => handleCameraPermissionRequest(webViewRef, storeId, mobile ?? ''),
  toggleHardwareBackBtnListener: setTakesBackKey,
});
