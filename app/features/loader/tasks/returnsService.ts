import { MOCK_ROUTE } from '@/core/config/constants';
import { getQueryParamsAsUrl } from '@/core/network/address';
import { ASSIGN_TASK, PARTIAL_COMPLETE_TASK, RESET_TASK, UPDATE_JOB } from '@/core/network/endpoints';
import { NetworkModule } from '@/core/network/networkModule';
import { HTTPMethod } from '@/core/network/networkTypes';
import { getMockHeaders } from '@/core/network/requestHeaders';
import { deliverAnswer, type OnBody, type OnError } from '@/core/requests/deliverAnswer';
import type { AppDispatch } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import type { ServerJob } from '../jobs/jobTypes';
import { changeRecord } from './changeRecord';
import { endTask } from './taskAnswerOrder';
import type { TaskChange } from './taskService';
import { toTaskService } from './taskServiceRequest';
import type { LoaderTask } from './taskTypes';

/** What returns and sales returns do with their tasks. Every call resolves with the raw answer and rejects when none came. */

const post = <Data, Extra = unknown>(path: string, body: object, mockHeaders = {}) =>
  NetworkModule.fetch<Data, Extra>(
    toTaskService(HTTPMethod.POST, path, {
      body,
      headers: getMockHeaders(MOCK_ROUTE.NEW_TASK, mockHeaders),
    }),
  );

/** A barcode that fits several tasks, or none, is answered by suggestions beside `data`. */
export const AssignTaskAPI = <Task = LoaderTask>(body: object, mockIsSingleTask = false) =>
  changeRecord(ASSIGN_TASK, body, () =>
    post<Task, { suggested_tasks?: Task[] | null }>(
      ASSIGN_TASK,
      body,
      mockIsSingleTask ? { mock_is_single_task: true } : undefined,
    ),
  );

/** Also takes a completed task back, with `isUndo`. */
export const PartiallyCompleteTaskAPI = <Task = LoaderTask>(body: TaskChange, isUndo = false) => {
  const query = getQueryParamsAsUrl(isUndo ? { resetTask: true } : undefined);
  const request = changeRecord(isUndo ? RESET_TASK : PARTIAL_COMPLETE_TASK, body, () =>
    post<Task>(`${PARTIAL_COMPLETE_TASK}${query}`, body),
  );
  return isUndo ? request : endTask(body.task_id, request);
};

export const UpdateLoaderJobAPI = <Job = ServerJob>(body: object) =>
  changeRecord(UPDATE_JOB, body, () => post<Job>(UPDATE_JOB, body));

export const ResetTask = <Task = LoaderTask>(
  dispatch: AppDispatch,
  onSuccess: OnBody<Task>,
  onError: OnError<Task>,
  body: TaskChange,
) =>
  deliverAnswer(
    changeRecord(RESET_TASK, body, () =>
      NetworkModule.fetch<Task>(toTaskService(HTTPMethod.POST, RESET_TASK, { body })),
    ),
    { dispatch, onSuccess, onError, failureText: ERROR_TEXTS.FAILED_TO_UNDO_TASKS },
  );
