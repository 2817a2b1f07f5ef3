import { recordNREvent } from '@/core/logging/monitorEvents';
import { createAnswerOrder } from '@/core/requests/answerOrder';
import type { OnBody, OnError } from '@/core/requests/deliverAnswer';
import { type RootState, store } from '@/core/store/store';
import { withoutNulls } from '@/core/utils/received';
import { orderByOrderIdSelector } from '@/orders/jobs/orderSelectors';
import { UpdateOrder } from '@/orders/orderService';
import { checkIsNoBillEnabled, isPackagingItemGiftBag } from '@/orders/packaging/bagRules';
import {
  isGiftBagFlowSelector,
  packagingSelector,
  storeJobSettings,
} from '@/orders/packaging/orderPackagingService';
import { getUserScannedBarcode } from '@/orders/packaging/packagingRules';
import { prepareOrderPackaging } from '@/orders/packaging/preparedPackaging';
import { changeTrackedBag, settleDoubt } from '@/orders/packaging/trackedBags';
import {
  type AssetIssueRequest,
  type AssetReturnRequest,
  IPackagingItemState,
  type PackagingBag,
  type PackagingLists,
  type PackagingReviewStatus,
  type PackagingUpdateItem,
  type ReportBagUnavailableRequest,
} from '@/orders/packaging/types';
import { PickingFlowSliceAction } from '@/orders/pickingSlice';
import { PACKAGING_INSTRUMENTATION } from '@/orders/texts';
import type { PickerOrderJob } from '@/orders/types';
import { updateRecommendationsWithReviewState } from './approval/packagingReviewRules';
import {
  addExtraBagItemInStorage,
  getAssetIssueRequest,
  modifyPackagingDataForStoreMap,
  updateItemInStorage,
} from './bagScanRules';
import {
  FetchPackagingBagReviewStatus,
  GetDropAssetPackaging,
  GetPickAssetPackaging,
  ReportBagUnavailable,
} from './packagingService';

const { dispatch } = store;

/** Whether at least one of the order's recommended bags is a gift bag that has to be packed. */
export const isGiftBagOrderSelector = (state: RootState, orderId: string) =>
  isGiftBagFlowSelector(state, orderId) &&
  (packagingSelector(state, orderId).packagingRecommendations ?? []).some(isPackagingItemGiftBag);

/**
 * Whether the order gets no bill. The web picker may open an order before its job is fetched: until then the
 * active jobs tell.
 */
export const isNoBillOrderSelector = (state: RootState, orderId: string) =>
  packagingSelector(state, orderId).isNoBillEnabled ??
  checkIsNoBillEnabled(orderByOrderIdSelector(state, orderId));

/** A report outdates the decisions that were asked for before it. */
const reviewAnswers = createAnswerOrder();

/**
 * What changes the packaging of one order. Every operation works on the bags as they are stored when it runs, so
 * that no scan is lost to another change.
 */
