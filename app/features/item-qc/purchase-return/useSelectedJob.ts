import { deliverAnswer } from '@/core/requests/deliverAnswer';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import type { ServerJob } from '@/task-service/jobs/jobTypes';
import { fetchJobByJobId } from '@/task-service/tasks/taskService';
import { JobType } from '@/task-service/tasks/taskVocabulary';

/**
 * Returns a function that reads the record of a gamma job (of several invoices). Call it before every change
 * to the job: the service moves it on by itself whenever a document is ready, and refuses what is built from
 * an older record.
 */
export function useSelectedJob(jobId: string) {
  const dispatch = useDispatchWrapper();
  const known = useSelectorWrapper(({ Jobs }) => Jobs.PRUploadSelectedJobDetails);
  return async (): Promise<Partial<ServerJob>> => {
    const fetched = await deliverAnswer(fetchJobByJobId(jobId, JobType.JOB_TYPE_INWARDING), { dispatch });
    return (fetched ? fetched.data : undefined) ?? known;
  };
}
