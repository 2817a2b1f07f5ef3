import { Constants } from '@/core/config/constants';
import { getTidHeaders } from '@/core/network/requestHeaders';
import { createAnswerOrder } from '@/core/requests/answerOrder';
import type { AppThunk } from '@/core/store/store';
import { ReviewIssueType } from '@/core/texts/reviewVocabulary';
import { TEXTS } from '@/core/texts/texts';
import { setReviewCounts } from '@/features/reviews/itemReviewsReducer';
import type { ReviewOrdersCount } from '@/features/reviews/types';
import { localTaskNotification } from '@/navigation/notifications/localNotifications';
import { INotificationTypes, NOTIFICATION_ID } from '@/navigation/notifications/notificationTypes';
import { getFromTaskService } from '@/task-service/tasks/taskServiceRequest';

export type Counts = Record<keyof ReviewOrdersCount, number>;

const PICKER_IS_STUCK = {
  title: TEXTS.PELVAN,
  message: TEXTS.ITEM_REVIEWS_FLOW.PICKER_STUCK_IN_ORDER_RESOLVE_DISPUTE,
};

/** What a manager is told when a queue has grown. Of several, only the first in this list is announced. */
const ALERTS = [
  { queue: 'count', type: INotificationTypes.REVIEW_ITEM_FLOW_TRIGGER, ...PICKER_IS_STUCK },
  {
    queue: 'imageUploadIssueCount',
    type: INotificationTypes.IMAGE_UPLOAD_ISSUE_REVIEW_FLOW_TRIGGER,
    ...PICKER_IS_STUCK,
  },
  {
    queue: 'removePackagingIssueCount',
    type: INotificationTypes.REVIEW_PACKAGING_ITEM_FLOW_TRIGGER,
    title: TEXTS.PACKAGING_REVIEWS_FLOW.PICKER_REMOVED_PACKAGING,
    message: TEXTS.PACKAGING_REVIEWS_FLOW.PACKAGING_REMOVED_BY_PICKER_DISPUTE,
  },
] as const;

function announceGrowth(before: Counts, now: Counts) {
  const alert = ALERTS.find(({ queue }) => now[queue] > before[queue]);
  if (!alert) return;
  const tag = `${Constants.separatorHackKeyword}${alert.type}`;
  localTaskNotification(NOTIFICATION_ID, alert.title, alert.message, tag);
}

export function queueOf(issueType?: ReviewIssueType): keyof Counts {
  if (issueType === ReviewIssueType.IMAGE_UPLOAD) return 'imageUploadIssueCount';
  return issueType === ReviewIssueType.REMOVE_PACKAGING_BAG ? 'removePackagingIssueCount' : 'count';
}

const countAnswers: Record<keyof Counts, ReturnType<typeof createAnswerOrder>> = {
  count: createAnswerOrder(),
  imageUploadIssueCount: createAnswerOrder(),
  removePackagingIssueCount: createAnswerOrder(),
};

/**
 * Call it before every request whose answer brings the queue's count. The function that it returns then tells
 * whether that answer is still the newest.
 */
export const beginCount = (queue: keyof Counts) => countAnswers[queue].begin();

/**
 * Stores new counts, and notifies the manager if a queue has grown. With `fromList` only one queue was
 * fetched, that of `issueType`: the other counts stay.
 */
export const addItemReviewsCount =
  (
    count = 0,
    imageUploadIssueCount = 0,
    removePackagingIssueCount = 0,
    fromList = false,
    issueType?: ReviewIssueType,
  ): AppThunk =>
  (dispatch, getState) => {
    const { itemsCount, packagingItemsCount, ...flow } = getState().ItemReviewsFlow;
    const before: Counts = {
      count: itemsCount,
      imageUploadIssueCount: flow.imageUploadIssueCount,
      removePackagingIssueCount: packagingItemsCount,
    };
    const reported: Counts = { count, imageUploadIssueCount, removePackagingIssueCount };
    const queue = queueOf(issueType);
    const now = fromList ? { ...before, [queue]: reported[queue] } : reported;
    announceGrowth(before, now);
    dispatch(setReviewCounts(now));
  };

export const getFromManager = <Data>(tid: string, url: string) =>
  getFromTaskService<Data>(url, getTidHeaders(tid), { retry: false });
