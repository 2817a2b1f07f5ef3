import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '@/core/store/store';
import type { PickingItem } from '@/orders/types';
import { getLocationListTransformedData } from './pickingItemRules';

const NO_ITEMS: PickingItem[] = [];

export const selectOrderItems = ({ Picking }: RootState, orderJobId: string) =>
  Picking.ongoingPickingJobs[orderJobId]?.items ?? NO_ITEMS;

export const selectItemsByLocation = createSelector(selectOrderItems, (items) =>
  getLocationListTransformedData(items),
);

/** Null until the status has arrived: it is not saved on the device. */
export const selectOrderReviews = ({ Picking }: RootState, orderJobId: string) =>
  Picking.extraOngoingJobData[orderJobId]?.reviewItems ?? null;

/**
 * The store's settings for the counting of units. Those that aren't known yet count as off, so call
 * `askFor('podConfig')` first where the picker can wait.
 */
export const selectCountSettings = ({ Common, Picking }: RootState) => ({
  fefoNudgeCount: Picking.fefoNudgeCount ?? 0,
  multiQtyConfirmEnabled: Picking.multiQtyConfirmEnabled ?? false,
  equipmentIdCaptureEnabled: Common.appConfig?.EQUIPMENT_ID_CAPTURE_ENABLED === true,
});
