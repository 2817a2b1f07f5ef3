import { configureStore } from '@reduxjs/toolkit';
import fc from 'fast-check';
import { type AppStore, fillStore } from '@/core/store/store';
import rootReducer from '@/startup/rootReducer';
import { cases } from '../../../pod/generatedCases';
import { BIN_WORK } from '../../../tests/lostAnswers/binWork';
import { CUSTOMER_WORK } from '../../../tests/lostAnswers/customerWork';
import { connectBadly, type Fate, LATE } from '../../../tests/lostAnswers/network';
import { STOCK_WORK } from '../../../tests/lostAnswers/stockWork';
import type { Work } from '../../../tests/lostAnswers/work';
import { BEFORE, sendWorker, type Try } from '../../../tests/lostAnswers/worker';

jest.mock('expo-crypto', () => ({ randomUUID: () => `${Math.random()}` }));

/**
 * Workers go by what they see, on a network that loses requests and answers or delivers them late. Each wants a record
 * of the store to show a number. What the app tells him must be true, nothing that he never wanted may get into the
 * store, and he must be able to go on.
 */

const network = connectBadly();
const { pod } = network;
/** Kept as text, since parsing that is much faster than copying the state. */
const OPENING_STATE = JSON.stringify(pod.state);

/** Whether something happens that the worker can't know of. */
const isSurprising = ({ before, fates }: Try) =>
  /no list|loses/.test(before ?? '') || fates.some((fate) => fate.startsWith('late'));

async function play(work: Work, tries: Try[]) {
  pod.state = JSON.parse(OPENING_STATE);
  work.prepare?.(pod.state);
  network.forget();
  const attempt = sendWorker(work, network);
  const isSurprised = tries.some(isSurprising);

  const inStore = (part: number) => work.count(work.find(pod.state), part);
  const wanted = Array.from({ length: work.parts ?? 1 }, (_, part) => new Set([inStore(part)]));
  function expectWanted() {
    const part = wanted.findIndex((numbers, index) => !numbers.has(inStore(index)));
    if (part >= 0) throw new Error(`Nobody ever wanted ${inStore(part)}`);
  }

  /** Resolves with whether all is as he wants it, as far as he can see. */
  async function isContentAfter(step: Try) {
    const { part, goal } = step;
    wanted[part]?.add(goal);
    const outcome = await attempt(step);
    expectWanted();
    if (typeof outcome === 'string') return outcome === 'content';

    const booked = inStore(part);
    const { notice, known } = outcome;
    if (!isSurprised && booked !== goal && booked === known)
      throw new Error('Nothing has come of it but words about what he knew');
    const told = notice?.match(/\d+/g)?.map(Number) ?? [goal];
    const mayBeTold = [booked, notice && work.countAll?.(work.find(pod.state))];
    if (!told.some((units) => mayBeTold.includes(units)))
      throw new Error(`He is told "${notice ?? goal}", and the store has ${booked}`);
    return booked === goal;
  }

  for (const step of tries) await isContentAfter(step);
  // From now on the network is fine. Only after a surprise he may have to go back before he can go on.
  const last = { part: 0, goal: work.goals?.[0] ?? 1, ...tries.at(-1), fates: [] };
  let failures = 0;
  while (!(await isContentAfter({ ...last, before: failures > 2 ? 'goes back' : undefined }))) {
    failures += 1;
    if (failures > (isSurprised ? 5 : 2)) throw new Error('He can’t go on');
  }
  await network.letArrive();
  expectWanted();
  if (network.notes.length) throw new Error(network.notes.splice(0).join());
}

beforeAll(() => fillStore(configureStore({ reducer: rootReducer }) as AppStore));

it.each(Object.entries({ ...STOCK_WORK, ...BIN_WORK, ...CUSTOMER_WORK }))('%s', async (_what, work) => {
  const { goals = [1, 3, 7], parts = 1, pitfalls } = work;
  const late = work.isUnguarded ? LATE.slice(0, 1) : LATE;
  const fate = fc.oneof(
    { weight: 6, arbitrary: fc.constantFrom<Fate>('fine', 'unanswered') },
    { weight: 3, arbitrary: fc.constantFrom<Fate>('lost', 'refused') },
    { weight: 1, arbitrary: fc.constantFrom<Fate>(...late) },
  );
  const one = fc.record({
    part: fc.nat(parts - 1),
    goal: fc.constantFrom(...goals),
    before: fc.constantFrom(undefined, undefined, undefined, 'goes back' as const, ...BEFORE),
    fates: fc.array(fate, { maxLength: 3, size: 'max' }),
  });
  const examples = pitfalls?.map((tries): [Try[]] => [tries]);
  await fc.assert(
    fc.asyncProperty(fc.array(one, { maxLength: 4, size: 'max' }), (tries) => play(work, tries)),
    { ...cases(250), examples },
  );
});
