import { recordNREvent } from '@/core/logging/monitorEvents';
import { isRequestFailed } from '@/core/network/networkModule';
import { createAnswerOrder } from '@/core/requests/answerOrder';
import { isRolePicker } from '@/core/session/userRules';
import { store } from '@/core/store/store';
import { GetSKUDetailsByBarode } from '@/orders/jobs/lookupService';
import { getDefaultItemList } from '@/orders/jobs/orderItemRules';
import { orderByOrderIdSelector } from '@/orders/jobs/orderSelectors';
import { PickingFlowSliceAction } from '@/orders/pickingSlice';
import { ActiveOrderItemState, type OrderReviewStatus, type PickingItem } from '@/orders/types';
import type { SkuLookupOptions } from '@/task-service/racks/skuLookupService';
import type { DynamicShelfLifeSku } from '@/task-service/racks/skuTypes';
import { PICKING_NR_EVENT_NAMES } from './analytics';
import { ItemReviewsHelper } from './itemReviewsHelper';
import { FetchManagerReviewAPI } from './orderActionsService';
import { selectOrderItems, selectOrderReviews } from './orderSelectors';
import { resumeItem } from './savedItemRules';
import { ScanStateAction } from './scanStateSlice';
import { undoScanHandler } from './undoRules';

const { dispatch } = store;

/** A change of a review outdates the answers that were asked for before it. */
export const reviewAnswers = createAnswerOrder();

/**
 * What changes the items of one order. Every change starts from the items as they are stored at that moment,
 * so that it undoes no other one. `updateOngoingJobList` and `storeReviews` store the list that they are
 * given: make it from `getItems()`.
 */
export function createOrderItemsOperations(orderJobId: string) {
  const getJob = () => store.getState().Picking.ongoingPickingJobs[orderJobId];
  const getItems = () => selectOrderItems(store.getState(), orderJobId);
  const getReviews = () => selectOrderReviews(store.getState(), orderJobId);

  const updateOngoingJobList = (items: PickingItem[]) =>
    void dispatch(
      PickingFlowSliceAction.updateOngoingPickingJobItems({ currentOrderJobId: orderJobId, items }),
    );

  /** Stores the reviews, and the items with the manager's decisions applied. */
  const storeReviews = (items: PickingItem[], reviews: OrderReviewStatus) => {
    updateOngoingJobList(ItemReviewsHelper.updateItemsWithReviewsV2(items, reviews));
    dispatch(
      PickingFlowSliceAction.updateOngoingJobReviewItems({ currentOrderJobId: orderJobId, items: reviews }),
    );
  };

  /** A failure shows nothing: the status is fetched again later. */
  const fetchManagerReviewStatus = () => {
    const isNewest = reviewAnswers.begin();
    return FetchManagerReviewAPI(
      (reviews = {}) => {
        const job = getJob();
        if (!isNewest() || !job) return;
        storeReviews(job.items, reviews);
      },
      () => undefined,
      orderJobId,
    );
  };

  const settleByHand = (itemId: string, state: ActiveOrderItemState) =>
    updateOngoingJobList(
      getItems().map((item) =>
        item.itemId === itemId
          ? { ...item, state, itemProccessed: state !== ActiveOrderItemState.INIT }
          : item,
      ),
    );

  return {
    /** Begins the order, or goes on with what was picked before. */
    initializeOngoingjobsItems() {
      const order = orderByOrderIdSelector(store.getState(), orderJobId);
      const stored = getItems();
      if (stored.length === 0 && !order) return;
      const items = stored.length > 0 ? stored.map(resumeItem) : getDefaultItemList(order);
      const isPicker = isRolePicker(store.getState().Auth.user);
      updateOngoingJobList(
        isPicker ? ItemReviewsHelper.updateItemsWithReviewsV2(items, getReviews()) : items,
      );
    },

    getItems,
    getReviews,
    storeReviews,
    fetchManagerReviewStatus,
    updateOngoingJobList,

    /** Confirms a line with what was gathered while it was scanned. */
    onConfirmItemUpdate(itemId: string, itemData?: PickingItem) {
      const ongoingPickingJobs = getJob();
      if (!ongoingPickingJobs || !itemData) {
        recordNREvent({
          eventName: PICKING_NR_EVENT_NAMES.EMPTY_PICKING_ONGOING_JOB,
          data: { ongoingPickingJobs, itemData, itemId },
          context: orderJobId,
        });
      }
      if (!ongoingPickingJobs) return;
      const items = ItemReviewsHelper.confirmItemUpdate(ongoingPickingJobs, itemId, itemData);
      updateOngoingJobList(ItemReviewsHelper.updateItemsWithReviewsV2(items, getReviews()));
    },

    onUndoItemUpdate(item: PickingItem) {
      if (!orderByOrderIdSelector(store.getState(), orderJobId)) return;
      updateOngoingJobList(undoScanHandler(item, getItems()));
    },

    onConfirmItemForNonPicker: ({ itemId }: PickingItem) =>
      settleByHand(itemId, ActiveOrderItemState.CONFIRMED),
    onRemoveItemForNonPicker: ({ itemId }: PickingItem) => settleByHand(itemId, ActiveOrderItemState.REMOVED),
    onUndoItemForNonPicker: ({ itemId }: PickingItem) => settleByHand(itemId, ActiveOrderItemState.INIT),

    setScanEnabled: (isEnabled: boolean) => void dispatch(ScanStateAction.setScanEnabled(isEnabled)),
    setScannedBarcode: (text: string) => void dispatch(ScanStateAction.setScannedBarcode(text)),
    updateExpiryNudgeCount: (expiredItems: PickingItem[]) =>
      void dispatch(PickingFlowSliceAction.updateExpiryNudgeCount({ expiredItems, orderId: orderJobId })),
    resetDataToDefaultState: () => void dispatch(ScanStateAction.resetDataToDefaultState()),

    /**
     * The SKUs that the back end knows by a scanned text; none if it refuses the text. 'failed' when no
     * answer came or the server failed, null when the answer must be ignored, as after a logout.
     */
    getSkuDetailsByBarcode: (text: string, options: SkuLookupOptions) =>
      new Promise<DynamicShelfLifeSku[] | 'failed' | null>((resolve) => {
        GetSKUDetailsByBarode(
          dispatch,
          store.getState().Auth.tid,
          ({ data }) => resolve(data?.skus ?? []),
          (_message, answer) => resolve(isRequestFailed(answer) ? 'failed' : []),
          text,
          options,
        ).then(() => resolve(null));
      }),
  };
}
