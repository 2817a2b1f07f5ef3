import { LoggerUtil } from '@/core/logging/loggerUtil';
import { GET_REVIEW_ORDERS_COUNT } from '@/core/network/endpoints';
import { createAnswerOrder } from '@/core/requests/answerOrder';
import { deliverAnswer } from '@/core/requests/deliverAnswer';
import type { AppThunk } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { withoutNulls } from '@/core/utils/received';
import type { ReviewOrdersCount } from '@/features/reviews/types';
import { addItemReviewsCount, getFromManager } from '@/orders/jobs/reviewCountService';

const countAnswers = createAnswerOrder();

/** Refreshes how many orders wait in each of the manager's queues. */
export const getItemReviewsCount =
  (tid: string): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isNewest = countAnswers.begin();
    await deliverAnswer(getFromManager<ReviewOrdersCount>(tid, GET_REVIEW_ORDERS_COUNT), {
      dispatch,
      onSuccess: ({ data }) => {
        if (!data || !isNewest()) return;
        const { count, imageUploadIssueCount, removePackagingIssueCount } = withoutNulls(data);
        dispatch(addItemReviewsCount(count, imageUploadIssueCount, removePackagingIssueCount));
      },
      onError: (message) => LoggerUtil.logErrorMessage(message),
      failureText: ERROR_TEXTS.FAILED_TO_GET_ITEMS_FOR_REVIEW_COUNT,
    });
  };
