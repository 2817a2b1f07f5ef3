import { ActionTypes } from '@/core/store/actionTypes';
import type { AppThunk } from '@/core/store/store';
import type { ItemReviewsAction } from './itemReviewsReducer';
import type { ReviewOrder, ReviewSku } from './types';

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

/** Takes a decided order out of the list. */
export const updateItemsWithReviewStatus =
  (orderId: string): AppThunk =>
  (dispatch, getState) => {
    const updatedItems = getState().ItemReviewsFlow.items.filter(
      ({ orderDetails }) => orderDetails.orderId !== orderId,
    );
    const action: ItemReviewsAction = {
      type: ActionTypes.UPDATE_ITEMS_WITH_REVIEW_STATUS,
      payload: { updatedItems },
    };
    dispatch(action);
  };
