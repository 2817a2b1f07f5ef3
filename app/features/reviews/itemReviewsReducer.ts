import { createAction, createReducer, original } from '@reduxjs/toolkit';
import { ActionTypes } from '@/core/store/actionTypes';
import type { AppThunk } from '@/core/store/store';
import { keepUnchangedRecords } from '@/core/utils/unchangedRecords';
import { sortItemForReviews } from './reviewRules';
import type { ReviewOrder, ReviewOrderDetails, ReviewOrdersCount, ReviewSku } from './types';

export interface ItemReviewsFlowState {
  /** The list of the queue that fetched last, oldest review first. */
  items: ReviewOrder[];
  /** Orders in the item queue. */
  itemsCount: number;
  imageUploadIssueCount: number;
  packagingItemsCount: number;
  /** The item being decided. */
  ongoingItem: ReviewSku | null;
  itemReviewFetchInProgressLoader: boolean;
}

export const itemReviewsInitState: ItemReviewsFlowState = {
  items: [],
  itemsCount: 0,
  imageUploadIssueCount: 0,
  packagingItemsCount: 0,
  ongoingItem: null,
  itemReviewFetchInProgressLoader: false,
};

/** Shows a queue; without orders it empties the list. */
export const addItemReviews = createAction(ActionTypes.ADD_REVIEW_ITEMS, (items: ReviewOrder[] = []) => ({
  payload: { items },
}));

export const setItemReviewsFetchInProgressLoader = createAction(
  ActionTypes.SET_ITEM_REVIEWS_FETCH_IN_PROGRESS_LOADER,
  (itemReviewFetchInProgressLoader: boolean) => ({ payload: { itemReviewFetchInProgressLoader } }),
);

/** Puts the item that the manager decides next into the state. */
export const addUpdateOngoingItemReviews = createAction(
  ActionTypes.ADD_ONGOING_REVIEW_ITEM,
  (ongoingItem: ReviewSku | null = null) => ({ payload: { ongoingItem } }),
);

export const clearOngoingItemReviewState = createAction(ActionTypes.CLEAR_REVIEW_ITEMS_ONGOING);

export const setReviewCounts = createAction<Record<keyof ReviewOrdersCount, number>>(
  ActionTypes.ADD_REVIEW_ITEMS_COUNT,
);

const replaceItems = createAction(
  ActionTypes.UPDATE_ITEMS_WITH_REVIEW_STATUS,
  (updatedItems: ReviewOrder[]) => ({ payload: { updatedItems } }),
);

/** Takes a decided order out of the list. */
export const updateItemsWithReviewStatus =
  (orderId: string): AppThunk =>
  (dispatch, getState) => {
    const { items } = getState().ItemReviewsFlow;
    dispatch(replaceItems(items.filter(({ orderDetails }) => orderDetails.orderId !== orderId)));
  };

/** Stores the decision on an item in its order, so that the item doesn't count as pending. */
export const keepSkuDecision =
  (reviewId: ReviewOrderDetails['id'], decided: ReviewSku): AppThunk =>
  (dispatch, getState) => {
    const { items } = getState().ItemReviewsFlow;
    const decideIn = (order: ReviewOrder) => ({
      ...order,
      skus: order.skus?.map((sku) => (sku.skuId === decided.skuId ? decided : sku)),
    });
    dispatch(
      replaceItems(items.map((order) => (order.orderDetails.id === reviewId ? decideIn(order) : order))),
    );
  };

const getReviewId = ({ orderDetails }: ReviewOrder) => orderDetails.id;

/** Keeps its values at logout. */
export default createReducer(itemReviewsInitState, (builder) =>
  builder
    .addCase(setItemReviewsFetchInProgressLoader, (state, { payload }) => {
      state.itemReviewFetchInProgressLoader = payload.itemReviewFetchInProgressLoader;
    })
    .addCase(setReviewCounts, (state, { payload }) => {
      state.itemsCount = payload.count;
      state.imageUploadIssueCount = payload.imageUploadIssueCount;
      state.packagingItemsCount = payload.removePackagingIssueCount;
    })
    .addCase(addItemReviews, (state, { payload }) => {
      const held = original(state)?.items ?? [];
      state.items = keepUnchangedRecords(held, sortItemForReviews(payload.items, true), getReviewId);
    })
    .addCase(replaceItems, (state, { payload }) => {
      state.items = payload.updatedItems;
    })
    .addCase(addUpdateOngoingItemReviews, (state, { payload }) => {
      state.ongoingItem = payload.ongoingItem;
    })
    .addCase(clearOngoingItemReviewState, (state) => {
      state.ongoingItem = null;
    }),
);
