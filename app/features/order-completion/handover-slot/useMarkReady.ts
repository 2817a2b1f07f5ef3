import { useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { createScreenEvents } from '@/core/logging/screenEvents';
import {
  isScreenOpen,
  nestedNavigateScreen,
  replaceCurrentScreen,
  resetToPickerHome,
} from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useRequest } from '@/core/requests/useRequest';
import { isRoleManager } from '@/core/session/userRules';
import { useSelectorWrapper } from '@/core/store/storeHooks';
import { packagingSelector } from '@/orders/packaging/orderPackagingService';
import { HANDOVER_SLOT_TEXTS } from '../texts';
import { useHandoverSlotViewModel } from './useHandoverSlotViewModel';

const { MFR, PICKING_NEW } = ScreenNamesForInstrumentation;
const { MARK_READY_FOR_DELIVERY } = ObjectNames;
const { PICKER_HOMESCREEN, PICKER_PAGES_WITH_DRAWER } = ScreenNames;

/** Managers keep the screens that they came from; for anyone else only the picker home stays open. */
function navigateBackToHome(isManager: boolean) {
  if (!isManager) resetToPickerHome();
  else if (isScreenOpen(PICKER_PAGES_WITH_DRAWER)) {
    nestedNavigateScreen(PICKER_PAGES_WITH_DRAWER, PICKER_HOMESCREEN);
  } else replaceCurrentScreen(PICKER_PAGES_WITH_DRAWER, { screen: PICKER_HOMESCREEN });
}

/** Marks the order in a pigeon hole ready for delivery. That ends the worker's part. */
export function useMarkReady(orderId: string) {
  const isManager = useSelectorWrapper(({ Auth }) => isRoleManager(Auth.user));
  const { orderJobId, markOrderForDelivery } = useHandoverSlotViewModel();
  const pickingEvents = createScreenEvents(PICKING_NEW, orderJobId);
  const mfrEvents = createScreenEvents(MFR, orderJobId);
  const {
    smartPackagingEnabled = false,
    packagingRecommendations = [],
    packagingInventory = [],
  } = useSelectorWrapper((state) => packagingSelector(state, orderId));
  const [isOrderCancelled, setOrderCancelled] = useState(false);

  function reportMissingBags(pigeon_hole_number: string) {
    const packagingRecommendationsEmpty = packagingRecommendations.length === 0;
    const packagingInventoryEmpty = packagingInventory.length === 0;
    if (!packagingRecommendationsEmpty && !packagingInventoryEmpty) return;
    recordNREvent({
      eventName: NR_EVENT_NAMES.EMPTY_PACKAGING_RECOMMENDATION_MFR_API,
      data: { pigeon_hole_number, packagingRecommendationsEmpty, packagingInventoryEmpty },
    });
  }

  const { run, isLoading } = useRequest((live, pigeon_hole_number: string) => {
    pickingEvents.logClick(MARK_READY_FOR_DELIVERY, { pigeon_hole_number, packagingRecommendations });
    reportMissingBags(pigeon_hole_number);
    return markOrderForDelivery(
      pigeon_hole_number,
      smartPackagingEnabled,
      packagingRecommendations,
      () => {
        mfrEvents.logClick(MARK_READY_FOR_DELIVERY, { pigeon_hole_number });
        live(navigateBackToHome)(isManager);
      },
      live((message: string) => BottomSnackBar(message)),
      () => {
        mfrEvents.logClick(MARK_READY_FOR_DELIVERY, HANDOVER_SLOT_TEXTS.BACK_BTN_CLICKED);
        live(setOrderCancelled)(true);
      },
    );
  });

  return {
    loading: isLoading,
    isOrderCancelled,
    onMFR(pigeonHole: string) {
      if (isOrderCancelled) navigateBackToHome(isManager);
      else run(pigeonHole);
    },
  };
}
