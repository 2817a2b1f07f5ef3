import type { ApiResponseBody } from '@/core/network/networkTypes';
import { handOver, type OnError } from '@/core/requests/handOver';
import type { AppDispatch } from '@/core/store/store';
import { completeJob } from '@/features/loader/jobService';
import type { ServerJob } from '@/features/loader/jobTypes';
import { INWARDING_ERROR_TEXTS } from './inwardingErrorTexts';

/** Ends an inwarding job or a sales return. The success callback gets the completed job. */
export const CompleteJobAPI = <Job = ServerJob>(
  onSuccess: (body: ApiResponseBody<Job>) => void,
  onError: OnError | undefined,
  dispatch: AppDispatch,
  job_id: string,
  version: number | string,
) =>
  handOver(completeJob<Job>({ job_id, version }), {
    dispatch,
    onSuccess,
    onError,
    failureText: INWARDING_ERROR_TEXTS.FAILED_TO_COMPLETE_JOB,
    showToast: true,
  });
