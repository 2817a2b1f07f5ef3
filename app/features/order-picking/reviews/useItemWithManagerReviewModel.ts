import { useMemo } from 'react';
import { shallowEqualWrapper, useSelectorWrapper } from '@/components/theme/storeHooks';
import { store } from '@/core/store/store';
import { PickingFlowSliceAction } from '@/features/picking-home/pickingSlice';
import type { BarcodeIssueConfig } from '@/features/picking-home/pickingState';
import type { PickingItem } from '@/features/picking-home/types';
import { createItemReviewsOperations } from './itemReviewsService';

const NO_ITEMS: PickingItem[] = [];

const updateBarcodeCodeConfig = (config: BarcodeIssueConfig) =>
  void store.dispatch(PickingFlowSliceAction.setBarcodeIssueConfig(config));

/** What an order's picker and manager have to settle about its items. */
export function useItemWithManagerReviewModel(orderJobId = '') {
  const values = useSelectorWrapper(
    ({ Picking }) => ({
      items: Picking.ongoingPickingJobs[orderJobId]?.items ?? NO_ITEMS,
      reviewItems: Picking.extraOngoingJobData[orderJobId]?.reviewItems ?? null,
      barcodeIssueConfig: Picking.barcodeIssueConfig,
    }),
    shallowEqualWrapper(),
  );
  const operations = useMemo(() => createItemReviewsOperations(orderJobId), [orderJobId]);
  return { ...values, ...operations, updateBarcodeCodeConfig };
}
