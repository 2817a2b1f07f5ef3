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
import { getChangeInDoubt, type Outcome, sendChange } from '@/core/requests/sendChange';
import type { Received } from '@/core/utils/received';
import type { InwardingTaskPayload } from '@/features/inwarding/types';
import type { JobMeta } from '../jobs/jobTypes';
import { mayShow, tellBooked } from './reportedUnits';
import { dropJob, endTask } from './taskAnswerOrder';
import { getFromTaskService, postToTaskService } from './taskServiceRequest';
import type { LoaderTask } from './taskTypes';
import { JobState, TaskState, TaskType } from './taskVocabulary';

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
  /** Whether the record shows that it was carried out. */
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

/** A task can be in the wanted state already when it is changed: only a new version tells that it was. */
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

/** A return to a vendor can be reported again: the later report replaces the earlier one. */
const isReplaceable = ({ task_type }: Kept) => task_type === TaskType.TASK_TYPE_PICKING;

/** Takes a report back. */
export const UNDO_TASK = `${PARTIAL_COMPLETE_TASK}?resetTask=true`;

/** Tells, for each change of a task or job, whether it has been carried out. */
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

/** Whether the task may have been handed in already: a hand-in was sent, but no answer has come. */
export function mayBeHandedIn(taskId: string) {
  const change = getChangeInDoubt(taskId) as Change | undefined;
  return change?.path === COMPLETE_TASK || change?.path === PARTIAL_COMPLETE_TASK;
}

const taskOf = ({ body }: Change): Kept => body.tasks?.[0] ?? body;

/** Identifies the changed record: by its id, a new task by job and SKU, a scanned item by its code. */
const recordOf = ({ task_id, id, job_id, tasks }: Sent) =>
  task_id ?? id ?? (tasks ? `${tasks[0]?.job_id} ${skuOf(tasks[0])}` : job_id) ?? '';

/** Whether a record still has the version that the unanswered change named, so nothing has changed it yet. */
const isUntouched = (kept: Kept, sent: Sent) => kept.task_id === sent.task_id && !isNew(kept, sent);

const withVersion = ({ version }: Kept, { path, body }: Change): Change => ({
  path,
  body: body.version === undefined ? body : { ...body, version },
});

/**
 * Reads the record after the change `last` got no answer, and decides whether `wanted` must be sent.
 * - Not if `last` was carried out and `wanted` is the same step. If the units differ, the worker is told
 *   what is booked; only a return to a vendor is then reported again.
 * - Otherwise yes. That includes a report that names the task's new version: whoever has read that version
 *   knows what `last` has done, and wants more.
 */
async function findOutcome<Data, Extra>(
  wanted: Change,
  last: Change,
): Promise<Outcome<ApiResponse<Data, Extra>, Change>> {
  const effect: Effect = EFFECTS[last.path];
  const { data: found, ...rest } = await getFromTaskService<Data | Data[], Extra>(
    effect.path(last.body),
    undefined,
    { retry: false },
  );
  const records: (Received<Data> | null)[] = [];
  const all = records.concat(found.data ?? []);
  const changed = all.find((one) => one && effect.isDone(one, last.body) && mayShow(one, taskOf(last)));
  const answer = { ...rest, data: { ...found, data: changed } };
  if (changed && wanted.path === last.path && effect.isDone(changed, wanted.body)) {
    // A report that nothing was found has no payload. The task may still show an earlier report, so all units
    // that it shows are compared.
    const earlier = isReplaceable(wanted.body) ? { ...changed, ...taskOf(last) } : taskOf(last);
    const booked = tellBooked(changed, earlier, taskOf(wanted));
    if (!booked || !isReplaceable(wanted.body)) return { answer, isDone: true, booked };
  }
  // The worker's own change may have raised the version. The next change must name that one, or is refused.
  const own = changed ?? all.find((one) => one && isUntouched(one, last.body));
  return { answer, isDone: false, next: own ? withVersion(own, wanted) : wanted };
}

/**
 * The last refused change of a job: the version it named, and the job read afterwards. Void after a logout.
 */
let refusal: { refused: string; answer: ApiResponse; job: Kept } | undefined;

const versionOf = (sent: Sent) => `${recordOf(sent)} ${sent.version}`;

/**
 * A page keeps the job version that it was opened with. Once others have changed the job, every press would
 * be refused. Whoever presses again after a refusal knows of their change. So the version that was read after
 * the refusal is sent. If the job changes once more, he is refused again.
 */
function renewJob(change: Change): Change {
  if (refusal?.refused !== versionOf(change.body) || isFromEndedLogin(refusal.answer)) return change;
  const { version, job_payload } = refusal.job;
  // This request carries the job's whole payload. The page's copy is old, and would undo what others changed.
  const handedOn = change.path === PARTIALLY_COMPLETE_JOB && { job_payload };
  return { ...change, body: { ...change.body, version, ...handedOn } };
}

const photosOf = ({ job_meta }: Kept) => job_meta?.finance_details?.attested_invoice_links ?? [];

/**
 * Reads the job after a refusal. If others have already done what was wanted, the change counts as done,
 * unless it brings photos that the job lacks.
 */
async function settleRefusal<Data, Extra>(answer: ApiResponse<Data, Extra>, { path, body }: Change) {
  const found = await getFromTaskService<Data, Extra>(jobPath(body), undefined, { retry: false });
  const job: Kept = found.data.data ?? {};
  const hasPhotos = photosOf(body).every((link) => photosOf(job).includes(link));
  if (hasPhotos && EFFECTS[path].isDone(job, body)) return found;
  if (job.version && body.version !== undefined) refusal = { refused: versionOf(body), answer, job };
  return answer;
}

type Post<Data, Extra> = (
  path: string,
  body: object,
  headers?: HeaderMap,
) => Promise<ApiResponse<Data, Extra>>;

/**
 * Sends a change of a task or job. If the change before it got no answer, the record is read first, so that
 * nothing is done twice.
 */
export async function changeRecord<Data, Extra = unknown>(
  path: ChangePath,
  body: object,
  headers?: HeaderMap,
  post: Post<Data, Extra> = postToTaskService,
): Promise<ApiResponse<Data, Extra>> {
  const change: Change = { path, body };
  const wanted = renewJob(change);
  let answer = await sendChange({
    record: recordOf(wanted.body),
    wanted,
    send: (next) => post(next.path, next.body, headers),
    findOutcome: (last) => findOutcome<Data, Extra>(wanted, last),
  });
  const isRefused = !isStatusSuccess(answer) && !isRequestFailed(answer) && !isFromEndedLogin(answer);
  if (isRefused && EFFECTS[path].path === jobPath) answer = await settleRefusal(answer, change);
  if (!isStatusSuccess(answer)) return answer;
  if (path === COMPLETE_TASK || path === PARTIAL_COMPLETE_TASK) endTask(wanted.body.task_id ?? '');
  if (path === COMPLETE_JOB) dropJob(wanted.body.job_id ?? '');
  return answer;
}
