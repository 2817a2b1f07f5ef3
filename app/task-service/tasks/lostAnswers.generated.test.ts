import { configureStore } from '@reduxjs/toolkit';
import fc from 'fast-check';
import { RESET_TASK } from '@/core/network/endpoints';
import { isStatusSuccess } from '@/core/network/networkModule';
import type { ApiResponse } from '@/core/network/networkTypes';
import { forgetChanges } from '@/core/requests/sendChange';
import type { UserRole } from '@/core/session/authTypes';
import rootReducer from '@/core/store/rootReducer';
import { type AppStore, fillStore, store } from '@/core/store/store';
import { sumOver } from '@/core/utils/sumOver';
import { getPartialTaskCompletePayload as getIntakeReport } from '@/features/inwarding/inwardingRules';
import { getReqBodyForDispositionData as getCorrection } from '@/features/inwarding/manager/disposition/dispositionInputRules';
import { getCompleteTaskPayload as getReturnReport } from '@/features/order-history/salesReturnItemRules';
import { getReplenishmentTaskCompletePayload as getMovement } from '@/features/replenishment/replenishmentRules';
import {
  getReuestPayloadForUpdateJob as getChallanRequest,
  getCommonPayloadForTask as getNotFoundReport,
  getPartialTaskCompletePayload as getVendorReport,
} from '@/features/return-to-vendor/rtvRules';
import { cases } from '../../../pod/generatedCases';
import { connectPod } from '../../../pod/inProcess';
import type { Pod } from '../../../pod/pod';
import { findBySku, productNamed } from '../../../pod/store/products';
import { changeRecord } from './changeRecord';
import { changeJob, completeTask, createSingleLoaderTask, endJob, reportTask, takeTask } from './taskService';
import { EInwardingQCMetaType } from './taskVocabulary';

jest.mock('@/platform/buildConfig');
jest.mock('@/platform/device');
jest.mock('@/platform/hostModules');
jest.mock('@/platform/performanceMonitor');
jest.mock('@/platform/networkState');

/**
 * Workers go by what they see, on a network that loses requests and answers or delivers them late. Each wants a record
 * of the store to show a number. What the app tells him must be true, nothing that he never wanted may get into the
 * store, and he must be able to go on.
 */

// biome-ignore lint/suspicious/noExplicitAny: each kind of work has records of its own
type Kept = any;
type Answer = Promise<ApiResponse<Kept>>;

interface Work {
  who: [mobile: string, role: UserRole];
  /** The numbers that he may want. Steps between them don't add up to others, so that nothing counts twice unseen. */
  goals?: number[];
  /** How many things of the record are counted apart. */
  parts?: number;
  prepare?: (state: Pod['state']) => void;
  find: (state: Pod['state']) => Kept;
  count: (record: Kept, part: number) => number;
  /** What a notice may name instead, where it tells more than one part. */
  countAll?: (record: Kept) => number;
  /** The number can't be reached any more: he sees it, and that is that. */
  isOver?: (record: Kept, part: number, goal: number) => boolean;
  /** He takes it in hand first. */
  take?: (record: Kept, part: number) => Answer;
  /** He can go on even if no answer came to that. */
  needsNoAnswer?: boolean;
  report: (seen: Kept, goal: number, part: number) => Answer;
  /** Whoever goes back without having changed anything finds the list as it was. */
  keepsList?: boolean;
  /** What has befallen the requests of one try and went wrong once, though chance seldom brings it. */
  pitfalls?: Fate[][];
  /** The request names no version, so nothing can be done about one that arrives after the next was sent. */
  isUnguarded?: boolean;
}

const LOADER: Work['who'] = ['9000000002', 'LOADER'];
const MANAGER: Work['who'] = ['9000000004', 'MANAGER'];
const PICKER: Work['who'] = ['9000000001', 'PICKER'];

const taskNamed = (id: string) => (state: Pod['state']) => state.tasks.byId[id] as Kept;
const isReported = ({ task_state }: Kept) => !/CREATED$|STARTED$/.test(task_state);
const takeById = ({ task_id, version }: Kept) => takeTask<Kept>({ task_id, version });

const countReturned = (task: Kept) =>
  sumOver<Kept>(
    task?.task_payload.inwards ?? [],
    (inward) => inward.inward_results[0].qc_result.accepted_quantity,
  );

