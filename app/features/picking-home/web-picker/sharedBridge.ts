import { createSelector } from '@reduxjs/toolkit';
import { getDeviceDetails } from '@/core/config/constants';
import { recordGTMEvent } from '@/core/logging/analyticsEvents';
import { Keys } from '@/core/logging/analyticsVocabulary';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { reportText } from '@/core/logging/reportText';
import { getCurrentRouteName, goBack, resetToPickerHome } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { type RootState, store } from '@/core/store/store';
import { TEXTS } from '@/core/texts/texts';
import { safeJsonParse, safeStringify } from '@/core/utils/jsonUtils';
import type { Received } from '@/core/utils/received';
import { onError, WebEventType } from '@/core/webview/webViewBridge';
import { webviewConfigSync } from '@/core/webview/webviewConfigSync';
import { navigateToMavloSDKLnDPage } from '@/navigation/training/trainingSdk';
import { handleHandoverSlotNavigation } from '@/orders/billing/handoverSlotService';
import { handleOrderSummaryNavigation } from '@/orders/jobs/orderRouting';
import type { OrderPackagingDetails, PackagingLists, PackagingUIType } from '@/orders/packaging/types';
import { PICKING_TEXTS } from '@/orders/texts';
import { handlePackagingNavigation } from '../openOrder';
import { getFlowSwitches } from './pageIdentity';

/**
 * The text of what a page wants to have reported. A page may pass whole records as JSON text: `reportText`
 * takes the secrets out.
 */
function reportable(value: unknown) {
  const content = typeof value === 'string' ? safeJsonParse(value) : value;
  if (content && typeof content === 'object') return reportText(content);
  return String(value ?? '');
}

/** What the methods that a page may call return, by name. The same record until one of them changes. */
export const selectResults = createSelector(
  [
    (state: RootState) => state.Auth,
    (state: RootState) => state.FirebaseRemoteConfig,
    (state: RootState) => state.Picking.storeStatus,
  ],
  ({ user, storeInfo, storeId }, remoteConfig, storeStatus) => {
    const { handoverSlot, packaging } = getFlowSwitches({ ...remoteConfig, storeId });
    return {
      getFirebaseConfig: safeStringify(
        {
          ...remoteConfig.firebaseConfig,
          pigeonHoleMigrationEnabled: handoverSlot,
          homepageMigrationEnabled: true,
          postPickingFlowNativeMigrationEnabled: packaging,
        },
        true,
      ),
      getDeviceInfo: getDeviceDetails(),
      getAuthAndStoreData: {
        user: safeStringify(user),
        storeInfo: safeStringify(storeInfo),
        storeStatus: safeStringify(storeStatus),
      },
      loggedOut: 0,
    };
  },
);

/** What a page of the web picker may call that needs nothing of the screen around it. */
export const sharedBridge = {
  sendNREvent: (eventName: string, eventAttributes?: unknown) =>
    recordNREvent({ eventName, eventAttributes: reportable(eventAttributes) }),

  sendAnalyticEvent: (
    screenName?: string,
    objectName?: string,
    objectValue?: string,
    context?: string,
    event?: string,
  ) =>
    recordGTMEvent({
      [Keys.SCREEN_NAME]: screenName ?? '',
      [Keys.OBJECT_NAME]: objectName ?? '',
      [Keys.OBJECT_VALUE]: reportable(objectValue),
      [Keys.CONTEXT]: reportable(context),
      [Keys.EVENT]: event ?? '',
    }),

  log: (text: string) => LoggerUtil.log(text),

  setWebviewDashboardLoaded: () => webviewConfigSync.setIsWebviewLoaded(true),

  setMavloSDKLnDPageView: () => navigateToMavloSDKLnDPage(),

  navigateToHandoverSlot: (
    orderId: string,
    smartPackagingEnabled: boolean,
    vendorVerificationRequired: boolean,
    managerInterventionEnabled: boolean,
    packaging?: string | PackagingLists | null,
  ) =>
    handleHandoverSlotNavigation(
      () => onError(WebEventType.BRIDGE_CALL_FAILURE_HANDOVER_SLOT),
      store,
      orderId,
      smartPackagingEnabled,
      vendorVerificationRequired,
      managerInterventionEnabled,
      packaging,
    ),

  navigateToPackaging: (
    orderId: string,
    totalUnits: number,
    packagingUIType: PackagingUIType,
    packaging?: string | null,
  ) =>
    handlePackagingNavigation(
      () => onError(WebEventType.BRIDGE_CALL_FAILURE_PACKAGING),
      store,
      orderId,
      totalUnits,
      packagingUIType,
      true,
      packaging,
      {
        navigateToHomeOnBack: true,
      },
    ),

  navigateToOrderSummary: (orderId: string, packaging?: Received<OrderPackagingDetails> | null) =>
    handleOrderSummaryNavigation(store, orderId, packaging),

  resetToPickingHomeScreen() {
    resetToPickerHome();
    recordNREvent({ eventName: PICKING_TEXTS.PICKING_HOME_SCREEN_RESET_NAVIGATION });
  },

  navigateBackToPrevNativeScreen() {
    if (getCurrentRouteName() === ScreenNames.WEBVIEW_PICKER_LOADER_SCREEN) goBack();
    recordNREvent({ eventName: TEXTS.NAVIGATE_BACK_NATIVE_BRIDGE_CALL });
  },
};

interface InvoiceCopy {
  invoiceNumber: string;
  displayMsg: string;
}

/** The printer module can't print the two copies that the web picker asks for, so these do nothing. */
export const printTolvariaBillingCopy = (_: InvoiceCopy & { invoiceDetails: unknown }, _timeoutMs: number) =>
  undefined;

export const printTolvariaCustomerCopy = (_: InvoiceCopy, _timeoutMs: number) => undefined;
