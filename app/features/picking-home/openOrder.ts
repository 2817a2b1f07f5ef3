import type { FlowMigrationConfig } from '@/core/config/remoteConfigTypes';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { navigateScreen, nestedNavigateScreen } from '@/core/navigation/navigationService';
import { openWhenKnown } from '@/core/navigation/openWhenKnown';
import type { RouteParams } from '@/core/navigation/routeParams';
import { ScreenNames } from '@/core/navigation/screenNames';
import type { LoggedInUser } from '@/core/session/authTypes';
import { isRolePicker } from '@/core/session/userRules';
import { type AppStore, type AppThunk, store } from '@/core/store/store';
import { withoutNulls } from '@/core/utils/received';
import { webOrderAddress } from '@/core/webview/webPickerAddresses';
import { OrderSummaryDataStates } from '@/features/order-completion/types';
import { storeCurrentPackaging } from '@/orders/jobs/currentPackaging';
import {
  handleOrderSummaryNavigation,
  isNativeOrderPickingFlowEnabled,
  isNativeOrderSummaryFlowEnabled,
} from '@/orders/jobs/orderRouting';
import { ongoingOrderByOrderIdSelector } from '@/orders/jobs/orderSelectors';
import { isPackingBegun } from '@/orders/packaging/packagingRules';
import type { PackagingLists, PackagingUIType } from '@/orders/packaging/types';
import { PickingFlowSliceAction } from '@/orders/pickingSlice';
import { PACKAGING_INSTRUMENTATION } from '@/orders/texts';
import type { OngoingPickingJob, PickerOrderJob } from '@/orders/types';
import { pickedStates, pickingStates } from './constants';

// Opening an order

/** Whether the packaging recommendation opens first: only until the order's picking screen was opened. */
export function shouldGoToPackagingRecommScreen(
  { orderJobId, metadata }: Pick<PickerOrderJob, 'orderJobId' | 'metadata'>,
  ongoingPickingJobs: Readonly<Record<string, OngoingPickingJob>>,
  user: Pick<LoggedInUser, 'role'> | null,
) {
  const hasRecommendation = metadata?.softSuggestionBeforeItemPickupEnabled || metadata?.bulkOrder || false;
  return isRolePicker(user) && hasRecommendation && !ongoingPickingJobs[orderJobId]?.pkgRecommAck;
}

const openInWebPicker = (orderId: string) =>
  navigateScreen(ScreenNames.WEBVIEW_PICKER_LOADER_SCREEN, { url: webOrderAddress(orderId) });

const openSummary = (orderJobId: string) =>
  handleOrderSummaryNavigation(store, orderJobId, null, { updatePackaging: true });

function openPicking(orderJobId: string, isRecommendationFirst: boolean) {
  const screen = isRecommendationFirst
    ? ScreenNames.ORDER_PICKING_PACKAGING_RECOMMENDATION
    : ScreenNames.ORDER_ITEMS_PICKING;
  nestedNavigateScreen(ScreenNames.PICKER_NAVIGATOR, screen, { orderJobId });
}

interface OrderToOpen {
  orderJobId: string;
  activeJobs: readonly PickerOrderJob[];
  ongoingPickingJobs: Readonly<Record<string, OngoingPickingJob>>;
  user: Pick<LoggedInUser, 'role'> | null;
  pickingOrderFlowNativeMigration?: FlowMigrationConfig;
  postPickingFlowNativeMigration?: FlowMigrationConfig;
}

/** Opens the screen that continues an active order. */
export function handleOrderNavigation({
  orderJobId,
  activeJobs,
  ongoingPickingJobs,
  user,
  pickingOrderFlowNativeMigration,
  postPickingFlowNativeMigration,
}: OrderToOpen) {
  const order = activeJobs.find((job) => job.orderJobId === orderJobId);
  if (!order) return;
  const { storeId, state } = order;
  if (isNativeOrderPickingFlowEnabled(storeId, pickingOrderFlowNativeMigration)) {
    if (pickingStates.includes(state)) {
      openPicking(orderJobId, shouldGoToPackagingRecommScreen(order, ongoingPickingJobs, user));
    } else if (pickedStates.includes(state)) {
      openSummary(orderJobId);
    }
  } else if (
    isNativeOrderSummaryFlowEnabled(storeId, postPickingFlowNativeMigration) &&
    OrderSummaryDataStates.includes(state)
  ) {
    openSummary(orderJobId);
  } else {
    openInWebPicker(orderJobId);
  }
}

/** Opens an active order: in the app's own screens, or in the web picker if the store still uses that. */
export const openActiveOrder =
  (orderJobId: string): AppThunk<Promise<void>> =>
  (_dispatch, getState) =>
    openWhenKnown('remoteConfig', () => {
      const { Auth, Picking, FirebaseRemoteConfig } = getState();
      const { pickingOrderFlowNativeMigration, postPickingFlowNativeMigration } = withoutNulls(
        FirebaseRemoteConfig.firebaseConfig.NATIVE_WEBVIEW_CONFIG,
      );
      handleOrderNavigation({
        orderJobId,
        activeJobs: Picking.activeJobs,
        ongoingPickingJobs: Picking.ongoingPickingJobs,
        user: Auth.user,
        pickingOrderFlowNativeMigration,
        postPickingFlowNativeMigration,
      });
    });

// Orders that the web picker hands over

type PackagingParams = Partial<RouteParams[typeof ScreenNames.PACKAGING_HOME_SCREEN]>;

/** Opens the packaging of an order that was picked in the web picker. */
export function handlePackagingNavigation(
  onError: () => void,
  appStore: Pick<AppStore, 'dispatch' | 'getState'> | null | undefined,
  orderId: string,
  totalUnits: number,
  packagingUIType: PackagingUIType,
  smartPackagingEnabled: boolean,
  packagingJson: string | null = null,
  params: PackagingParams = {},
) {
  const fail = (eventName: string) => {
    onError();
    recordNREvent({
      orderJobId: orderId,
      totalUnits,
      packagingUIType,
      smartPackagingEnabled,
      eventName,
    });
  };
  try {
    const packaging: PackagingLists | null = packagingJson ? JSON.parse(packagingJson) : null;
    if (!appStore) {
      fail(PACKAGING_INSTRUMENTATION.PACKAGING_NAVIGATION_BRIDGE_ERROR);
      return;
    }
    if (packaging) {
      const { packagingRecommendations, packagingInventory } = packaging;
      // The page learns of scanned bags only when they are confirmed, so its list is never the newer one.
      const stored = ongoingOrderByOrderIdSelector(appStore.getState(), orderId).packaging;
      const isBegun = isPackingBegun(stored?.packagingRecommendations);
      appStore.dispatch(
        PickingFlowSliceAction.addPackagingData({
          orderId,
          packaging: isBegun ? { packagingInventory } : { packagingRecommendations, packagingInventory },
        }),
      );
    }
    storeCurrentPackaging(appStore, { orderId, totalUnits, packagingUIType });
    nestedNavigateScreen(ScreenNames.PICKER_NAVIGATOR, ScreenNames.PACKAGING_HOME_SCREEN, {
      orderId,
      ...params,
    });
  } catch {
    fail(PACKAGING_INSTRUMENTATION.PACKAGING_NAVIGATION_BRIDGE_ERROR_CAPTURE);
  }
}