function takeBack(seen: Kept, skuId: string, goal: number) {
  const quantity = goal - countReturned(seen);
  const item = {
    taskId: seen?.task_id ?? '',
    version: seen?.version,
    itemId: skuId,
    batch: {},
    itemData: { quantity },
  };
  const body = getReturnReport(item as Kept, 'J-5009', '2027-03-31');
  return seen ? reportTask<Kept>(body.tasks[0]) : createSingleLoaderTask<Kept>(body);
}

const countBatches = (kind: string) => (task: Kept) =>
  sumOver<Kept>(Object.values(task.task_payload.batch_aggregated_qc), (batch) => batch[kind]);

/** A loader takes an item in, as a whole or crate by crate. */
const intake = (taskId: string, crates: string[]): Work => ({
  who: LOADER,
  parts: crates.length,
  find: taskNamed(taskId),
  count: (task, part) =>
    crates[part]
      ? task.task_payload.lpn_inwarding_details[part].accepted_quantity
      : countBatches('accepted_quantity')(task),
  countAll: countBatches('accepted_quantity'),
  isOver: (task, part) =>
    isReported(task) || !!task.task_payload.lpn_inwarding_details?.[part].accepted_quantity,
  take: ({ job_id, task_payload }, part) => {
    const id = findBySku(task_payload.sku_id)?.barcode ?? '';
    const filterByTags = crates[part] ? { TAG_KEY_LPN_ID: crates[part] } : {};
    return takeTask<Kept>({ job_id, id, assign_by_type: 'BARCODE', filterByTags } as Kept);
  },
  report: (seen, goal, part) => {
    const { requested_batches, suggested_locations, batch_aggregated_qc } = seen.task_payload;
    const [{ batch_id, expiry_date }] = requested_batches;
    const units = goal - (crates[part] ? 0 : (batch_aggregated_qc[batch_id]?.accepted_quantity ?? 0));
    const result = {
      qc_result: { received_quantity: units, accepted_quantity: units },
      putaway_result: { location: { id: suggested_locations[0].id }, quantity_at_bin: units },
      batch: { batch_id, expiry_date },
    };
    return reportTask<Kept>(getIntakeReport(seen, [], [result as Kept], crates[part]));
  },
});

