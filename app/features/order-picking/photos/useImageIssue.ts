import { randomUUID } from 'expo-crypto';
import { useRef, useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { DEFAULT_POLL_TIMER } from '@/core/config/timings';
import { useIsFocusedWrapper } from '@/core/navigation/navigationService';
import { useScreenTimeout } from '@/core/navigation/screenFocus';
import { isRequestFailed } from '@/core/network/networkModule';
import { usePoll } from '@/core/requests/usePoll';
import { useRequest } from '@/core/requests/useRequest';
import { ReviewIssueType, ReviewState } from '@/core/texts/reviewVocabulary';
import { useRunOnce } from '@/core/utils/timerHooks';
import { PhotoSubmissionObjectNames } from '../analytics';
import type { ImageIssueAnswer } from '../photoUploadService';
import { IMAGE_CAPTURE_TEXTS } from '../texts';
import {
  CONFIRM_AGAIN_AFTER_MS,
  CONFIRM_WITHOUT_PHOTOS_AFTER_MS,
  TIMEOUT_3S,
  TOAST_TIMEOUT_DURATION,
} from './constants';
import type { useImageCaptureViewModel } from './useImageCaptureViewModel';

const { REPORT_ISSUE, FETCH_REVIEW_STATUS } = PhotoSubmissionObjectNames;
const FAILURE = 'failure';
const SUCCESS = 'success';

interface ImageIssueOptions
  extends Pick<
    ReturnType<typeof useImageCaptureViewModel>,
    'getImageIssueStatus' | 'reportImageIssue' | 'orderJobId'
  > {
  isCameraOpen: boolean;
  hasPhotos: boolean;
  /** The picker waits for the manager. */
  isWaiting: boolean;
  setWaiting: (isWaiting: boolean) => void;
  confirmWithoutPhotos: () => void;
  report: (objectName: string, value: object) => void;
}

/**
 * The way on for a picker who can't take photos. A manager decides; when the manager can't be asked, the
 * pickup is confirmed without photos, unless the picker leaves first or takes some after all.
 */
export function useImageIssue({
  getImageIssueStatus,
  reportImageIssue,
  orderJobId,
  isCameraOpen,
  hasPhotos,
  isWaiting,
  setWaiting,
  confirmWithoutPhotos,
  report,
}: ImageIssueOptions) {
  const isFocused = useIsFocusedWrapper();
  /**
   * Which request failed: the report to the manager, or the fetch of his decision. Shortly after, the pickup
   * is confirmed without photos.
   */
  const [failed, setFailed] = useState<'status' | 'report'>();
  // A picker who has photos can send those instead. But if he waits for the manager, or if his report has
  // failed, he goes on without them.
  const hasPhotosToSend = hasPhotos && failed === 'status' && !isWaiting;
  if (failed && (isCameraOpen || hasPhotosToSend)) setFailed(undefined);
  useScreenTimeout(
    () => {
      setFailed(undefined);
      confirmWithoutPhotos();
    },
    failed !== undefined && CONFIRM_WITHOUT_PHOTOS_AFTER_MS,
  );

  /**
   * When the picker was last told that the decision can't be fetched, and the pickup confirmed because of
   * that. Polls repeat both only after `CONFIRM_AGAIN_AFTER_MS`.
   */
  const toldAt = useRef(Number.NEGATIVE_INFINITY);

  const goOnWithout = (text: string, what: 'status' | 'report') => {
    BottomSnackBar(text, TIMEOUT_3S);
    setFailed(what);
  };

  function onStatus({ data }: ImageIssueAnswer) {
    toldAt.current = Number.NEGATIVE_INFINITY;
    const manager_approval = data?.imageUploadIssueDetails?.status;
    if (manager_approval === ReviewState.PENDING) setWaiting(true);
    // End the wait, since a waiting picker can't leave. If the order is gone, so is his report, and nobody
    // decides on it.
    else if (isWaiting) setWaiting(false);
    if (manager_approval !== ReviewState.APPROVED && manager_approval !== ReviewState.REJECTED) return;
    report(REPORT_ISSUE, { manager_approval, msg: SUCCESS });
    setWaiting(false);
    if (manager_approval === ReviewState.APPROVED) confirmWithoutPhotos();
    else BottomSnackBar(IMAGE_CAPTURE_TEXTS.REVIEW_REJECTED, TOAST_TIMEOUT_DURATION);
  }

  const { run: fetchManagerReviewStatus } = useRequest(
    (live) =>
      getImageIssueStatus(
        live(onStatus),
        live((message, answer) => {
          // End the wait, since a waiting picker can't leave. If the back end refuses to tell the decision,
          // none will come.
          if (isWaiting && !isRequestFailed(answer)) setWaiting(false);
          if (performance.now() - toldAt.current < CONFIRM_AGAIN_AFTER_MS) return;
          toldAt.current = performance.now();
          report(FETCH_REVIEW_STATUS, { msg: message || FAILURE });
          goOnWithout(IMAGE_CAPTURE_TEXTS.REVIEW_STATUS_FAILED, 'status');
        }),
      ),
    { subject: orderJobId, latest: true },
  );
  useRunOnce(() => void fetchManagerReviewStatus());
  usePoll(fetchManagerReviewStatus, isFocused && isWaiting && DEFAULT_POLL_TIMER);

  const { run: handleReportIssue } = useRequest(
    (live) => {
      const manager_approval = ReviewState.PENDING;
      report(REPORT_ISSUE, { manager_approval, msg: FAILURE });
      return reportImageIssue(
        live(() => {
          report(REPORT_ISSUE, { manager_approval, msg: SUCCESS });
          toldAt.current = Number.NEGATIVE_INFINITY;
          setWaiting(true);
          void fetchManagerReviewStatus();
        }),
        live((message: string) => {
          report(REPORT_ISSUE, { manager_approval, msg: message || FAILURE });
          goOnWithout(IMAGE_CAPTURE_TEXTS.REPORT_ISSUE_FAILED, 'report');
        }),
        { id: randomUUID(), orderId: orderJobId, issueType: ReviewIssueType.IMAGE_UPLOAD },
      );
    },
    { subject: orderJobId },
  );

  return { handleReportIssue };
}
