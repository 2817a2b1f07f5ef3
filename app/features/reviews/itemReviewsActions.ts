import { ActionTypes } from '@/core/store/actionTypes';
import type { AppThunk } from '@/core/store/store';
import type { ItemReviewsAction } from './itemReviewsReducer';
import type { ReviewOrder, ReviewOrderDetails, ReviewSku } from './types';

/** Shows a queue; without orders it empties the list. */
export const addItemReviews = (items: ReviewOrder[] = []): ItemReviewsAction => ({
  type: ActionTypes.ADD_REVIEW_ITEMS,
  payload: { items },
});

export const setItemReviewsFetchInProgressLoader = (
  itemReviewFetchInProgressLoader: boolean,
): ItemReviewsAction => ({
  type: ActionTypes.SET_ITEM_REVIEWS_FETCH_IN_PROGRESS_LOADER,
  payload: { itemReviewFetchInProgressLoader },
});

/** Puts the item that the manager decides next into the state. */
export const addUpdateOngoingItemReviews = (ongoingItem: ReviewSku | null = null): ItemReviewsAction => ({
  type: ActionTypes.ADD_ONGOING_REVIEW_ITEM,
  payload: { ongoingItem },
});

export const clearOngoingItemReviewState = (): ItemReviewsAction => ({
  type: ActionTypes.CLEAR_REVIEW_ITEMS_ONGOING,
});

const updateItems =
  (update: (items: ReviewOrder[]) => ReviewOrder[]): AppThunk =>
  (dispatch, getState) => {
    const action: ItemReviewsAction = {
      type: ActionTypes.UPDATE_ITEMS_WITH_REVIEW_STATUS,
      payload: { updatedItems: update(getState().ItemReviewsFlow.items) },
    };
    dispatch(action);
  };

/** Takes a decided order out of the list. */
export const updateItemsWithReviewStatus = (orderId: string) =>
  updateItems((items) => items.filter(({ orderDetails }) => orderDetails.orderId !== orderId));

/** Keeps the decision on an item in its order, where it is pending no more. */
export const keepSkuDecision = (reviewId: ReviewOrderDetails['id'], decided: ReviewSku) =>
  updateItems((items) =>
    items.map((order) =>
      order.orderDetails.id === reviewId
        ? { ...order, skus: order.skus?.map((sku) => (sku.skuId === decided.skuId ? decided : sku)) }
        : order,
    ),
  );
