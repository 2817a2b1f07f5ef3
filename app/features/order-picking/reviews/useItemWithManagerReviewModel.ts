import { useMemo } from 'react';
import { store } from '@/core/store/store';
import { shallowEqualWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { selectOrderItems, selectOrderReviews } from '../orderSelectors';
import { type BarcodeIssueConfig, ScanStateAction } from '../scanStateSlice';
import { createItemReviewsOperations } from './itemReviewsService';

const updateBarcodeCodeConfig = (config: BarcodeIssueConfig) =>
  void store.dispatch(ScanStateAction.setBarcodeIssueConfig(config));

/** The reviews of one order's items, and what the picker can do about them. */
export function useItemWithManagerReviewModel(orderJobId = '') {
  const values = useSelectorWrapper(
    (state) => ({
      items: selectOrderItems(state, orderJobId),
      reviewItems: selectOrderReviews(state, orderJobId),
      barcodeIssueConfig: state.Picking.barcodeIssueConfig,
    }),
    shallowEqualWrapper(),
  );
  const operations = useMemo(() => createItemReviewsOperations(orderJobId), [orderJobId]);
  return { ...values, ...operations, updateBarcodeCodeConfig };
}
