import { encodeValue } from '@/core/network/address';
import {
  ASSIGN_TASK,
  COMPLETE_JOB,
  COMPLETE_TASK,
  CREATE_TASK,
  GET_JOB,
  GET_ONGOING_LOADER_TASK,
  GET_TASK_BY_TASK_ID,
  GET_TASKS_BY_JOB_ID,
  PARTIAL_COMPLETE_TASK,
  PARTIALLY_COMPLETE_JOB,
  RESET_TASK,
  UPDATE_JOB,
} from '@/core/network/endpoints';
import { isRequestFailed, isStatusSuccess } from '@/core/network/networkModule';
import type { ApiResponse, HeaderMap } from '@/core/network/networkTypes';
import { type Doubt, type Outcome, sendChange } from '@/core/requests/sendChange';
import type { Received } from '@/core/utils/received';
import type { InwardingTaskPayload } from '@/features/inwarding/types';
import type { JobMeta } from '../jobs/jobTypes';
import { countReturned, describeUnits, type Reported, showsUnits, withReturned } from './reportedUnits';
import { dropJob, endTask } from './taskAnswerOrder';
import { getFromTaskService, postToTaskService } from './taskServiceRequest';
import type { LoaderTask } from './taskTypes';
import { JobState, TaskState, TaskType, WORKFLOW_TYPE } from './taskVocabulary';

/** A task or a job, as far as it tells what a change has made of it. */
interface Item {
  task_id?: string;
  task_type?: TaskType;
  task_state?: TaskState;
  workflow_type?: string;
  version?: number | string;
  job_id?: string;
  job_state?: JobState;
  job_meta?: JobMeta;
  job_payload?: { invoice?: { invoice_status?: string } };
  task_info?: LoaderTask['task_info'];
  task_payload?: Pick<InwardingTaskPayload, 'sku_id' | 'lpn_inwarding_details'>;
}
type Kept = Received<Item> & Reported;

/** The body of a change. */
type Sent = Kept & {
  /** Of an assignment: a task's id, or a scanned code. */
  id?: string;
  tasks?: Kept[];
};

interface Effect {
  /** Where to read the record; a list is searched for it. */
  path: (sent: Sent) => string;
  /** Whether it is carried out, but for the units. */
  isDone: (kept: Kept, sent: Sent) => boolean;
  /** Whether it can be sent with other contents afterwards, which then take the place of the first. */
  isReplaceable?: (sent: Sent) => boolean;
}

const taskPath = ({ task_id }: Sent) => `${GET_TASK_BY_TASK_ID}/${encodeValue(task_id ?? '')}`;
const jobPath = ({ job_id }: Sent) => `${GET_JOB}${encodeValue(job_id ?? '')}`;

/** A task can be in the wanted state already when it is changed: only a new version tells that it was. */
const isChangedTo = (states: readonly unknown[], kept: Kept, sent: Sent) =>
  states.includes(kept.task_state) && kept.version !== sent.version;

const REPORTED = [
  TaskState.TASK_STATE_CREATED_PARTIALLY_COMPLETED,
  TaskState.TASK_STATE_PARTIALLY_COMPLETED_UNDER_REVIEW,
  TaskState.TASK_STATE_COMPLETED,
];

/** After one crate, an item waits for the next as if nothing had come of it. Some units may have been taken before. */
function isCrateEmptied(kept: Kept, sent: Sent) {
  if (kept.version === sent.version) return false;
  const crateId = sent.task_payload?.inwards?.[0]?.lpn_id;
  const crate = crateId && kept.task_payload?.lpn_inwarding_details?.find(({ id }) => id === crateId);
  return !!crate && !!(crate.accepted_quantity || crate.damaged_quantity || crate.expired_quantity);
}

const isTakenBack = (kept: Kept, sent: Sent) => isChangedTo([TaskState.TASK_STATE_CREATED], kept, sent);

const skuOf = (task?: Kept) => task?.task_payload?.sku_id ?? task?.task_info?.sku_info?.[0]?.sku_id;

/** How far the document is that a job asks for: a purchase return, or the challan of a return to a vendor. */
const documentOf = ({ job_meta, job_payload }: Kept) =>
  job_payload?.invoice?.invoice_status ?? job_meta?.finance_details?.purchase_return_status ?? 'INVALID';

/** Takes a report back. */
export const UNDO_TASK = `${PARTIAL_COMPLETE_TASK}?resetTask=true`;

