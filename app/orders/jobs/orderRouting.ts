import { isSwitchedOn } from '@/core/config/flowSwitches';
import type { FlowMigrationConfig } from '@/core/config/remoteConfigTypes';
import { attempt } from '@/core/logging/attempt';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { nestedNavigateScreen } from '@/core/navigation/navigationService';
import type { RouteParams } from '@/core/navigation/routeParams';
import { ScreenNames } from '@/core/navigation/screenNames';
import type { AppStore } from '@/core/store/store';
import type { PackagingLists } from '../packaging/types';
import { PickingFlowSliceAction } from '../pickingSlice';

type Migration = FlowMigrationConfig | null | undefined;
type Dispatcher = Pick<AppStore, 'dispatch'>;

/**
 * Whether the store picks orders in the app's own screens, and not in the web picker. The switch may name the
 * oldest app version for which it holds.
 */
export const isNativeOrderPickingFlowEnabled = (storeId: string, config: Migration) =>
  attempt(() => isSwitchedOn(storeId, config, config?.minAllowedMigrationAppVersion)) ?? false;

export const isNativeOrderSummaryFlowEnabled = isNativeOrderPickingFlowEnabled;

type SummaryParams = Partial<RouteParams[typeof ScreenNames.ORDER_SUMMARY_SCREEN]>;

/** Opens the order summary. Bag lists that are handed over, such as the web picker's, are stored first. */
export function handleOrderSummaryNavigation(
  { dispatch }: Dispatcher,
  orderId: string,
  packaging?: (PackagingLists & { smartPackagingEnabled?: boolean | null }) | null,
  params: SummaryParams = {},
) {
  try {
    if (packaging) dispatch(PickingFlowSliceAction.addPackagingData({ orderId, packaging }));
    nestedNavigateScreen(ScreenNames.PICKER_NAVIGATOR, ScreenNames.ORDER_SUMMARY_SCREEN, {
      ...params,
      orderId,
    });
  } catch (error) {
    LoggerUtil.logErrorEvent(error);
    recordNREvent({
      eventName: NR_EVENT_NAMES.ORDER_SUMMARY_WEBVIEW_BRIDGE_FAILURE,
    });
  }
}
