import { ActionTypes } from '@/core/store/actionTypes';
import { keepUnchangedRecords } from '@/core/utils/unchangedRecords';
import { sortItemForReviews } from '@/task-service/tasks/sortRules';
import type { ReviewOrder, ReviewOrdersCount, ReviewSku } from './types';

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

export type ItemReviewsAction =
  | {
      type: typeof ActionTypes.SET_ITEM_REVIEWS_FETCH_IN_PROGRESS_LOADER;
      payload: { itemReviewFetchInProgressLoader: boolean };
    }
  | { type: typeof ActionTypes.ADD_REVIEW_ITEMS_COUNT; payload: Record<keyof ReviewOrdersCount, number> }
  | { type: typeof ActionTypes.ADD_REVIEW_ITEMS; payload: { items?: ReviewOrder[] } }
  | { type: typeof ActionTypes.UPDATE_ITEMS_WITH_REVIEW_STATUS; payload: { updatedItems: ReviewOrder[] } }
  | { type: typeof ActionTypes.ADD_ONGOING_REVIEW_ITEM; payload: { ongoingItem: ReviewSku | null } }
  | { type: typeof ActionTypes.CLEAR_REVIEW_ITEMS_ONGOING };

const getReviewId = ({ orderDetails }: ReviewOrder) => orderDetails.id;

/** Keeps its values at logout. */
export default function ItemReviewsFlowReducer(
  state: ItemReviewsFlowState = itemReviewsInitState,
  action: ItemReviewsAction,
): ItemReviewsFlowState {
  switch (action.type) {
    case ActionTypes.SET_ITEM_REVIEWS_FETCH_IN_PROGRESS_LOADER: {
      const { itemReviewFetchInProgressLoader } = action.payload;
      return { ...state, itemReviewFetchInProgressLoader };
    }
    case ActionTypes.ADD_REVIEW_ITEMS_COUNT: {
      const { count, imageUploadIssueCount, removePackagingIssueCount } = action.payload;
      return {
        ...state,
        itemsCount: count,
        imageUploadIssueCount,
        packagingItemsCount: removePackagingIssueCount,
      };
    }
    case ActionTypes.ADD_REVIEW_ITEMS: {
      const sorted = sortItemForReviews(action.payload.items ?? [], true);
      return { ...state, items: keepUnchangedRecords(state.items, sorted, getReviewId) };
    }
    case ActionTypes.UPDATE_ITEMS_WITH_REVIEW_STATUS:
      return { ...state, items: action.payload.updatedItems };
    case ActionTypes.ADD_ONGOING_REVIEW_ITEM:
      return { ...state, ongoingItem: action.payload.ongoingItem };
    case ActionTypes.CLEAR_REVIEW_ITEMS_ONGOING:
      return { ...state, ongoingItem: null };
    default:
      return state;
  }
}
