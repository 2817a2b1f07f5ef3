import { useState } from 'react';
import { emptyCacheDirectory } from '@/components/reusable/CameraModule/photoUtils';
import { getUsedMemoryDetails } from '@/core/config/constants';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { replaceCurrentScreen, useRouteWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useRunOnce } from '@/core/utils/timerHooks';
import type { PackagingBag } from '@/orders/packaging/types';
import {
  InitScreenNamesAObjectName,
  PICKING_NR_EVENT_NAMES,
  PickingObjectNames,
  PickingScreenNamesForInstrumentation,
} from '../analytics';
import { ENudgeType } from '../types';
import { useOrderPickingModel } from '../useOrderPickingModel';
import { evaluateNudgeType } from './nudgeRules';
import { getPackagingRecommendations } from './recommendationRules';

const NO_BAGS: PackagingBag[] = [];

/** How long it took from the push of a new order to here, and what memory the app then needs. */
async function reportWayHere(notificationTime: number) {
  const bytes = await getUsedMemoryDetails();
  if (bytes === undefined) return;
  recordNREvent({
    eventName: PICKING_NR_EVENT_NAMES.TIME_TO_REDIRECT,
    time: (Date.now() - notificationTime) / 1000,
    memoryInKb: (bytes / 1024).toFixed(2),
  });
}

export function usePackagingRecommendationController() {
  const { orderJobId = '' } =
    useRouteWrapper<typeof ScreenNames.ORDER_PICKING_PACKAGING_RECOMMENDATION>().params;
  const { currentOrderJob, user, notificationTime } = useOrderPickingModel(orderJobId);
  const { logClick } = createScreenEvents(
    PickingScreenNamesForInstrumentation.PACKAGING_RECOMMENDATION_SCREEN,
    orderJobId,
  );
  // Chosen once: later changes of the order don't exchange what the picker reads.
  const [nudgeType] = useState(() => evaluateNudgeType(currentOrderJob, user));

  useRunOnce(() => {
    const isBulkOrder = nudgeType === ENudgeType.BULK_ORDER_NUDGE;
    const { screenName, objectName } = InitScreenNamesAObjectName(nudgeType);
    createScreenEvents(screenName, orderJobId).logImpression(
      objectName,
      isBulkOrder ? '' : getPackagingRecommendations(currentOrderJob),
    );
    emptyCacheDirectory(orderJobId);
    void reportWayHere(notificationTime);
  });

  return {
    orderJobId,
    currentOrderJob,
    nudgeType,
    packagingRecommendations: currentOrderJob?.packagingDetails?.packagingRecommendations ?? NO_BAGS,
    closeNudge() {
      logClick(PickingObjectNames.START_PICKING, nudgeType ?? undefined);
      replaceCurrentScreen(ScreenNames.ORDER_ITEMS_PICKING, { orderJobId });
    },
  };
}
