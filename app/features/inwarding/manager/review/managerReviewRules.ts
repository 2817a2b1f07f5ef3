import type { LoaderJob } from '@/task-service/jobs/jobTypes';
import { JobType, TaskState } from '@/task-service/tasks/taskVocabulary';
import { INWARDING_TEXTS } from '../../texts';
import type { InwardingTaskSummary } from '../../types';

type Summary = InwardingTaskSummary | null | undefined;

/** A group of tasks that the manager can open. */
export interface ManagerReviewRow {
  title: string;
  subtitle: string;
  taskState: TaskState;
}

const {
  TASK_STATE_CREATED,
  TASK_STATE_PARTIALLY_COMPLETED_UNDER_REVIEW,
  TASK_STATE_CREATED_PARTIALLY_COMPLETED,
} = TaskState;

export const countSkus = (count: number) => `${count} ${INWARDING_TEXTS.SKUS}`;

export function getSummarySubtitle(count: number, taskState: TaskState): string {
  switch (taskState) {
    case TASK_STATE_CREATED:
    case TASK_STATE_PARTIALLY_COMPLETED_UNDER_REVIEW:
      return count === 0 ? INWARDING_TEXTS.ALL_COMPLETE : countSkus(count);
    case TASK_STATE_CREATED_PARTIALLY_COMPLETED:
      return countSkus(count);
    default:
      return '';
  }
}

export function getManagerReviewData(summary: Summary): ManagerReviewRow[] {
  const toRow = (title: string, taskState: TaskState): ManagerReviewRow => ({
    title,
    subtitle: getSummarySubtitle(summary?.[taskState] ?? 0, taskState),
    taskState,
  });
  return [
    toRow(INWARDING_TEXTS.PENDING_REVIEW, TASK_STATE_PARTIALLY_COMPLETED_UNDER_REVIEW),
    toRow(INWARDING_TEXTS.PENDING_INWARDING, TASK_STATE_CREATED),
    ...(summary?.[TASK_STATE_CREATED_PARTIALLY_COMPLETED]
      ? [toRow(INWARDING_TEXTS.COMPLETE, TASK_STATE_CREATED_PARTIALLY_COMPLETED)]
      : []),
  ];
}

export const getManagerCTACount = (summary: Summary): string =>
  `${summary?.[TASK_STATE_CREATED_PARTIALLY_COMPLETED] ?? 0} / ${summary?.TOTAL ?? 0}`;

export const areAllTasksCompleted = (summary: Summary): boolean =>
  Boolean(summary?.TOTAL) && summary?.[TASK_STATE_CREATED_PARTIALLY_COMPLETED] === summary?.TOTAL;

export const getPartialJobCompleteReqBody = (
  jobId: string,
  version: number | undefined,
  job: Pick<LoaderJob, 'job_payload'> | undefined,
) => ({
  job_id: jobId,
  version: version || -1,
  job_payload: job?.job_payload,
  job_type: JobType.JOB_TYPE_INWARDING,
  workflow_type: 'WORKFLOW_TYPE_PO_INWARDING',
});
