import { MOCK_ROUTE } from '@/core/config/constants';
import { encodeValue, getQueryParamsAsUrl } from '@/core/network/address';
import {
  COMPLETE_JOB,
  GET_JOB,
  GET_LOADER_JOBS,
  PARTIALLY_COMPLETE_JOB,
  UPDATE_JOB,
} from '@/core/network/endpoints';
import type { ApiResponse } from '@/core/network/networkTypes';
import { getMockHeaders } from '@/core/network/requestHeaders';
import { deliverAnswer, type OnBody, type OnError } from '@/core/requests/deliverAnswer';
import type { AppDispatch } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { changeRecord } from '../tasks/changeRecord';
import { getFromTaskService } from '../tasks/taskServiceRequest';
import type { JobType, WORKFLOW_TYPE } from '../tasks/taskVocabulary';
import type { ServerJob } from './jobTypes';

/**
 * The task service's jobs. Calls without callbacks resolve with the raw answer, whose status is 0 when none came; the
 * others show the server's words and settle when the request has ended.
 */

type Query = Parameters<typeof getQueryParamsAsUrl>[0];

export const fetchJobsByJobType = <Job = ServerJob, Extra = unknown>(
  jobType: JobType,
  workflowType?: WORKFLOW_TYPE,
  extraQuery?: Query,
) => {
  const query = getQueryParamsAsUrl({ jobType, ...(workflowType && { workflowType }), ...extraQuery });
  return getFromTaskService<Job[], Extra>(`${GET_LOADER_JOBS}${query}`);
};

export const fetchJobByJobId = <Job = ServerJob>(jobId: string, mockJobType: JobType) =>
  getFromTaskService<Job>(
    `${GET_JOB}${encodeValue(jobId)}`,
    getMockHeaders(MOCK_ROUTE.JOB, { mock_job_type: mockJobType }),
  );

export const completeJobV2 = <Job = ServerJob>(body: object) => changeRecord<Job>(COMPLETE_JOB, body);

const report = <Data>(
  request: Promise<ApiResponse<Data>>,
  onSuccess: OnBody<Data>,
  onError: OnError,
  dispatch: AppDispatch,
  failureText: string,
  showToast = true,
) =>
  deliverAnswer(request, {
    dispatch,
    onSuccess,
    onError,
    failureText,
    showToast,
  });

export const fetchSingleJobDetails = (
  onSuccess: OnBody<ServerJob>,
  onError: OnError,
  dispatch: AppDispatch,
  jobId: string,
  mockJobType: JobType,
  { showToast = true } = {},
) =>
  report(
    fetchJobByJobId(jobId, mockJobType),
    onSuccess,
    onError,
    dispatch,
    ERROR_TEXTS.FAILED_TO_GET_SINGLE_JOB,
    showToast,
  );

export const completeGRNJob = (
  body: { job_id: string; version: number },
  onSuccess: OnBody<ServerJob>,
  onError: OnError,
  dispatch: AppDispatch,
) =>
  report(
    changeRecord<ServerJob>(COMPLETE_JOB, body, getMockHeaders(MOCK_ROUTE.JOB)),
    onSuccess,
    onError,
    dispatch,
    ERROR_TEXTS.FAILED_TO_COMPLETE_GRN_JOB,
  );

/** Hands over the changed job, whose new `version` the next change has to name. */
export const updateJob = (
  body: object,
  onSuccess: (job: Partial<ServerJob>) => void,
  onError: OnError,
  dispatch: AppDispatch,
) =>
  report(
    changeRecord<ServerJob>(UPDATE_JOB, body, getMockHeaders(MOCK_ROUTE.LOADER)),
    ({ data }) => onSuccess(data ?? {}),
    onError,
    dispatch,
    ERROR_TEXTS.FAILED_TO_UPDATE_JOB,
  );

export const partiallyCompleteJob = (
  body: object,
  onSuccess: OnBody<ServerJob>,
  onError: OnError,
  dispatch: AppDispatch,
) =>
  report(
    changeRecord<ServerJob>(PARTIALLY_COMPLETE_JOB, body, getMockHeaders(MOCK_ROUTE.JOB)),
    onSuccess,
    onError,
    dispatch,
    ERROR_TEXTS.FAILED_TO_PARTIALLY_COMPLETE_JOB,
  );
