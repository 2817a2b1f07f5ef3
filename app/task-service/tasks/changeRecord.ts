import { encodeValue, getQueryParamsAsUrl } from '@/core/network/address';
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
import { isFromEndedLogin, isRequestFailed, isStatusSuccess } from '@/core/network/networkModule';
import type { ApiResponse, HeaderMap } from '@/core/network/networkTypes';
import { getUnanswered, type Outcome, sendChange } from '@/core/requests/sendChange';
import type { Received } from '@/core/utils/received';
import type { InwardingTaskPayload } from '@/features/inwarding/types';
import type { JobMeta } from '../jobs/jobTypes';
import { isVendorReturn, showsAtLeast, tellBooked } from './reportedUnits';
import { dropJob, endTask } from './taskAnswerOrder';
import { getFromTaskService, postToTaskService } from './taskServiceRequest';
import type { LoaderTask } from './taskTypes';
import { JobState, TaskState, type TaskType } from './taskVocabulary';

/** The fields of a task or a job that show whether a change was carried out. */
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
  task_payload?: Pick<InwardingTaskPayload, 'sku_id' | 'lpn_inwarding_details'> & {
    inwards?: { lpn_id?: string }[];
    cycle_count_type?: string;
  };
}
type Kept = Received<Item>;

/** The body of a change. */
type Sent = Kept & {
  /** Of an assignment: a task's id, or a scanned code. */
  id?: string;
  tasks?: Kept[];
};

interface Effect {
  /** Where to read the record; a list is searched for it. */
  path: (sent: Sent) => string;
  /** Whether the record shows that somebody has made this step. `isCarriedOut` also compares the units. */
  isDone: (kept: Kept, sent: Sent) => boolean;
}

const taskPath = ({ task_id }: Sent) => `${GET_TASK_BY_TASK_ID}/${encodeValue(task_id ?? '')}`;
const jobPath = ({ job_id }: Sent) => `${GET_JOB}${encodeValue(job_id ?? '')}`;

/** Names the kind of task in the query, as some kinds are listed only then. */
function taskListPath({ tasks }: Sent) {
  const { job_id, task_type, workflow_type, task_payload } = tasks?.[0] ?? {};
  const countType = task_payload?.cycle_count_type;
  const query = getQueryParamsAsUrl({
    jobType: task_type?.replace('TASK', 'JOB') ?? '',
    ...(workflow_type && { workflowType: workflow_type }),
    ...(countType && { filterByTags: JSON.stringify({ TAG_KEY_CYCLE_COUNT_TYPE: countType }) }),
  });
  return `${GET_TASKS_BY_JOB_ID}/${encodeValue(job_id ?? '')}${query}`;
}

/** A task can be in the wanted state before the change. Only a new version shows that it was changed. */
const isNew = (kept: Kept, sent: Sent) => kept.version !== sent.version;

const REPORTED: readonly unknown[] = [
  TaskState.TASK_STATE_CREATED_PARTIALLY_COMPLETED,
  TaskState.TASK_STATE_PARTIALLY_COMPLETED_UNDER_REVIEW,
  TaskState.TASK_STATE_COMPLETED,
];

/**
 * After the report of one crate, the item's task looks new again and waits for the next crate. Only the
 * crate's own units show that the report has arrived.
 */
const isCrateEmptied = ({ task_payload: kept }: Kept, { task_payload: sent }: Sent) =>
  !!kept?.lpn_inwarding_details?.some(
    ({ id, accepted_quantity, damaged_quantity, expired_quantity }) =>
      id === sent?.inwards?.[0]?.lpn_id && !!(accepted_quantity || damaged_quantity || expired_quantity),
  );

const isTakenBack = (kept: Kept, sent: Sent) =>
  isNew(kept, sent) && kept.task_state === TaskState.TASK_STATE_CREATED;

const skuOf = (task?: Kept) => task?.task_payload?.sku_id ?? task?.task_info?.sku_info?.[0]?.sku_id;