export function createPackagingOperations(orderId: string) {
  const getPackaging = () => packagingSelector(store.getState(), orderId);
  const getTid = () => store.getState().Auth.tid;

  const addPackagingRecommendations = (packaging: PackagingBag[]) =>
    void dispatch(PickingFlowSliceAction.addPackagingRecommendations({ orderId, packaging }));

  const addPackagingInventory = (packaging: PackagingBag[]) =>
    void dispatch(PickingFlowSliceAction.addPackagingInventory({ orderId, packaging }));

  const storeReviews = (reviews: PackagingReviewStatus | null | undefined) => {
    if (!reviews || Object.keys(reviews).length === 0) return;
    addPackagingRecommendations(
      updateRecommendationsWithReviewState(
        getPackaging().packagingRecommendations,
        reviews.packagingSkus ?? [],
      ),
    );
  };

  return {
    getPackaging,
    addPackagingRecommendations,
    addPackagingInventory,
    addPackagingData: (packaging: PackagingLists & { smartPackagingEnabled?: boolean }) =>
      void dispatch(PickingFlowSliceAction.addPackagingData({ orderId, packaging })),
    setSkipReusablePackagingWithOrderId: (skippedOrderId: string) =>
      void dispatch(PickingFlowSliceAction.setSkipReusablePackagingWithOrderId({ orderId: skippedOrderId })),

    /** Takes over what the order's job recommends. Scanned bags and picked items stay as they are. */
    storeJob(job: PickerOrderJob) {
      const { packagingInventory = [], packagingRecommendations = [] } = withoutNulls(
        modifyPackagingDataForStoreMap(getPackaging(), prepareOrderPackaging(job)),
      );
      if (packagingInventory.length === 0 && packagingRecommendations.length === 0) {
        recordNREvent({
          eventName: PACKAGING_INSTRUMENTATION.EMPTY_PACKAGING_DATA_WEB,
          orderJobId: orderId,
          isWebviewBridge: true,
          retryCount: 1,
        });
      }
      addPackagingInventory(packagingInventory);
      addPackagingRecommendations(packagingRecommendations);
      storeJobSettings(job);
    },

    addScannedBag: (bag: PackagingBag) =>
      addExtraBagItemInStorage(
        [bag],
        getPackaging().packagingRecommendations ?? [],
        addPackagingRecommendations,
      ),
    removeScannedBag: (id: number) =>
      updateItemInStorage(
        id,
        true,
        IPackagingItemState.REMOVED,
        getPackaging().packagingRecommendations,
        addPackagingRecommendations,
      ),

    // A bag that is being issued or returned already is left alone: no callback runs for the second request.
    getPickAssetPackaging: (request: AssetIssueRequest, onSuccess: OnBody, onError: OnError) =>
      changeTrackedBag(request, () => GetPickAssetPackaging(getTid(), dispatch, onSuccess, onError, request)),
    getDropAssetPackaging(request: AssetReturnRequest, onSuccess: () => void, onError: OnError) {
      const { lpn } = request;
      const bag = getPackaging().packagingRecommendations?.find((one) => getUserScannedBarcode(one) === lpn);
      const issued = {
        ...getAssetIssueRequest({ ...bag, lpnDetailsList: [{ lpn }] }, orderId),
        isGivenBack: true,
      };
      return changeTrackedBag(issued, async (isInDoubt) => {
        if (!isInDoubt) return GetDropAssetPackaging(getTid(), dispatch, onSuccess, onError, request);
        // An earlier return got no answer, so the bag may be another order's by now. `settleDoubt` finds that
        // out before it returns the bag.
        onSuccess();
        await settleDoubt(issued);
        return false;
      });
    },

    updateOrders: (
      orderJobId: string,
      onSuccess: () => void,
      onError: (message: string) => void,
      bags: readonly PackagingUpdateItem[],
    ) => UpdateOrder(getTid(), orderJobId, dispatch, onSuccess, onError, bags),

    reportBagUnavailable: (
      onSuccess: (reviews: PackagingReviewStatus | null | undefined) => void,
      onError: OnError,
      request: ReportBagUnavailableRequest,
    ) =>
      ReportBagUnavailable(
        (reviews) => {
          reviewAnswers.outdate();
          storeReviews(reviews);
          onSuccess(reviews);
        },
        onError,
        dispatch,
        request,
        orderId,
      ),

    fetchManagerReviewStatus(
      onSuccess: (reviews: PackagingReviewStatus | null | undefined) => void,
      onError: OnError,
    ) {
      const isNewest = reviewAnswers.begin();
      return FetchPackagingBagReviewStatus(
        (reviews) => {
          if (!isNewest()) return;
          storeReviews(reviews);
          onSuccess(reviews);
        },
        onError,
        dispatch,
        orderId,
      );
    },
  };
}

export type PackagingOperations = ReturnType<typeof createPackagingOperations>;
