import { useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { useClose, useCloseScreen } from '@/core/navigation/useCloseScreen';
import { deliverAnswer } from '@/core/requests/deliverAnswer';
import { useRequest } from '@/core/requests/useRequest';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { ReviewApprovalReason, ReviewIssueType } from '@/core/texts/reviewVocabulary';
import { keepSkuDecision } from '../itemReviewsReducer';
import { updateItemForReview } from '../reviewDecisionService';
import { decideSku, getPendingSkus, type ItemVerdict, isReportedBarcode } from '../reviewRules';
import type { ReviewSku } from '../types';
import { useReviewOrder } from '../useReviewOrder';
import { useCatalogueLookup } from './useCatalogueLookup';

const recordDecision = (sku: ReviewSku, orderId: string) =>
  createScreenEvents(ScreenNamesForInstrumentation.MANAGER_APPROVAL_FLOW, orderId).logClick(
    ObjectNames.REPORT_ISSUE,
    { manager_approval: sku.reviewState, reason: sku.reason, issueType: sku.issueType, sku },
  );

export function usePickItemConfirmRejectController() {
  const dispatch = useDispatchWrapper();
  const { params } = useRouteWrapper<typeof ScreenNames.PICK_ITEM_CONFIRM_REJECT_SCREEN>();
  const [order] = useReviewOrder('id', params.id);
  const ongoingItem = useSelectorWrapper(({ ItemReviewsFlow }) => ItemReviewsFlow.ongoingItem);
  // A copy, since the order's list of items clears `ongoingItem` while this screen still slides away.
  const [item] = useState(ongoingItem);
  const lookup = useCatalogueLookup(params.tid, item);
  const [reason, setReason] = useState<string>(ReviewApprovalReason.WRONG_BARCODE);
  const [isScanMode, setIsScanMode] = useState(false);
  const [wrongScan, setWrongScan] = useState('');
  const [isDone, setIsDone] = useState(false);
  const [verdict, setVerdict] = useState<ItemVerdict>();

  const isLast = Boolean(order?.skus) && getPendingSkus(order).every(({ skuId }) => skuId === item?.skuId);
  const leave = useClose(isLast ? 2 : 1);

  const { run: submitReviewDecision, isLoading: isSubmitting } = useRequest(
    async (live, given: ItemVerdict) => {
      if (!order || !item) return;
      setVerdict(given);
      const { orderDetails } = order;
      const sku = decideSku(item, given, reason);
      recordDecision(sku, orderDetails.orderId);
      const isShown =
        given === 'scanned' || (given === 'unscanned' && item.issueType === ReviewIssueType.REMOVE_ITEM);
      const showAccepted = live(() => (isShown ? setIsDone(true) : leave()));
      await deliverAnswer(updateItemForReview(params.tid, orderDetails.orderId, { orderDetails, sku }), {
        dispatch,
        onSuccess() {
          dispatch(keepSkuDecision(orderDetails.id, sku));
          showAccepted();
        },
        onError: () =>
          BottomSnackBar(
            given === 'rejected' ? ERROR_TEXTS.FAILED_TO_REJECT_REMOVAL : ERROR_TEXTS.FAILED_TO_CONFIRM,
          ),
      });
    },
  );

  const handleConfirmPress = () => {
    if (lookup.lookupSkuList?.length) setIsScanMode(true);
    else submitReviewDecision('unscanned');
  };

  const handleScan = (text: string) => {
    const scanned = text.trim();
    if (!item || isSubmitting || !scanned) return;
    if (isReportedBarcode(item, scanned)) submitReviewDecision('scanned');
    else {
      setIsScanMode(false);
      setWrongScan(scanned);
    }
  };

  // While the item is to be scanned, only the header leads back. While a decision is sent, nothing does: the
  // order's list of items would still offer the item.
  const close = useCloseScreen({ mustStay: isScanMode || isSubmitting });

  return {
    ...lookup,
    item,
    reason,
    setReason,
    isScanMode,
    wrongScan,
    closeWrongScan: () => {
      setWrongScan('');
      setIsScanMode(true);
    },
    isDone,
    isRejecting: isSubmitting && verdict === 'rejected',
    isConfirming: isSubmitting && verdict !== 'rejected',
    reject: () => submitReviewDecision('rejected'),
    handleConfirmPress,
    handleScan,
    goBack: () => {
      if (isScanMode && !isSubmitting) setIsScanMode(false);
      else close();
    },
    leave,
  };
}