/** How far the document is that a job asks for: a purchase return, or the challan of a return to a vendor. */
const documentOf = ({ job_meta, job_payload }: Kept) =>
  job_payload?.invoice?.invoice_status ?? job_meta?.finance_details?.purchase_return_status ?? 'INVALID';

/** Takes a report back. */
export const UNDO_TASK = `${PARTIAL_COMPLETE_TASK}?resetTask=true`;

/** Tells, for each change of a task or job, whether its step has been made. */
const EFFECTS = {
  // The task itself doesn't tell who has it, so the worker's task in progress is read.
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
    isDone: (kept, sent) =>
      isNew(kept, sent) && (REPORTED.includes(kept.task_state) || isCrateEmptied(kept, sent)),
  },
  [UNDO_TASK]: { path: taskPath, isDone: isTakenBack },
  [RESET_TASK]: { path: taskPath, isDone: isTakenBack },
  // A job has one task for each item, so a task with the same SKU is the one that was to be created.
  [CREATE_TASK]: {
    path: taskListPath,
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
  // Only the request for a document must not be repeated. Other updates of a job can be sent again.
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

const HAND_INS: readonly ChangePath[] = [COMPLETE_TASK, PARTIAL_COMPLETE_TASK];

/** Whether the task may have been handed in already: a hand-in was sent, but no answer has come. */
export function mayBeHandedIn(taskId: string) {
  const change = getUnanswered<Change>(taskId);
  return change !== undefined && HAND_INS.includes(change.path);
}

const taskOf = ({ body }: Change): Kept => body.tasks?.[0] ?? body;

/** Identifies the changed record: by its id, a new task by job and SKU, a scanned item by its code. */
const recordOf = ({ task_id, id, job_id, tasks }: Sent) =>
  task_id ?? id ?? (tasks ? `${tasks[0]?.job_id} ${skuOf(tasks[0])}` : job_id) ?? '';

const isStepDone = (record: Kept, { path, body }: Change) => EFFECTS[path].isDone(record, body);

/** Whether the record shows the step, and at least the units that the change reports. */
const isCarriedOut = (record: Kept, change: Change) =>
  isStepDone(record, change) && showsAtLeast(record, taskOf(change));

/** Whether nobody has changed the record: it still has the version that the change named. */
const isUntouched = (record: Kept, { body }: Change) =>
  record.task_id === body.task_id && !isNew(record, body);

/** The change, for the version that the record has now. A change that named none needs none. */
const withVersion = ({ version }: Kept, { path, body }: Change): Change => ({
  path,
  body: body.version === undefined ? body : { ...body, version },
});

/**
 * The change `last` got no answer. Now the worker wants to send `wanted` for the same record. This reads the
 * record, and decides whether `wanted` is still to be sent. If the read fails too, `sendChange` sends nothing.
 */
async function findOutcome<Data, Extra>(
  last: Change,
  wanted: Change,
): Promise<Outcome<ApiResponse<Data, Extra>, Change>> {
  const { data: found, ...rest } = await getFromTaskService<Data | Data[], Extra>(
    EFFECTS[last.path].path(last.body),
    undefined,
    { retry: false },
  );
  const none: (Received<Data> | null)[] = [];
  const records = none.concat(found.data ?? []);
  /** The record with what `last` has changed. Undefined if `last` has not been carried out. */
  const changed = records.find((record) => record && isCarriedOut(record, last));
  const answer = { ...rest, data: { ...found, data: changed } };
  const sendFor = (record: Kept) => ({ answer, isDone: false, next: withVersion(record, wanted) });

  if (!changed) {
    const untouched = records.find((record) => record && isUntouched(record, last));
    // Nobody has changed an untouched record since `last`, so `wanted` may get its version: the page may know
    // only an older one. Otherwise `wanted` goes as it is. If others have changed the record, the server
    // refuses it for its old version.
    return untouched ? sendFor(untouched) : { answer, isDone: false, next: wanted };
  }
  if (wanted.path !== last.path) return sendFor(changed);
  // The same kind of change, but a further one: for the next crate, or for more units after the worker has seen
  // what is booked.
  if (!isStepDone(changed, wanted)) return sendFor(changed);
  const booked = tellBooked(changed, taskOf(wanted));
  // Only for a return to a vendor, a second report with other units replaces the first.
  if (booked && isVendorReturn(wanted.body)) return sendFor(changed);
  return { answer, isDone: true, booked };
}

/**
 * Some pages name the version that the job had when the page was opened. If others have changed the job
 * since, the page's change is refused. The last such refusal is kept, with the job as it was read then.
 * `answer` tells whether its login has ended: the refusal doesn't count for the next one.
 */
let refusal: { pageVersion: string; job: Kept; answer: ApiResponse } | undefined;

const versionOf = (sent: Sent) => `${recordOf(sent)} ${sent.version}`;

/** The photos of a signed purchase return. They reach the job only with the request that completes it. */
const photosOf = ({ job_meta }: Kept) => job_meta?.finance_details?.attested_invoice_links ?? [];

/**
 * Reads the job after a refusal. If others have done what was wanted, the change counts as done, but not if it
 * brings photos that the job lacks: the worker has to know that they are lost.
 */
async function settleRefusal<Data, Extra>(answer: ApiResponse<Data, Extra>, change: Change) {
  const found = await getFromTaskService<Data, Extra>(jobPath(change.body), undefined, { retry: false });
  const job: Kept = found.data.data ?? {};
  const hasPhotos = photosOf(change.body).every((link) => photosOf(job).includes(link));
  if (hasPhotos && isCarriedOut(job, change)) return found;
  if (job.version) refusal = { pageVersion: versionOf(change.body), job, answer };
  return answer;
}

/**
 * A worker who presses again after a refusal knows that others have changed the job. So his change gets the
 * version that was read after the refusal. If the job has changed once more since, he is refused again.
 */
function renewJob(change: Change): Change {
  if (refusal?.pageVersion !== versionOf(change.body) || isFromEndedLogin(refusal.answer)) return change;
  const { path, body } = withVersion(refusal.job, change);
  if (path !== PARTIALLY_COMPLETE_JOB) return { path, body };
  // This request carries the job's whole payload. The page's copy is old, and would undo what others changed.
  return { path, body: { ...body, job_payload: refusal.job.job_payload } };
}

type Post<Data, Extra> = (
  path: string,
  body: object,
  headers?: HeaderMap,
) => Promise<ApiResponse<Data, Extra>>;

/**
 * Sends a change of a task or job. A change of the same record that is still under way is awaited first. If
 * the record's last change got no answer, the record is read before anything is sent, so that nothing counts
 * twice. If a job's change is refused, the job is read afterwards.
 */
export async function changeRecord<Data, Extra = unknown>(
  path: ChangePath,
  body: object,
  headers?: HeaderMap,
  post: Post<Data, Extra> = postToTaskService,
): Promise<ApiResponse<Data, Extra>> {
  const change: Change = { path, body };
  const wanted = renewJob(change);
  const reply = await sendChange({
    record: recordOf(wanted.body),
    wanted,
    send: (next) => post(next.path, next.body, headers),
    findOutcome: (last) => findOutcome<Data, Extra>(last, wanted),
  });
  const isRefused = !isStatusSuccess(reply) && !isRequestFailed(reply) && !isFromEndedLogin(reply);
  const isOfJob = EFFECTS[path].path === jobPath;
  const answer = isRefused && isOfJob ? await settleRefusal(reply, change) : reply;
  if (!isStatusSuccess(answer)) return answer;
  if (HAND_INS.includes(path)) endTask(wanted.body.task_id ?? '');
  if (path === COMPLETE_JOB) dropJob(wanted.body.job_id ?? '');
  return answer;
}
