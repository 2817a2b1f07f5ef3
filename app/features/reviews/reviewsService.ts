import { LoggerUtil } from '@/core/logging/loggerUtil';
import { fillPath } from '@/core/network/address';
import { GET_REVIEW_ORDERS, GET_REVIEW_ORDERS_V2 } from '@/core/network/endpoints';
import { createAnswerOrder } from '@/core/requests/answerOrder';
import { deliverAnswer, type RequestOutcome } from '@/core/requests/deliverAnswer';
import { createLoadingFlag } from '@/core/requests/loadingFlag';
import type { AppThunk } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import type { ReviewIssueType } from '@/core/texts/reviewVocabulary';
import { addItemReviewsCount, beginCount, getFromManager, queueOf } from '@/orders/jobs/reviewCountService';
import { addItemReviews, setItemReviewsFetchInProgressLoader } from './itemReviewsReducer';
import { getReviewCountBasedOnIssueType } from './reviewRules';
import type { ReviewOrder } from './types';

/** The queues share one list: only the answer for the one asked for last belongs into it. */
const listAnswers = createAnswerOrder();
const whileFetching = createLoadingFlag();

/** To be called after an accepted decision: a list requested before it would bring the decided entry back. */
export const outdateReviewLists = () => listAnswers.outdate();

/** Fetches the queue of an issue type: photos or bags. Any other type, or none, gives the queue of items. */
export const getItemReviews =
  (tid: string, issueType?: ReviewIssueType): AppThunk<Promise<RequestOutcome>> =>
  async (dispatch) => {
    const queue = queueOf(issueType);
    const isNewest = listAnswers.begin(queue);
    const isNewestCount = beginCount(queue);
    const url =
      issueType && queue !== 'count' ? fillPath(GET_REVIEW_ORDERS_V2, issueType) : GET_REVIEW_ORDERS;
    const fetched = deliverAnswer(getFromManager<ReviewOrder[]>(tid, url), {
      dispatch,
      onSuccess: ({ data }) => {
        if (!data || !isNewest()) return;
        dispatch(addItemReviews(data));
        if (!isNewestCount()) return;
        const counts = getReviewCountBasedOnIssueType(data, issueType);
        dispatch(
          addItemReviewsCount(
            counts.itemReviewCount,
            counts.imageUploadIssueCount,
            counts.removePackagingIssueCount,
            true,
            issueType,
          ),
        );
      },
      onError: (message) => LoggerUtil.logErrorMessage(message),
      failureText: ERROR_TEXTS.FAILED_TO_GET_ITEMS_FOR_REVIEW,
    });
    return whileFetching((isOn) => dispatch(setItemReviewsFetchInProgressLoader(isOn)), fetched);
  };
