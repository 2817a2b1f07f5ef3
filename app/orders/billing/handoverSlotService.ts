import { LoggerUtil } from '@/core/logging/loggerUtil';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { nestedNavigateScreen } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import type { AppStore } from '@/core/store/store';
import { safeJsonParse } from '@/core/utils/jsonUtils';
import { HandoverSlotFlowSliceAction } from '@/features/order-completion/handoverSlotSlice';
import type { PackagingLists } from '../packaging/types';
import { PickingFlowSliceAction } from '../pickingSlice';
import { isTrainingScreenRequired } from './slotOnboardingRules';

const NO_PACKAGING: PackagingLists = { packagingRecommendations: [], packagingInventory: [] };

/**
 * The bag lists handed over with an order; empty ones if there are none. A text that isn't valid JSON gives
 * no lists at all, so that those stored for the order stay.
 */
const readPackaging = (packaging?: string | PackagingLists | null): PackagingLists =>
  typeof packaging === 'string'
    ? (safeJsonParse<PackagingLists>(packaging) ?? {})
    : (packaging ?? NO_PACKAGING);

/** Opens the flow that puts a finished order into a pigeon hole. */
export function handleHandoverSlotNavigation(
  onError: () => void,
  appStore: Pick<AppStore, 'dispatch' | 'getState'> | null | undefined,
  orderId: string,
  smartPackagingEnabled: boolean,
  vendorVerificationRequired: boolean,
  managerInterventionEnabled: boolean,
  packaging?: string | PackagingLists | null,
) {
  const record = (eventName: string) => recordNREvent({ eventName, smartPackagingEnabled });
  try {
    if (!appStore) throw new Error('The handover slot needs the store');
    const { packagingRecommendations, packagingInventory } = readPackaging(packaging);
    appStore.dispatch(
      PickingFlowSliceAction.addPackagingData({
        orderId,
        packaging: { smartPackagingEnabled, packagingRecommendations, packagingInventory },
      }),
    );
    appStore.dispatch(
      HandoverSlotFlowSliceAction.addHandoverSlotDetails({
        orderJobId: orderId,
        vendorVerificationRequired,
        managerInterventionEnabled,
      }),
    );
    const { onboardingShownCount } = appStore.getState().HandoverSlot;
    const screen = isTrainingScreenRequired(onboardingShownCount)
      ? ScreenNames.HANDOVER_SLOT_ONBOARDING_SCREEN
      : ScreenNames.PIGEON_HOLE_SCANNING_SCREEN;
    nestedNavigateScreen(ScreenNames.PICKER_NAVIGATOR, screen, { orderId });
    record('PIGEON_HOLE_NAVIGATION_BRIDGE_SUCCESS');
  } catch (error) {
    onError();
    LoggerUtil.logErrorEvent(error);
    record('PIGEON_HOLE_NAVIGATION_BRIDGE_ERROR');
  }
}