/** Tells, for each change of a task or job, whether it has been carried out. */
const EFFECTS = {
  // The task itself doesn't tell whose it is.
  [ASSIGN_TASK]: {
    path: () => GET_ONGOING_LOADER_TASK,
    isDone: (kept, sent) => kept.task_id === (sent.task_id ?? sent.id),
  },
  [COMPLETE_TASK]: {
    path: taskPath,
    isDone: ({ task_state }) => task_state === TaskState.TASK_STATE_COMPLETED,
  },
  [PARTIAL_COMPLETE_TASK]: {
    path: taskPath,
    isDone: (kept, sent) => isChangedTo(REPORTED, kept, sent) || isCrateEmptied(kept, sent),
    isReplaceable: ({ task_type }) => task_type === TaskType.TASK_TYPE_PICKING,
  },
  [UNDO_TASK]: { path: taskPath, isDone: isTakenBack },
  [RESET_TASK]: { path: taskPath, isDone: isTakenBack },
  // A job has one task an item.
  [CREATE_TASK]: {
    path: ({ tasks }) => `${GET_TASKS_BY_JOB_ID}/${encodeValue(tasks?.[0]?.job_id ?? '')}`,
    isDone: (kept, { tasks }) => skuOf(kept) === skuOf(tasks?.[0]),
  },
  [COMPLETE_JOB]: {
    path: jobPath,
    isDone: ({ job_state }) => job_state === JobState.JOB_STATE_COMPLETED,
  },
  [PARTIALLY_COMPLETE_JOB]: {
    path: jobPath,
    isDone: ({ job_state }) => job_state === JobState.JOB_STATE_PARTIALLY_COMPLETED,
  },
  // What else is changed of a job can be sent again.
  [UPDATE_JOB]: {
    path: jobPath,
    isDone: (kept, sent) =>
      documentOf(sent).endsWith('_REQUESTED') && !/INVALID|FAILED/.test(documentOf(kept)),
  },
} satisfies Record<string, Effect>;

export type ChangePath = keyof typeof EFFECTS;

interface Change {
  path: ChangePath;
  body: Sent;
}

const taskOf = ({ body }: Change): Kept => body.tasks?.[0] ?? body;

/** The id of what is changed. A task that doesn't exist yet is known by its item, one that is asked for by the scan. */
const recordOf = ({ task_id, id, job_id, tasks }: Sent) =>
  task_id ?? id ?? (tasks ? `${tasks[0]?.job_id} ${skuOf(tasks[0])}` : job_id) ?? '';

const countUnits = (change: Change) => countReturned(taskOf(change));

/** What is left of a customer's units to report, as each report adds to those before it. */
function toFurtherUnits(wanted: Change, { wanted: before, sent }: Doubt<Change>, kept?: Kept) {
  const task = taskOf(wanted);
  const { task_id, version } = kept ?? taskOf(sent);
  const booked = countUnits(before) - (kept ? 0 : countUnits(sent));
  // Whoever names the task's present version has scanned further units since it was fetched.
  if (booked === 0 || version === task.version) return wanted;
  const units = countUnits(wanted) - booked;
  if (units <= 0) return undefined;
  return { path: PARTIAL_COMPLETE_TASK, body: { ...withReturned(task, units), task_id, version } } as const;
}

async function findOutcome<Data, Extra>(
  wanted: Change,
  doubt: Doubt<Change>,
): Promise<Outcome<ApiResponse<Data, Extra>, Change>> {
  const { path, body } = doubt.sent;
  const effect: Effect = EFFECTS[path];
  const { data: found, ...rest } = await getFromTaskService<Data | Data[], Extra>(
    effect.path(body),
    undefined,
    { retry: false },
  );
  const records: (Received<Data> | null)[] = [];
  const all = records.concat(found.data ?? []);
  const record = all.find((one) => one && effect.isDone(one, body) && showsUnits(one, taskOf(doubt.sent)));
  const answer = { ...rest, data: { ...found, data: record ?? all[0] } };
  if (isRequestFailed(answer)) return { answer, isDone: false };

  const kept: Kept | undefined = record ?? undefined;
  const booked = describeUnits(taskOf(doubt.wanted));
  if (taskOf(wanted).workflow_type === WORKFLOW_TYPE.SALES_RETURN) {
    const further = toFurtherUnits(wanted, doubt, kept);
    return { answer, isDone: !further, rest: further, booked };
  }
  if (!kept) return { answer, isDone: false };
  const isFinal = effect.isDone(kept, wanted.body) && !effect.isReplaceable?.(wanted.body);
  if (wanted.path === path && (doubt.isRepeated || isFinal)) return { answer, isDone: true, booked };
  const version = wanted.body.version !== undefined && { version: kept.version };
  return { answer, isDone: false, rest: { ...wanted, body: { ...wanted.body, ...version } } };
}

type Post<Data, Extra> = (
  path: string,
  body: object,
  headers?: HeaderMap,
) => Promise<ApiResponse<Data, Extra>>;

/**
 * Sends a change of a task or job. After a lost answer, what has been carried out is not sent again, and another
 * change builds on it.
 */
export async function changeRecord<Data, Extra = unknown>(
  path: ChangePath,
  body: object,
  headers?: HeaderMap,
  post: Post<Data, Extra> = postToTaskService,
): Promise<ApiResponse<Data, Extra>> {
  const wanted: Change = { path, body };
  const answer = await sendChange({
    record: recordOf(wanted.body),
    wanted,
    send: (change) => post(change.path, change.body, headers),
    findOutcome: (doubt) => findOutcome<Data, Extra>(wanted, doubt),
  });
  if (!isStatusSuccess(answer)) return answer;
  if (path === COMPLETE_TASK || path === PARTIAL_COMPLETE_TASK) endTask(wanted.body.task_id ?? '');
  if (path === COMPLETE_JOB) dropJob(wanted.body.job_id ?? '');
  return answer;
}
