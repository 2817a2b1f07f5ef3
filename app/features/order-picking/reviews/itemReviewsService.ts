import type { OnError } from '@/core/requests/deliverAnswer';
import { store } from '@/core/store/store';
import { ReviewState } from '@/core/texts/reviewVocabulary';
import type { ReviewSku } from '@/features/reviews/types';
import type { OrderReviewStatus, PickingItem } from '@/orders/types';
import { ItemReviewsHelper } from '../itemReviewsHelper';
import { RemoveItemAPI, ReplaceReviewItemAPI } from '../orderActionsService';
import { createOrderItemsOperations, reviewAnswers } from '../orderItemsService';
import type { ReportItemPayload } from '../types';

const { dispatch } = store;

/** Adds an accepted report as pending, so that it shows even if the review status can't be fetched. */
function withPendingReview(
  reviews: OrderReviewStatus | null,
  { skuId, issueType }: ReportItemPayload,
  line: PickingItem | undefined,
): OrderReviewStatus {
  const { name, variant, imageIds, storePrice, quantity } = line?.itemData ?? {};
  const reported: ReviewSku = {
    skuId,
    issueType,
    reviewState: ReviewState.PENDING,
    itemData: { skuId, name, variant, images: imageIds, price: storePrice, totalQuantity: quantity },
  };
  return { ...reviews, skus: [...(reviews?.skus ?? []).filter((sku) => sku.skuId !== skuId), reported] };
}

/**
 * A picker's reports of one order's items. What the server has accepted is stored before anything else, on
 * the items as they are then; the status that is fetched afterwards brings the manager's decisions.
 */
export function createItemReviewsOperations(orderJobId: string) {
  const { getItems, getReviews, storeReviews, fetchManagerReviewStatus } =
    createOrderItemsOperations(orderJobId);

  function keep(items: PickingItem[], reviews: OrderReviewStatus) {
    reviewAnswers.outdate();
    storeReviews(items, reviews);
  }

  function keepReport(payload: ReportItemPayload, items: PickingItem[]) {
    const line = items.find(({ itemData }) => itemData.itemIdORG === payload.skuId);
    keep(items, withPendingReview(getReviews(), payload, line));
    void fetchManagerReviewStatus();
  }

  return {
    /** `onSuccess` gets the lines that lose units, picked or not. */
    removeItem: (onSuccess: (removed: PickingItem[]) => void, onError: OnError, payload: ReportItemPayload) =>
      RemoveItemAPI(
        () => {
          const { itemsSorted, itemsTobeRemoving } = ItemReviewsHelper.onRemoveItemBarcodeItemV2(
            payload.skuId,
            getItems(),
          );
          keepReport(payload, itemsSorted);
          onSuccess(itemsTobeRemoving);
        },
        onError,
        dispatch,
        payload,
        orderJobId,
      ),

    reportBarcodeIssue: (
      onSuccess: () => void,
      onError: OnError,
      payload: ReportItemPayload,
      skuId: string,
    ) =>
      RemoveItemAPI(
        () => {
          keepReport(payload, ItemReviewsHelper.getBarcodeRemoveItemList(getItems(), skuId));
          onSuccess();
        },
        onError,
        dispatch,
        payload,
        orderJobId,
      ),

    /** Takes a rejected report back, so that the item can be picked after all. */
    replaceReviewItem: (onSuccess: () => void, onError: OnError, sku: ReviewSku) =>
      ReplaceReviewItemAPI(
        () => {
          const reviews = getReviews();
          const { itemListData, reviewItemsData } = ItemReviewsHelper.onUndoItemV2(
            sku.skuId,
            getItems(),
            reviews?.skus ?? [],
            sku.issueType,
          );
          keep(itemListData, { ...reviews, skus: reviewItemsData });
          onSuccess();
        },
        onError,
        dispatch,
        { orderDetails: getReviews()?.orderDetails, sku: { ...sku, reviewState: ReviewState.REVERTED } },
        orderJobId,
      ),
  };
}
