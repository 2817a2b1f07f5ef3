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
import { toLostAnswer } from '@/core/network/networkModule';
import type { ApiResponse, HeaderMap } from '@/core/network/networkTypes';
import { getMockHeaders, getTidHeaders } from '@/core/network/requestHeaders';
import { clientWrapper } from '@/core/network/taskServiceClients';
import type { FinanceDetails, JobMeta, ServerJob } from '../jobs/jobTypes';
import { changeRecord } from './changeRecord';
import { endTask } from './taskAnswerOrder';
import type { LoaderTask } from './taskTypes';
import { PurchaseReturnStatus, type TaskType } from './taskVocabulary';

/**
 * What loaders and managers do with the tasks and jobs of put-away, item QC and goods receipt. Every call resolves
 * with the raw answer, whatever its status, or with nothing when none came.
 */

const post = <Data>(tid: string, path: string, body: object, mockHeaders?: HeaderMap) =>
  clientWrapper().post<Data>(path, body, { headers: { ...getTidHeaders(tid), ...mockHeaders } });

/** For a change that must not be carried out twice. */
const sendOnce = <Data>(
  tid: string,
  path: string,
  body: object,
  mockHeaders?: HeaderMap,
): Promise<ApiResponse<Data>> =>
  changeRecord(path, body, () => post<Data>(tid, path, body, mockHeaders)).catch(toLostAnswer);

const mockLoader = () => getMockHeaders(MOCK_ROUTE.LOADER);

export const assignLoaderTask = (tid: string, task_id: string, version: number, mock_task_type?: TaskType) =>
  sendOnce<LoaderTask>(
    tid,
    ASSIGN_TASK,
    { task_id, version },
    { ...mockLoader(), ...(mock_task_type && { mock_task_type }) },
  );

export const completeLoaderTask = (tid: string, task: LoaderTask) =>
  endTask(task.task_id, sendOnce<LoaderTask>(tid, COMPLETE_TASK, task));

export const completeInwardingLoaderTask = (tid: string, task: LoaderTask) =>
  endTask(task.task_id, sendOnce<LoaderTask>(tid, PARTIAL_COMPLETE_TASK, task, mockLoader()));

export const getJobById = (tid: string, jobId: string) =>
  clientWrapper().get<ServerJob>(`${GET_JOB}${encodeValue(jobId)}`, {
    headers: { ...getTidHeaders(tid), ...mockLoader() },
  });

export const completeJob = (tid: string, job_id: string, job_meta: JobMeta) =>
  sendOnce<ServerJob>(tid, COMPLETE_JOB, { job_id, job_meta });

const changeFinanceDetails = (tid: string, job_id: string, job_meta: JobMeta, change: FinanceDetails) => {
  const finance_details = { ...job_meta.finance_details, ...change };
  return sendOnce<ServerJob>(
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
