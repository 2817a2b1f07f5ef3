import { MOCK_ROUTE } from '@/core/config/constants';
import { encodeValue } from '@/core/network/address';
import { GET_JOB } from '@/core/network/endpoints';
import { getMockHeaders, getRequestHeadersWithMock, getTidHeaders } from '@/core/network/requestHeaders';
import { clientWrapper } from '@/core/network/taskServiceClients';
import { deliverAnswer, type OnBody, type OnError } from '@/core/requests/deliverAnswer';
import type { AppDispatch } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import type { FinanceDetails, JobMeta, ServerJob } from '@/task-service/jobs/jobTypes';
import { changeJob, endJob, fetchJobByJobId, reportTask, takeTask } from '@/task-service/tasks/taskService';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { type JobType, PurchaseReturnStatus } from '@/task-service/tasks/taskVocabulary';

/**
 * The requests of item QC and goods receipt about their tasks and jobs. A function that takes no callbacks
 * resolves with the raw answer.
 */

const loaderHeaders = (tid: string) => ({ ...getTidHeaders(tid), ...getMockHeaders(MOCK_ROUTE.LOADER) });

export const assignLoaderTask = (tid: string, task: LoaderTask) => {
  const { task_id, version, task_type: mock_task_type } = task;
  return takeTask({ task_id, version }, task, { ...loaderHeaders(tid), mock_task_type });
};

/** Reports what was found of an item. */
export const completeInwardingLoaderTask = (tid: string, task: LoaderTask) =>
  reportTask(task, loaderHeaders(tid));

export const getJobById = (tid: string, jobId: string) =>
  clientWrapper().get<ServerJob>(`${GET_JOB}${encodeValue(jobId)}`, { headers: loaderHeaders(tid) });

export const completeJob = (tid: string, job_id: string, job_meta: JobMeta) =>
  endJob({ job_id, job_meta }, getTidHeaders(tid));

const changeFinanceDetails = (tid: string, job_id: string, job_meta: JobMeta, wanted: FinanceDetails) => {
  const finance_details = { ...job_meta.finance_details, ...wanted };
  return changeJob({ job_id, job_meta: { ...job_meta, finance_details } }, loaderHeaders(tid));
};

/** Asks the back end to settle the job's purchase return. */
export const changePRJobStatusToRequested = (tid: string, job_id: string, job_meta: JobMeta) =>
  changeFinanceDetails(tid, job_id, job_meta, {
    purchase_return_status: PurchaseReturnStatus.PURCHASE_RETURN_STATUS_REQUESTED,
  });

/** The same request: the back end itself finds that nothing goes back. */
export const changePRJobStatusToNotRequired = changePRJobStatusToRequested;

export const enableInvoiceValidationFlag = (tid: string, job_id: string, job_meta: JobMeta) =>
  changeFinanceDetails(tid, job_id, job_meta, { is_invoice_validated: true });

// Shipments of many invoices

export const fetchSingleJobDetails = (
  onSuccess: OnBody<ServerJob>,
  onError: OnError,
  dispatch: AppDispatch,
  jobId: string,
  mockJobType: JobType,
) =>
  deliverAnswer(fetchJobByJobId(jobId, mockJobType), {
    dispatch,
    onSuccess,
    onError,
    failureText: ERROR_TEXTS.FAILED_TO_GET_SINGLE_JOB,
  });

export const completeGRNJob = (
  body: { job_id: string; version: number },
  onSuccess: OnBody<ServerJob>,
  onError: OnError,
  dispatch: AppDispatch,
) =>
  deliverAnswer(endJob(body, getRequestHeadersWithMock(MOCK_ROUTE.JOB)), {
    dispatch,
    onSuccess,
    onError,
    failureText: ERROR_TEXTS.FAILED_TO_COMPLETE_GRN_JOB,
    showToast: true,
  });

/** `onSuccess` gets the changed job. The next change has to name its new `version`. */
export const updateJob = (
  body: object,
  onSuccess: (job: Partial<ServerJob>) => void,
  onError: OnError,
  dispatch: AppDispatch,
) =>
  deliverAnswer(changeJob(body, getRequestHeadersWithMock(MOCK_ROUTE.LOADER)), {
    dispatch,
    onSuccess: ({ data }) => onSuccess(data ?? {}),
    onError,
    failureText: ERROR_TEXTS.FAILED_TO_UPDATE_JOB,
    showToast: true,
  });
