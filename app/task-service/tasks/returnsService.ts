import { MOCK_ROUTE } from '@/core/config/constants';
import { ASSIGN_TASK, PARTIAL_COMPLETE_TASK, RESET_TASK, UPDATE_JOB } from '@/core/network/endpoints';
import { getMockHeaders } from '@/core/network/requestHeaders';
import { deliverAnswer, type OnBody, type OnError } from '@/core/requests/deliverAnswer';
import type { AppDispatch } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import type { ServerJob } from '../jobs/jobTypes';
import { changeRecord, UNDO_TASK } from './changeRecord';
import type { TaskChange } from './taskService';
import type { LoaderTask } from './taskTypes';

/** What returns and sales returns do with their tasks. All but the last resolve with the raw answer. */

const mock = (headers = {}) => getMockHeaders(MOCK_ROUTE.NEW_TASK, headers);

/** A barcode that fits several tasks, or none, is answered by suggestions beside `data`. */
export const AssignTaskAPI = <Task = LoaderTask>(body: object, mockIsSingleTask = false) =>
  changeRecord<Task, { suggested_tasks?: Task[] | null }>(
    ASSIGN_TASK,
    body,
    mock(mockIsSingleTask ? { mock_is_single_task: true } : undefined),
  );

/** Also takes a completed task back, with `isUndo`. */
export const PartiallyCompleteTaskAPI = <Task = LoaderTask>(body: TaskChange, isUndo = false) =>
  changeRecord<Task>(isUndo ? UNDO_TASK : PARTIAL_COMPLETE_TASK, body, mock());

export const UpdateLoaderJobAPI = <Job = ServerJob>(body: object) =>
  changeRecord<Job>(UPDATE_JOB, body, mock());

export const ResetTask = <Task = LoaderTask>(
  dispatch: AppDispatch,
  onSuccess: OnBody<Task>,
  onError: OnError<Task>,
  body: TaskChange,
) =>
  deliverAnswer(changeRecord<Task>(RESET_TASK, body), {
    dispatch,
    onSuccess,
    onError,
    failureText: ERROR_TEXTS.FAILED_TO_UNDO_TASKS,
  });
