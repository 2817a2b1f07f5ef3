import { useRef } from 'react';
import { deliverAnswer } from '@/core/requests/deliverAnswer';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { fetchJobByJobId } from '@/features/loader/jobs/jobService';
import type { ServerJob } from '@/features/loader/jobs/jobTypes';
import { JobType } from '@/features/loader/tasks/taskVocabulary';

/**
 * The job record that changes to a gamma job are built from. A change that failed may have been carried out all the
 * same, or the job has moved on meanwhile; built from the stored record, every repetition would be refused as stale.
 */
export function useSelectedJob(jobId: string) {
  const dispatch = useDispatchWrapper();
  const PRUploadSelectedJobDetails = useSelectorWrapper(({ Jobs }) => Jobs.PRUploadSelectedJobDetails);
  const doubted = useRef<Partial<ServerJob>>(undefined);
  return {
    async getJob(): Promise<Partial<ServerJob>> {
      if (doubted.current !== PRUploadSelectedJobDetails) return PRUploadSelectedJobDetails;
      const fetched = await deliverAnswer(fetchJobByJobId(jobId, JobType.JOB_TYPE_INWARDING), { dispatch });
      return fetched?.data ?? PRUploadSelectedJobDetails;
    },
    /** Until another record is stored, `getJob` asks the service. */
    doubtJob() {
      doubted.current = PRUploadSelectedJobDetails;
    },
  };
}