const WORK: Record<string, Work> = {
  'an item that a customer returns': {
    who: MANAGER,
    prepare: (state) => {
      taskNamed('T-5009-3')(state).task_payload.requested_quantity = 99;
    },
    find: taskNamed('T-5009-3'),
    count: countReturned,
    isOver: (task, _part, goal) => countReturned(task) >= goal,
    report: (seen, goal) => takeBack(seen, seen.task_payload.sku_id, goal),
  },
  'an item that nobody expected from a customer': {
    who: MANAGER,
    find: ({ tasks }) => {
      const { skuId } = productNamed('Basmati Rice');
      const [task, ...others]: Kept[] = Object.values(tasks.byId).filter(
        ({ job_id, task_payload }: Kept) => job_id === 'J-5009' && task_payload.sku_id === skuId,
      );
      const inwards = others.flatMap(({ task_payload }) => task_payload.inwards);
      return others.length === 0
        ? task
        : { ...task, task_payload: { inwards: [...task.task_payload.inwards, ...inwards] } };
    },
    count: countReturned,
    isOver: (task, _part, goal) => countReturned(task) >= goal,
    report: (seen, goal) => takeBack(seen, productNamed('Basmati Rice').skuId, goal),
    isUnguarded: true,
  },
  'an item that is taken in in two goes': {
    ...intake('T-5001-IN-1', ['']),
    goals: [11, 13, 17],
    prepare: (state) => {
      const { task_payload } = taskNamed('T-5001-IN-1')(state);
      const [{ batch_id }] = task_payload.requested_batches;
      task_payload.batch_aggregated_qc = { [batch_id]: { accepted_quantity: 10 } };
    },
  },
  'an item in two crates': intake('T-5002-IN-6', ['LPN-20481', 'LPN-20482']),
  'damaged units that a manager corrects': {
    who: MANAGER,
    goals: [19, 17, 13],
    parts: 2,
    prepare: (state) => {
      const task = taskNamed('T-5001-IN-2')(state);
      task.task_state = 'TASK_STATE_PARTIALLY_COMPLETED_UNDER_REVIEW';
      for (const { batch_id } of task.task_payload.requested_batches)
        task.task_payload.batch_aggregated_qc[batch_id] = { accepted_quantity: 5, damaged_quantity: 20 };
    },
    find: taskNamed('T-5001-IN-2'),
    count: ({ task_payload }, part) =>
      task_payload.batch_aggregated_qc[task_payload.requested_batches[part].batch_id].damaged_quantity,
    countAll: countBatches('damaged_quantity'),
    report: (seen, goal, part) => {
      const { batch_id } = seen.task_payload.requested_batches[part];
      const qtyDiff = goal - seen.task_payload.batch_aggregated_qc[batch_id].damaged_quantity;
      return reportTask<Kept>(
        getCorrection(seen, { [EInwardingQCMetaType.DAMAGE]: { qtyDiff } } as Kept, batch_id),
      );
    },
    keepsList: true,
  },
  'a count': {
    who: LOADER,
    find: taskNamed('T-5007-1'),
    count: ({ task_payload }) => task_payload.agg_count?.accepted_quantity ?? 0,
    isOver: isReported,
    take: takeById,
    report: ({ task_id, version }, accepted_quantity) => {
      const task_payload = { agg_count: { accepted_quantity, damaged_quantity: 0 } };
      return completeTask<Kept>({ task_id, version, task_payload } as Kept);
    },
  },
  'a put-away into two bins': {
    who: LOADER,
    find: taskNamed('T-5006-1'),
    count: ({ task_info }) => task_info.sku_info[0].primary_location.quantity_at_bin ?? 0,
    countAll: ({ task_info }) => task_info.sku_info[0].total_quantity,
    isOver: isReported,
    take: takeById,
    report: (seen, quantity_at_bin) => {
      const [item] = seen.task_info.sku_info;
      const rest = { ...item.alternate_location[0], quantity_at_bin: item.total_quantity - quantity_at_bin };
      const primary_location = { ...item.primary_location, quantity_at_bin };
      const sku_info = [{ ...item, primary_location, alternate_location: [rest] }];
      return completeTask<Kept>({ ...seen, task_info: { sku_info } });
    },
  },
  'a quality check': {
    who: LOADER,
    find: taskNamed('T-5004-1'),
    count: ({ task_info }) => task_info.task_meta_qc.inventory_qc_meta_aggregate.good_to_go,
    isOver: isReported,
    take: takeById,
    report: (seen, units) => {
      const [item] = seen.task_info.sku_info;
      const found = { received: units, good_to_go: units, missing: item.total_quantity - units };
      const counts = { ...item.inventory_qc_meta, ...found };
      const task_meta_qc = { inventory_qc_meta_aggregate: counts };
      const sku_info = [{ ...item, inventory_qc_meta: counts }];
      return reportTask<Kept>({ ...seen, task_info: { sku_info, task_meta_qc } });
    },
  },
  'a replenishment': {
    who: PICKER,
    find: taskNamed('T-REPL-700101'),
    count: ({ task_payload }) => task_payload.inventory_movements?.[0].batch.quantity ?? 0,
    isOver: (task, _part, goal) =>
      isReported(task) && task.task_payload.inventory_movements[0].batch.quantity !== goal,
    report: async (seen, quantity) => {
      let notice: string | undefined;
      if (!isReported(seen)) {
        const moved = await reportTask<Kept>(getMovement({ ...seen, userActions: { quantity } }, 3));
        if (!isStatusSuccess(moved)) return moved;
        // A movement that was taken is not reported again.
        Object.assign(seen, moved.data.data);
        notice = moved.notice;
      }
      const { task_id, version } = seen;
      return { notice, ...(await completeTask<Kept>({ task_id, version })) };
    },
  },
  'an item that goes back to its vendor': {
    who: LOADER,
    goals: [0, 1, 3, 7],
    prepare: (state) => {
      taskNamed('T-5021-1')(state).task_payload.batches[0].requested_quantity = 99;
    },
    find: taskNamed('T-5021-1'),
    count: ({ task_payload }) => task_payload.batches[0].picked_result.picked_quantity,
    take: (task) =>
      isReported(task)
        ? changeRecord<Kept>(RESET_TASK, { task_id: task.task_id, version: task.version })
        : takeTask<Kept>({ ...task, task_id: undefined, id: task.task_id, assign_by_type: 'TASK_ID' }),
    needsNoAnswer: true,
    pitfalls: [
      ['unanswered', 'fine', 'lost'],
      ['unanswered', 'fine', 'refused'],
    ],
    report: (seen, received_quantity) => {
      if (!received_quantity) return reportTask<Kept>(getNotFoundReport(seen));
      const [batch] = seen.task_payload.batches;
      return reportTask<Kept>(getVendorReport(seen, [{ ...batch, qc_result: { received_quantity } }]));
    },
  },
  'the challan of a return to a vendor': {
    who: LOADER,
    goals: [1],
    prepare: (state) => {
      taskNamed('T-5021-1')(state).task_state = 'TASK_STATE_CREATED_PARTIALLY_COMPLETED';
    },
    find: ({ jobs }) => jobs.byId['J-5021'],
    count: ({ job_payload }) => Number(job_payload.invoice?.invoice_status === 'INVOICE_STATUS_REQUESTED'),
    report: ({ job_id, version }) => changeJob<Kept>(getChallanRequest(job_id, version)),
  },
  'the end of a customer’s return': {
    who: MANAGER,
    goals: [1],
    find: ({ jobs }) => jobs.byId['J-5009'],
    count: ({ job_state }) => Number(job_state === 'JOB_STATE_COMPLETED'),
    report: ({ job_id, version }) => endJob<Kept>({ job_id, version }),
  },
};

