import { useCallback, useMemo, useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { DEFAULT_POLL_TIMER } from '@/core/config/timings';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { useIsFocusedWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { usePoll } from '@/core/requests/usePoll';
import { ReviewIssueType, ReviewState } from '@/core/texts/reviewVocabulary';
import type { ReviewSku } from '@/features/reviews/types';
import { getServerItemId } from '@/orders/jobs/orderItemRules';
import type { PickerOrderItem, PickingItem } from '@/orders/types';
import { PICKING_NR_EVENT_NAMES, PickingObjectNames } from '../analytics';
import { ItemReviewsHelper } from '../itemReviewsHelper';
import { createPickingEvents } from '../pickingEvents';
import { filterReviewItems, isLengthyPendingReview } from '../pickingItemRules';
import { ORDER_PICKING_TEXTS } from '../texts';
import { EBottomSheetType } from '../types';
import { useOrderPickingModel } from '../useOrderPickingModel';
import { closeBottomSheet, usePickerGlobalModel } from '../usePickerGlobalModel';
import { usePickingRequest } from '../usePickingRequest';
import { useItemWithManagerReviewModel } from './useItemWithManagerReviewModel';

interface ReviewRoute {
  name: string;
  params?: { orderJobId?: string };
}

/** One entry for each line. */
const withoutRepeats = (lines: readonly PickingItem[]) =>
  [...new Map(lines.toReversed().map((line) => [line.itemId, line])).values()].reverse();

const showError = (message: string) => BottomSnackBar(message);

/**
 * What a picker reports to the manager on the picking screen, and takes back on the screen that lists the
 * reports.
 */
export function useItemsWithManagerReviewController({ name, params }: ReviewRoute) {
  const orderJobId = params?.orderJobId ?? '';
  const { logClick } = createPickingEvents(orderJobId);
  const isFocused = useIsFocusedWrapper();
  const [openedSection, setOpenedSection] = useState<ReviewState>(ReviewState.PENDING);
  const [removedItems, setRemovedItems] = useState<PickingItem[]>([]);
  const { isLoading, setBottomSheetData } = usePickerGlobalModel();
  const { scannedBarcode, setScanEnabled, fetchManagerReviewStatus } = useOrderPickingModel(orderJobId);
  const { reviewItems, replaceReviewItem, removeItem, reportBarcodeIssue, updateBarcodeCodeConfig } =
    useItemWithManagerReviewModel(orderJobId);

  const isWaitingHere =
    isFocused && name === ScreenNames.ITEMS_WITH_MANAGER_FOR_REVIEW && isLengthyPendingReview(reviewItems);
  usePoll(fetchManagerReviewStatus, isWaitingHere && DEFAULT_POLL_TIMER);

  const onReplaceItem = usePickingRequest((live, sku: ReviewSku) => {
    logClick(PickingObjectNames.REPLACE_ITEM, sku.itemData.skuId);
    const onSuccess = live(() => BottomSnackBar(ORDER_PICKING_TEXTS.REPLACE_REQUEST_SUCCESS));
    return replaceReviewItem(onSuccess, live(showError), sku);
  }, orderJobId);

  const onReportIssueHandler = useCallback(
    ({ itemData }: PickingItem) => {
      setBottomSheetData({ data: itemData, type: EBottomSheetType.REPORT_ISSUE });
      setScanEnabled(false);
    },
    [setBottomSheetData, setScanEnabled],
  );

  const onRemoveItemHandler = usePickingRequest((live, item: PickerOrderItem) => {
    logClick(PickingObjectNames.CLICK_REMOVE_ITEM, item.itemId);
    const onSuccess = live((lines: PickingItem[]) => {
      closeBottomSheet();
      setRemovedItems(withoutRepeats(lines));
      // Scans wait for the preview to be closed; without a line to put back none opens.
      if (lines.length === 0) setScanEnabled(true);
    });
    const payload = ItemReviewsHelper.formatRemoveItemPayload(item, ReviewIssueType.REMOVE_ITEM, orderJobId);
    return removeItem(onSuccess, live(showError), payload);
  }, orderJobId);

  const toggleRemoveItemPreview = useCallback(() => {
    setRemovedItems([]);
    setScanEnabled(true);
  }, [setScanEnabled]);

  const handleBarcodeIssue = useCallback(
    (isReported: boolean) => {
      updateBarcodeCodeConfig({ isBarcodeIssueMode: isReported, isPopupVisible: false });
      setScanEnabled(!isReported);
    },
    [updateBarcodeCodeConfig, setScanEnabled],
  );
  const handleBarcodeIssueBack = useCallback(() => handleBarcodeIssue(false), [handleBarcodeIssue]);

  const onReportBarcodeIssue = usePickingRequest((live, { itemData }: PickingItem) => {
    const { itemId } = itemData;
    logClick(PickingObjectNames.CLICK_REPORT_BARCODE_ITEM, itemId);
    recordNREvent({ eventName: PICKING_NR_EVENT_NAMES.ON_REPORT_ISSUE, data: { itemId, orderJobId } });
    const onSuccess = live(() => {
      handleBarcodeIssue(false);
      BottomSnackBar(ORDER_PICKING_TEXTS.BARCODE_ISSUE_SUBMITTED_SUCCESSFULLY);
    });
    const payload = ItemReviewsHelper.formatRemoveItemPayload(
      itemData,
      ReviewIssueType.BARCODE_ISSUE,
      orderJobId,
      scannedBarcode,
    );
    return reportBarcodeIssue(onSuccess, live(showError), payload, getServerItemId(itemData));
  }, orderJobId);

  return {
    filteredReviewItem: useMemo(() => filterReviewItems(reviewItems?.skus ?? []), [reviewItems]),
    reviewItems,
    isLoading,
    openedSection,
    setOpenedSection,
    removedItems,
    setRemovedItems,
    onReplaceItem,
    onReportIssueHandler,
    onRemoveItemHandler,
    toggleRemoveItemPreview,
    handleBarcodeIssue,
    handleBarcodeIssueBack,
    onReportBarcodeIssue,
  };
}
