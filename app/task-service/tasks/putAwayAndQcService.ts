import { MOCK_ROUTE } from '@/core/config/constants';
import { encodeValue } from '@/core/network/address';
import {
  ASSIGN_TASK,
  COMPLETE_JOB,
  COMPLETE_TASK,
  GET_JOB,
  PARTIAL_COMPLETE_TASK,
  UPDATE_JOB,
} from '@/core/network/endpoints';
import type { HeaderMap } from '@/core/network/networkTypes';
import { getMockHeaders, getTidHeaders } from '@/core/network/requestHeaders';
import { clientWrapper } from '@/core/network/taskServiceClients';
import type { FinanceDetails, JobMeta, ServerJob } from '../jobs/jobTypes';
import { type ChangePath, changeRecord } from './changeRecord';
import type { LoaderTask } from './taskTypes';
import { PurchaseReturnStatus, type TaskType } from './taskVocabulary';

/**
 * What loaders and managers do with the tasks and jobs of put-away, item QC and goods receipt. Every call resolves
 * with the raw answer, whose status is 0 when none came.
 */

const change = <Data>(tid: string, path: ChangePath, body: object, mockHeaders?: HeaderMap) =>
  changeRecord<Data>(path, body, { ...getTidHeaders(tid), ...mockHeaders }, (url, sent, headers) =>
    clientWrapper().post(url, sent, { headers }),
  );

const mockLoader = () => getMockHeaders(MOCK_ROUTE.LOADER);

export const assignLoaderTask = (tid: string, task_id: string, version: number, mock_task_type?: TaskType) =>
  change<LoaderTask>(
    tid,
    ASSIGN_TASK,
    { task_id, version },
    { ...mockLoader(), ...(mock_task_type && { mock_task_type }) },
  );

export const completeLoaderTask = (tid: string, task: LoaderTask) =>
  change<LoaderTask>(tid, COMPLETE_TASK, task);

export const completeInwardingLoaderTask = (tid: string, task: LoaderTask) =>
  change<LoaderTask>(tid, PARTIAL_COMPLETE_TASK, task, mockLoader());

export const getJobById = (tid: string, jobId: string) =>
  clientWrapper().get<ServerJob>(`${GET_JOB}${encodeValue(jobId)}`, {
    headers: { ...getTidHeaders(tid), ...mockLoader() },
  });

export const completeJob = (tid: string, job_id: string, job_meta: JobMeta) =>
  change<ServerJob>(tid, COMPLETE_JOB, { job_id, job_meta });

const changeFinanceDetails = (tid: string, job_id: string, job_meta: JobMeta, wanted: FinanceDetails) => {
  const finance_details = { ...job_meta.finance_details, ...wanted };
  return change<ServerJob>(
    tid,
    UPDATE_JOB,
    { job_id, job_meta: { ...job_meta, finance_details } },
    mockLoader(),
  );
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
