import { useEffect } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { PR_FETCH_POLLING_INTERVAL } from '@/core/config/timings';
import { useIsFocusedWrapper } from '@/core/navigation/navigationService';
import { usePoll } from '@/core/requests/usePoll';
import { useRequest } from '@/core/requests/useRequest';
import { fetchSingleJobDetails } from '@/task-service/jobs/jobService';
import type { ServerJob } from '@/task-service/jobs/jobTypes';
import { JobType } from '@/task-service/tasks/taskVocabulary';
import { getInvoiceDetailsWithStepperData, isActiveInvoiceInPRRequestedState } from '../invoiceStepperRules';
import type { MonitoredPREvents } from '../prEvents';
import { ObjectNames } from './analytics';
import { useRaisePRViewModel } from './useRaisePRViewModel';

interface Options {
  /** The job's stepper is in the store. Without it the job is fetched at once. */
  isStored: boolean;
  isWaiting: boolean;
  events: MonitoredPREvents;
}

/** Fetches a job's invoices into its stepper, and again while a purchase return is being generated. */
export function useInvoicePolling(jobId: string, { isStored, isWaiting, events }: Options) {
  const { invoiceDetailsForPRUpload, addInvoiceDetails, dispatch } = useRaisePRViewModel();
  const isFocused = useIsFocusedWrapper();

  function storeJob(job: ServerJob) {
    const invoices = job.job_payload?.invoice_details;
    if (isStored && isActiveInvoiceInPRRequestedState(jobId, invoiceDetailsForPRUpload, invoices)) return;
    const { invoiceDetails, invoiceStepperTitles } = getInvoiceDetailsWithStepperData(invoices);
    addInvoiceDetails(jobId, invoiceDetails, invoiceStepperTitles, job);
    events.logImpression(ObjectNames.FETCH_JOB_DETAILS_SUCCESS);
  }

  const { run: getJobDetails } = useRequest(
    (live, isPoll: boolean) =>
      fetchSingleJobDetails(
        live(({ data }) => data && storeJob(data)),
        live((message, { error }) => {
          if (!isPoll) BottomSnackBar(message);
          events.logFailedFetch(ObjectNames.FETCH_JOB_DETAILS_FAILURE, message, error);
        }),
        dispatch,
        jobId,
        JobType.JOB_TYPE_INWARDING,
        { showToast: false },
      ),
    { subject: jobId, latest: true },
  );

  useEffect(() => {
    if (isFocused && !isStored) getJobDetails(false);
  }, [isFocused, isStored, getJobDetails]);
  usePoll(() => getJobDetails(true), isFocused && isWaiting && PR_FETCH_POLLING_INTERVAL);
}
