import { useState } from 'react';
import { emptyCacheDirectory } from '@/components/reusable/CameraModule/photoUtils';
import { getUsedMemoryDetails } from '@/core/config/constants';
import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { EventNames } from '@/core/logging/analyticsVocabulary';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { replaceCurrentScreen, useRouteWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useRunOnce } from '@/core/utils/timerHooks';
import { getPackagingRecommendations } from '@/features/packaging/packagingRules';
import type { PackagingBag } from '@/features/packaging/types';
import {
  InitScreenNamesAObjectName,
  PICKING_NR_EVENT_NAMES,
  PickingObjectNames,
  PickingScreenNamesForInstrumentation,
} from '../analytics';
import { ENudgeType } from '../types';
import { useOrderPickingModel } from '../useOrderPickingModel';
import { evaluateNudgeType } from './nudgeRules';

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
  // Chosen once: later changes of the order don't exchange what the picker reads.
  const [nudgeType] = useState(() => evaluateNudgeType(currentOrderJob, user));

  useRunOnce(() => {
    const isBulkOrder = nudgeType === ENudgeType.BULK_ORDER_NUDGE;
    logGTMEvent({
      ...InitScreenNamesAObjectName(nudgeType),
      objectValue: isBulkOrder ? '' : getPackagingRecommendations(currentOrderJob),
      context: orderJobId,
      eventType: EventNames.IMPRESSION,
    });
    emptyCacheDirectory(orderJobId);
    void reportWayHere(notificationTime);
  });

  return {
    orderJobId,
    currentOrderJob,
    nudgeType,
    packagingRecommendations: currentOrderJob?.packagingDetails?.packagingRecommendations ?? NO_BAGS,
    closeNudge() {
      logGTMEvent({
        screenName: PickingScreenNamesForInstrumentation.PACKAGING_RECOMMENDATION_SCREEN,
        objectName: PickingObjectNames.START_PICKING,
        objectValue: nudgeType,
        context: orderJobId,
      });
      replaceCurrentScreen(ScreenNames.ORDER_ITEMS_PICKING, { orderJobId });
    },
  };
}
