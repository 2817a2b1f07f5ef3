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
import { isStatusSuccess } from '@/core/network/networkModule';
import type { ApiResponse, HeaderMap } from '@/core/network/networkTypes';
import { sendChange } from '@/core/requests/sendChange';
import type { Received } from '@/core/utils/received';
import type { InwardingTaskPayload } from '@/features/inwarding/types';
import type { JobMeta } from '../jobs/jobTypes';
import { endTask } from './taskAnswerOrder';
import { getFromTaskService, postToTaskService } from './taskServiceRequest';
import type { LoaderTask } from './taskTypes';
import { JobState, TaskState } from './taskVocabulary';

/** A task or a job, as far as it tells what a change has made of it. */
interface Item {
  task_id?: string;
  task_state?: TaskState;
  version?: number | string;
  job_id?: string;
  job_state?: JobState;
  job_meta?: JobMeta;
  job_payload?: { invoice?: { invoice_status?: string } };
  task_info?: LoaderTask['task_info'];
  task_payload?: Pick<InwardingTaskPayload, 'sku_id' | 'lpn_inwarding_details'> & {
    inwards?: { lpn_id?: string }[];
  };
}
type Kept = Received<Item>;

/** The body of a change. */
type Sent = Kept & {
  /** Of an assignment: a task's id, or a scanned code. */
  id?: string;
  tasks?: Kept[];
};

interface Outcome {
  /** Where to read the record; a list is searched for it. */
  path: (sent: Sent) => string;
  isDone: (kept: Kept, sent: Sent) => boolean;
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
const OUTCOMES = {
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
} satisfies Record<string, Outcome>;

export type ChangePath = keyof typeof OUTCOMES;

async function findOutcome<Data, Extra>(path: ChangePath, sent: Sent) {
  const outcome: Outcome = OUTCOMES[path];
  const { data: body, ...answer } = await getFromTaskService<Data | Data[], Extra>(outcome.path(sent));
  const records: (Received<Data> | null)[] = [];
  const record = records.concat(body.data ?? []).find((kept) => kept && outcome.isDone(kept, sent));
  return { answer: { ...answer, data: { ...body, data: record } }, isDone: record !== undefined };
}

type Post<Data, Extra> = (
  path: string,
  body: object,
  headers?: HeaderMap,
) => Promise<ApiResponse<Data, Extra>>;

/** Sends a change of a task or job; after a lost answer, only if the first try has not been carried out. */
export async function changeRecord<Data, Extra = unknown>(
  path: ChangePath,
  body: object,
  headers?: HeaderMap,
  post: Post<Data, Extra> = postToTaskService,
): Promise<ApiResponse<Data, Extra>> {
  const sent: Sent = body;
  const answer = await sendChange({
    record: sent.task_id ?? sent.job_id ?? sent.tasks?.[0]?.job_id ?? '',
    wanted: [path, body],
    send: () => post(path, body, headers),
    findOutcome: () => findOutcome<Data, Extra>(path, sent),
  });
  const endsTask = path === COMPLETE_TASK || path === PARTIAL_COMPLETE_TASK;
  if (endsTask && isStatusSuccess(answer)) endTask(sent.task_id ?? '');
  return answer;
}
