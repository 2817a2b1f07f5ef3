import { configureStore } from '@reduxjs/toolkit';
import fc from 'fast-check';
import { isStatusSuccess } from '@/core/network/networkModule';
import { forgetChanges } from '@/core/requests/sendChange';
import rootReducer from '@/core/store/rootReducer';
import { type AppStore, fillStore, store } from '@/core/store/store';
import { cases } from '../../../pod/generatedCases';
import { BIN_WORK } from '../../../tests/lostAnswers/binWork';
import { CUSTOMER_WORK } from '../../../tests/lostAnswers/customerWork';
import { connectBadly, type Fate, LATE } from '../../../tests/lostAnswers/network';
import { STOCK_WORK } from '../../../tests/lostAnswers/stockWork';
import { isChangeable, type Work } from '../../../tests/lostAnswers/work';

jest.mock('@/platform/buildConfig');
jest.mock('@/platform/device');
jest.mock('@/platform/hostModules');
jest.mock('@/platform/performanceMonitor');
jest.mock('@/platform/networkState');
jest.mock('expo-crypto', () => ({ randomUUID: () => `${Math.random()}` }));

/**
 * Workers go by what they see, on a network that loses requests and answers or delivers them late. Each wants a record
 * of the store to show a number. What the app tells him must be true, nothing that he never wanted may get into the
 * store, and he must be able to go on.
 */

const network = connectBadly();
const { pod } = network;
const opening = pod.state;
const { tasks, jobs, racks, orders, handover, salesReturns } = opening;
/** As text, it is copied ten times as fast. */
const CHANGED_DOMAINS = JSON.stringify({ tasks, jobs, racks, orders, handover, salesReturns });

/** What may come before a try. Without the list he goes by the old one, if the screen keeps it. */
const BEFORE = ['goes back', 'goes back, and no list comes', 'logs out', 'loses the task'] as const;

interface Try {
  part: number;
  goal: number;
  before?: (typeof BEFORE)[number];
  /** Of its requests; all others are fine. */
  fates: Fate[];
}

/** Something happens that he can't know of. */
const isSurprising = ({ before, fates }: Try) =>
  /no list|loses/.test(before ?? '') || fates.some((fate) => fate.startsWith('late'));

function openStore({ who, prepare }: Work) {
  pod.state = { ...opening, ...JSON.parse(CHANGED_DOMAINS) };
  network.forget();
  logIn(who);
  prepare?.(pod.state);
}

function logIn(who: Work['who']) {
  forgetChanges();
  store.dispatch({ type: 'UPDATE_AUTH_STORE', payload: { tid: network.logIn(...who).tid } });
}

async function play(work: Work, tries: Try[]) {
  openStore(work);
  const { goals = [1, 3, 7], parts = 1 } = work;
  const steps = tries.map((one) => ({
    ...one,
    part: one.part % parts,
    goal: goals[one.goal % goals.length] ?? 1,
  }));
  const isSurprised = steps.some(isSurprising);

  const find = () => work.find(pod.state);
  const inStore = (part: number) => work.count(find(), part);
  const wanted = Array.from({ length: parts }, (_, part) => new Set([inStore(part)]));
  const expectWanted = () => {
    const part = wanted.findIndex((numbers, index) => !numbers.has(inStore(index)));
    if (part >= 0) throw new Error(`Nobody ever wanted ${inStore(part)}`);
  };

  let list = structuredClone(find());
  let isListKept = !!work.keepsList;
  /** What he has opened to report of it. */
  let form: { part: number; seen: unknown } | undefined;

  async function meet(before: Try['before']) {
    const record = find();
    if (before === 'logs out') logIn(work.who);
    if (before === 'loses the task' && isChangeable(record)) {
      record.version += 1;
      if (record.task_state) record.task_state = 'TASK_STATE_CREATED';
    } else if (before) form = undefined;
    if (before && work.isUnguarded) await network.letArrive();
  }

  /** Opens a part of the record from the list. Resolves with whether he has it, or is content with what he sees. */
  async function open({ part, goal, before }: Try): Promise<boolean> {
    if (before !== 'goes back, and no list comes') list = structuredClone(find());
    else if (!isListKept) return false;
    isListKept = !!work.keepsList;
    if (work.count(list, part) === goal || work.isOver?.(list, part, goal)) return true;
    const taken = await work.take?.(list, part);
    if (taken?.notice) throw new Error(`He has reported nothing yet, and is told "${taken.notice}"`);
    const isTaken = !taken || (isStatusSuccess(taken) && taken.data.data);
    if (!isTaken && (taken.status || !work.needsNoAnswer)) return false;
    form = { part, seen: taken?.data.data ?? structuredClone(list) };
    return true;
  }

  /** Resolves with whether all is as he wants it, as far as he can see. */
  async function attempt(step: Try): Promise<boolean> {
    const { part, goal } = step;
    network.foresee(step.fates);
    await meet(step.before);
    if (form?.part !== part) {
      form = undefined;
      if (!(await open(step))) return false;
    }
    if (!form || work.isOver?.(form.seen, part, goal)) {
      form = undefined;
      return true;
    }
    wanted[part]?.add(goal);
    const known = work.count(form.seen, part);
    const answer = await work.report(form.seen, goal, part);
    if (!isStatusSuccess(answer)) return false;

    form = undefined;
    isListKept = false;
    const booked = inStore(part);
    if (!isSurprised && booked !== goal && booked === known)
      throw new Error('Nothing has come of it but words about what he knew');
    const told = answer.notice?.match(/\d+/g)?.map(Number) ?? [goal];
    const isTrue =
      told.includes(booked) || (answer.notice && told.includes(work.countAll?.(find()) ?? booked));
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
  await network.letArrive();
  expectWanted();
  if (network.notes.length) throw new Error(network.notes.splice(0).join());
}

beforeAll(() => fillStore(configureStore({ reducer: rootReducer }) as AppStore));

it.each(Object.entries({ ...STOCK_WORK, ...BIN_WORK, ...CUSTOMER_WORK }))('%s', async (_what, work) => {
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