// The network

/** "late": the app has given up, and it arrives before the next request, or before a later one. */
const LATE = ['late 1', 'late 2', 'late 3'] as const;
type Fate = 'fine' | 'lost' | 'unanswered' | 'refused' | (typeof LATE)[number];

const { pod, notes, logIn } = connectPod();
const opening = pod.state;
const askPod = globalThis.fetch;
let fates: Fate[] = [];
let onTheWay: { requestsAhead: number; arrive: () => Promise<unknown> }[] = [];

async function letArrive(requests: number) {
  const waiting = onTheWay.map((one) => ({ ...one, requestsAhead: one.requestsAhead - requests }));
  onTheWay = waiting.filter(({ requestsAhead }) => requestsAhead > 0);
  for (const { requestsAhead, arrive } of waiting) if (requestsAhead <= 0) await arrive();
}

globalThis.fetch = (async (target: string, init: RequestInit) => {
  const send = () => askPod(target, { ...init, signal: undefined });
  await letArrive(1);
  const fate = fates.shift() ?? 'fine';
  if (fate === 'fine') return send();
  if (init.method !== 'GET') {
    if (fate === 'refused') return new Response('{"statusCode":1,"message":"Not now"}');
    if (fate === 'unanswered') await send();
    if (fate.startsWith('late')) onTheWay.push({ requestsAhead: Number(fate.at(-1)), arrive: send });
  }
  throw new TypeError('Network request failed');
}) as typeof fetch;

// The workers

/** What may come before a try. Without the list he goes by the old one, if the screen keeps it. */
const BEFORE = ['goes back', 'goes back, and no list comes', 'logs out', 'loses the task'] as const;

interface Try {
  part: number;
  goal: number;
  before?: (typeof BEFORE)[number];
  /** Of its requests; all others are fine. */
  fates: Fate[];
}

