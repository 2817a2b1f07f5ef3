import { LoggerUtil } from '@/core/logging/loggerUtil';
import { GET_REVIEW_ORDERS_COUNT } from '@/core/network/endpoints';
import { deliverAnswer } from '@/core/requests/deliverAnswer';
import type { AppThunk } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { withoutNulls } from '@/core/utils/received';
import type { ReviewOrdersCount } from '@/features/reviews/types';
import { addItemReviewsCount, beginCount, getFromManager } from '@/orders/jobs/reviewCountService';

/** Refreshes how many orders wait in each of the manager's queues. */
export const getItemReviewsCount =
  (tid: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const areItemsNewest = beginCount('count');
    const arePhotosNewest = beginCount('imageUploadIssueCount');
    const areBagsNewest = beginCount('removePackagingIssueCount');
    await deliverAnswer(getFromManager<ReviewOrdersCount>(tid, GET_REVIEW_ORDERS_COUNT), {
      dispatch,
      onSuccess: ({ data }) => {
        if (!data) return;
        const counts = withoutNulls(data);
        const known = getState().ItemReviewsFlow;
        dispatch(
          addItemReviewsCount(
            areItemsNewest() ? counts.count : known.itemsCount,
            arePhotosNewest() ? counts.imageUploadIssueCount : known.imageUploadIssueCount,
            areBagsNewest() ? counts.removePackagingIssueCount : known.packagingItemsCount,
          ),
        );
      },
      onError: (message) => LoggerUtil.logErrorMessage(message),
      failureText: ERROR_TEXTS.FAILED_TO_GET_ITEMS_FOR_REVIEW_COUNT,
    });
  };
