import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { PR_FETCH_POLLING_INTERVAL } from '@/core/config/timings';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import type { ServerJob } from '@/task-service/jobs/jobTypes';
import { JobType } from '@/task-service/tasks/taskVocabulary';
import { fetchSingleJobDetails } from '../../qcTaskService';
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

  function storeJob(job: ServerJob) {
    const invoices = job.job_payload?.invoice_details;
    if (isStored && isActiveInvoiceInPRRequestedState(jobId, invoiceDetailsForPRUpload, invoices)) return;
    const { invoiceDetails, invoiceStepperTitles } = getInvoiceDetailsWithStepperData(invoices);
    addInvoiceDetails(jobId, invoiceDetails, invoiceStepperTitles, job);
    events.logImpression(ObjectNames.FETCH_JOB_DETAILS_SUCCESS);
  }

  useFetchOnFocus(
    async (live, reason) => {
      if (isStored && reason !== 'poll') return {};
      return fetchSingleJobDetails(
        live(({ data }) => data && storeJob(data)),
        live((message, { error }) => {
          if (reason === 'poll') return;
          BottomSnackBar(message);
          events.logFailedFetch(ObjectNames.FETCH_JOB_DETAILS_FAILURE, message, error);
        }),
        dispatch,
        jobId,
        JobType.JOB_TYPE_INWARDING,
      );
    },
    // A changed subject is fetched at once, as is needed after the stepper was dropped.
    { subject: isStored ? jobId : `new ${jobId}`, pollEvery: isWaiting && PR_FETCH_POLLING_INTERVAL },
  );
}
