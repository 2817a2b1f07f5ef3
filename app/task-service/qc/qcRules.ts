import type { JobMeta } from '../jobs/jobTypes';
import type { LoaderTaskItem } from '../tasks/taskTypes';

export const isNotPartOfPo = (item?: Pick<LoaderTaskItem, 'is_not_part_of_po'>) => item?.is_not_part_of_po;

/** For the screen that follows a confirmed goods receipt to its end. */
export const getSharePRParams = (jobId: string, tid: string, jobMeta: JobMeta) => ({
  jobId,
  tid,
  jobMeta,
  isPrRequired: true,
});
