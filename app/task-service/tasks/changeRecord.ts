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

/** Asks for a job's tasks as their own screen does: some kinds are listed only for whoever names them. */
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

/** After one crate, an item waits for the next as if nothing had come of it. */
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

/** A later report of what goes back to its vendor takes the place of the first. */
const isReplaceable = ({ task_type }: Kept) => task_type === TaskType.TASK_TYPE_PICKING;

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
    isDone: (kept, sent) =>
      isNew(kept, sent) && (REPORTED.includes(kept.task_state) || isCrateEmptied(kept, sent)),
  },
  [UNDO_TASK]: { path: taskPath, isDone: isTakenBack },
  [RESET_TASK]: { path: taskPath, isDone: isTakenBack },
  // A job has one task an item.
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

/** Whether the task may have been handed in without an answer. An assignment that got none says nothing of that. */
export function mayBeHandedIn(taskId: string) {
  const change = getChangeInDoubt(taskId) as Change | undefined;
  return change?.path === COMPLETE_TASK || change?.path === PARTIAL_COMPLETE_TASK;
}

const taskOf = ({ body }: Change): Kept => body.tasks?.[0] ?? body;

/** The id of what is changed. A task that doesn't exist yet is known by its item, one that is asked for by the scan. */
const recordOf = ({ task_id, id, job_id, tasks }: Sent) =>
  task_id ?? id ?? (tasks ? `${tasks[0]?.job_id} ${skuOf(tasks[0])}` : job_id) ?? '';

/** Whether a record is still as a change that got no answer wanted to find it. */
const isUntouched = (kept: Kept, sent: Sent) => kept.task_id === sent.task_id && !isNew(kept, sent);

const withVersion = ({ version }: Kept, { path, body }: Change): Change => ({
  path,
  body: body.version === undefined ? body : { ...body, version },
});

/**
 * Reads how the record stands after a change that got no answer. When it shows that change, the same step is done, and
 * whoever wants something else by now is told what is booked. Two things are sent all the same, as they are no
 * repetition: another step, and what names the record's new version, since that worker has read it meanwhile.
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
    // A report that nothing was found has no counts, and may not be the one that the task shows.
    const earlier = isReplaceable(wanted.body) ? { ...changed, ...taskOf(last) } : taskOf(last);
    const booked = tellBooked(changed, earlier, taskOf(wanted));
    if (!booked || !isReplaceable(wanted.body)) return { answer, isDone: true, booked };
  }
  // The worker's own changes must not make him look late.
  const own = changed ?? all.find((one) => one && isUntouched(one, last.body));
  return { answer, isDone: false, next: own ? withVersion(own, wanted) : wanted };
}

/** The last refused change of a job: which version it named, and the job as it was then. It counts for its login only. */
let refusal: { refused: string; answer: ApiResponse; job: Kept } | undefined;

const versionOf = (sent: Sent) => `${recordOf(sent)} ${sent.version}`;

/**
 * A page goes on with the job that it was opened with. Whoever presses again after a refusal knows that the job had
 * changed by then, but not of what comes later.
 */
function renewJob(change: Change): Change {
  if (refusal?.refused !== versionOf(change.body) || isFromEndedLogin(refusal.answer)) return change;
  const { version, job_payload } = refusal.job;
  // The end of an intake sends the whole payload along, which is as old as its page.
  const handedOn = change.path === PARTIALLY_COMPLETE_JOB && { job_payload };
  return { ...change, body: { ...change.body, version, ...handedOn } };
}

const photosOf = ({ job_meta }: Kept) => job_meta?.finance_details?.attested_invoice_links ?? [];

/**
 * Reads the job after a refusal: what was wanted is done if others have done it meanwhile, but for photos that only
 * this change has.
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
 * Sends a change of a task or job. After a lost answer, what has been carried out is not sent again, and another
 * change builds on it.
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