async function play(work: Work, tries: Try[]) {
  const { goals = [1, 3, 7], parts = 1, find, count, countAll, isOver, take, report } = work;
  const logInAnew = () => {
    forgetChanges();
    store.dispatch({ type: 'UPDATE_AUTH_STORE', payload: { tid: logIn(...work.who).tid } });
  };
  const { tasks, jobs, racks } = opening;
  pod.state = { ...opening, ...structuredClone({ tasks, jobs, racks }) };
  onTheWay = [];
  logInAnew();
  work.prepare?.(pod.state);

  const steps = tries.map((one) => ({
    ...one,
    part: one.part % parts,
    goal: goals[one.goal % goals.length] ?? 1,
  }));
  /** Something happens that he can't know of. */
  const isSurprised = steps.some(
    ({ before, fates: met }) =>
      /no list|loses/.test(before ?? '') || met.some((fate) => fate.startsWith('late')),
  );

  const inStore = (part: number) => count(find(pod.state), part);
  const wanted = Array.from({ length: parts }, (_, part) => new Set([inStore(part)]));
  const expectWanted = () => {
    const part = wanted.findIndex((numbers, index) => !numbers.has(inStore(index)));
    if (part >= 0) throw new Error(`Nobody ever wanted ${inStore(part)}`);
  };
  let list = structuredClone(find(pod.state));
  let isListKept = !!work.keepsList;
  let form: { part: number; seen: Kept } | undefined;

  /** Resolves with whether all is as he wants it, as far as he can see. */
  async function attempt({ part, goal, before, fates: ahead }: Try): Promise<boolean> {
    fates = [...ahead];
    if (before === 'logs out') logInAnew();
    if (before === 'loses the task' && !isReported(find(pod.state) ?? {})) {
      const task = find(pod.state);
      if (task)
        Object.assign(
          task,
          { version: task.version + 1 },
          task.task_id && { task_state: 'TASK_STATE_CREATED' },
        );
    } else if (before) form = undefined;
    if (before && work.isUnguarded) await letArrive(LATE.length);

    if (form?.part !== part) {
      form = undefined;
      if (before !== 'goes back, and no list comes') list = structuredClone(find(pod.state));
      else if (!isListKept) return false;
      isListKept = !!work.keepsList;
      if (list && count(list, part) === goal) return true;
      const taken = isOver?.(list, part, goal) ? undefined : await take?.(list, part);
      if (taken?.notice) throw new Error(`He has reported nothing yet, and is told "${taken.notice}"`);
      const isTaken = !taken || (isStatusSuccess(taken) && taken.data.data);
      if (!isTaken && (taken.status || !work.needsNoAnswer)) return false;
      form = { part, seen: taken?.data.data ?? structuredClone(list) };
    }
    if (isOver?.(form.seen, part, goal)) {
      form = undefined;
      return true;
    }
    wanted[part]?.add(goal);
    const known = count(form.seen, part);
    const answer = await report(form.seen, goal, part);
    if (!isStatusSuccess(answer)) return false;
    const booked = inStore(part);
    if (!isSurprised && booked !== goal && booked === known)
      throw new Error('Nothing has come of it but words about what he knew');
    form = undefined;
    isListKept = false;
    const named = answer.notice?.match(/\d+/g)?.map(Number);
    const isTrue = named
      ? named.includes(booked) || named.includes(countAll?.(find(pod.state)) ?? booked)
      : booked === goal;
    if (!isTrue) throw new Error(`He is told "${answer.notice ?? goal}", and the store has ${booked}`);
    return booked === goal;
  }

  for (const step of steps) {
    await attempt(step);
    expectWanted();
  }
  // From now on the network is fine.
  const last = { ...(steps.at(-1) ?? { part: 0, goal: goals[0] ?? 1 }), fates: [] };
  let failures = 0;
  while (!(await attempt({ ...last, before: failures > 2 ? 'goes back' : undefined }))) {
    failures += 1;
    if (failures > (isSurprised ? 5 : 2)) throw new Error('He can’t go on');
  }
  await letArrive(LATE.length);
  expectWanted();
  if (notes.length) throw new Error(notes.splice(0).join());
}

beforeAll(() => fillStore(configureStore({ reducer: rootReducer }) as AppStore));

it.each(Object.entries(WORK))('%s', async (_what, work) => {
  const late = work.isUnguarded ? LATE.slice(0, 1) : LATE;
  const fate = fc.oneof(
    { weight: 6, arbitrary: fc.constantFrom<Fate>('fine', 'unanswered') },
    { weight: 3, arbitrary: fc.constantFrom<Fate>('lost', 'refused') },
    { weight: 1, arbitrary: fc.constantFrom<Fate>(...late) },
  );
  const one = fc.record({
    part: fc.nat(1),
    goal: fc.nat(3),
    before: fc.constantFrom(undefined, undefined, undefined, 'goes back' as const, ...BEFORE),
    fates: fc.array(fate, { maxLength: 3, size: 'max' }),
  });
  const examples = work.pitfalls?.map((met): [Try[]] => [[{ part: 0, goal: 1, fates: met }]]);
  await fc.assert(
    fc.asyncProperty(fc.array(one, { maxLength: 4, size: 'max' }), (tries) => play(work, tries)),
    { ...cases(250), examples },
  );
});
