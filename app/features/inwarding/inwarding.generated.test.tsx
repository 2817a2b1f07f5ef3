import { act } from '@testing-library/react-native';
import fc from 'fast-check';
import { navigationRef } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useRequest } from '@/core/requests/useRequest';
import type { UserRole } from '@/core/session/authTypes';
import { store } from '@/core/store/store';
import { sumOver } from '@/core/utils/sumOver';
import { resumeTask } from '@/features/loader/jobs-home/resumeTask';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { EInwardingQCMetaType as Kind } from '@/task-service/tasks/taskVocabulary';
import { logInToApp, openUncheckedStore, renderApp, standIn } from '../../../pod/appInProcess';
import { withCrate } from '../../../pod/domains/inwarding';
import { cases } from '../../../pod/generatedCases';
import { connectPod } from '../../../pod/inProcess';
import { binAt } from '../../../pod/store/locations';
import { productNamed } from '../../../pod/store/products';
import { useInwardingScanScreenController } from './item-scan/useInwardingScanScreenController';
import { useInwardingLocationScanScreenController } from './location-scan/useInwardingLocationScanScreenController';
import { useInwardingManagerDispositionScreenController } from './manager/disposition/useInwardingManagerDispositionScreenController';
import { useInwardingManagerTaskListScreenController } from './manager/task-list/useInwardingManagerTaskListScreenController';
import { useInwardingAddNewLocationScreenController } from './new-location/useInwardingAddNewLocationScreenController';
import { useInwardingInputScreenController } from './quantity-input/useInwardingInputScreenController';
import type { BatchAggregatedQc, InwardingTaskPayload } from './types';

jest.mock('@/core/logging/analyticsEvents', () => ({ logGTMEvent() {} }));

/**
 * A loader takes a delivered item in, all at once or crate by crate, at one bin after another. A manager
 * tells which units never came, and corrects what the loader has reported, batch by batch. Each unit must be
 * booked once and as what it is, and loader and manager must come to an end by what their screens show.
 */

/** The units of one crate, by batch. */
interface Crate {
  billed: number[];
  /** Without the damaged units, all of which the loader enters at the first batch. */
  came: number[];
  damaged: number;
}

interface Delivery {
  isInCrates: boolean;
  /** Without crates, the whole delivery is a single entry. */
  crates: Crate[];
  isExpired: boolean[];
  /** How many bins are suggested, and how much of what the loader has left goes into each. */
  bins: number;
  shares: number[];
  takesOtherBin: boolean;
  /** After the first bin the loader is called away, and takes the item up again from his home. */
  isInterrupted: boolean;
}

const delivery = fc.tuple(fc.boolean(), fc.integer({ min: 1, max: 3 })).chain(([isInCrates, batches]) => {
  const each = <One,>(one: fc.Arbitrary<One>) => fc.array(one, { minLength: batches, maxLength: batches });
  const crate = fc.record({
    billed: each(fc.integer({ min: 1, max: 9 })),
    came: fc.oneof({ weight: 3, arbitrary: each(fc.nat(12)) }, each(fc.constant(0))),
    damaged: fc.constantFrom(0, 0, 2),
  });
  return fc.record<Delivery>({
    isInCrates: fc.constant(isInCrates),
    crates: fc.array(crate, { minLength: 1, maxLength: isInCrates ? 3 : 1 }),
    isExpired: each(fc.boolean()),
    bins: fc.integer({ min: 1, max: 3 }),
    shares: fc.array(fc.constantFrom(0, 0.3, 0.5, 1), { minLength: 3, maxLength: 3 }),
    takesOtherBin: fc.boolean(),
    isInterrupted: fc.boolean(),
  });
});

/** Units of one batch, in the order in which the manager's form shows them. */
const KINDS = [
  [Kind.DAMAGE, 'damaged_quantity'],
  [Kind.EXPIRED, 'expired_quantity'],
  [Kind.EXCESS, 'excess_quantity'],
] as const;
type Units = [damaged: number, expired: number, excess: number];

interface Correction {
  batch: number;
  units: Units;
  /** The manager taps elsewhere after each field, and not only on "Confirm" at the end. */
  leavesFields: boolean;
  /** He first takes the damaged units for sound ones. */
  hesitates: boolean;
}

const MILK = productNamed('Full Cream Milk');
const [JOB, TASK] = ['J-5001', 'T-5001-IN-1'];
const BINS = [MILK.locationId, 'S-02-01', 'A-04-02'];
const OTHER_BIN = 'A-04-01';

const sum = (counts: number[]) => sumOver(counts, (count) => count);
const billedOf = ({ billed }: Crate) => sum(billed);
const cameOf = ({ came }: Crate) => sum(came);

// The app, of which only the screens' controllers run

const {
  INWARDING_SCAN_SCREEN: ITEM_SCAN,
  INWARDING_LOCATION_SCAN_SCREEN: BIN_LIST,
  INWARDING_ADD_NEW_LOCATION_SCREEN: BIN_SCAN,
  INWARDING_INPUT_SCREEN: INPUT,
  INWARDING_MANAGER_TASK_LIST_SCREEN: TASK_LIST,
  INWARDING_MANAGER_DISPOSITION_SCREEN: FORM,
} = ScreenNames;
const { seen, App } = standIn({
  Home: () =>
    useRequest((live) =>
      store.dispatch(resumeTask(withCrate(pod, pod.state.tasks.byId[TASK] as LoaderTask), live)),
    ),
  [ITEM_SCAN]: useInwardingScanScreenController,
  [BIN_LIST]: useInwardingLocationScanScreenController,
  [BIN_SCAN]: useInwardingAddNewLocationScreenController,
  [INPUT]: useInwardingInputScreenController,
  [TASK_LIST]: useInwardingManagerTaskListScreenController,
  [FORM]: useInwardingManagerDispositionScreenController,
});
type Name = keyof typeof seen;

const isShown = (name: Name) => navigationRef.getCurrentRoute()?.name === name;

function see<Of extends Name>(name: Of) {
  if (!isShown(name)) throw new Error(`He can’t go on: ${name} isn’t shown`);
  return seen[name];
}

const whileDrawing = (work: () => unknown) =>
  act(async () => {
    work();
    await new Promise(setImmediate);
  });

const on = <Of extends Name>(name: Of, press: (screen: (typeof seen)[Of]) => unknown) =>
  whileDrawing(() => press(see(name)));

const open = (name: Name, params = {}) =>
  whileDrawing(() => navigationRef.resetRoot({ routes: [{ name, params }] }));

// The store

const connection = connectPod();
const { pod, notes } = connection;
const opening = pod.state;
const stateOfTask = () => pod.state.tasks.byId[TASK]?.task_state;
const payload = () => pod.state.tasks.byId[TASK]?.task_payload as InwardingTaskPayload;
const booked = () => payload().batch_aggregated_qc ?? {};
const countBooked = (...keys: (keyof BatchAggregatedQc)[]) =>
  sumOver(Object.values(booked()), (units) => sumOver(keys, (key) => units[key]));

function deliver({
  crates,
  isInCrates,
  isExpired,
  bins,
}: Pick<Delivery, 'crates' | 'isInCrates' | 'isExpired' | 'bins'>) {
  const { tasks, racks } = opening;
  const byId = { ...tasks.byId, ...structuredClone({ [TASK]: tasks.byId[TASK] as LoaderTask }) };
  const shelf = { capacity: 99, isMapped: true, batches: [] };
  const shelves = { ...racks.shelves, [MILK.skuId]: BINS.map((locationId) => ({ ...shelf, locationId })) };
  pod.state = { ...opening, tasks: { byId, assignedTo: {}, crateInHand: {} }, racks: { ...racks, shelves } };
  Object.assign(payload(), {
    attributes: { ...payload().attributes, inwarding_cut_off_date: '2027-02-01' },
    max_pending_inwardable_quantity: sumOver(crates, billedOf),
    suggested_locations: BINS.slice(0, bins).map((id) => ({ id, qr_code: binAt(id).qrCode })),
    requested_batches: isExpired.map((isOld, at) => ({
      batch_id: `B${at}`,
      expiry_date: isOld ? '2027-01-01' : '2027-03-01',
      quantity: sumOver(crates, ({ billed }) => billed[at]),
    })),
    ...(isInCrates && {
      lpn_inwarding_details: crates.map((crate, at) => ({
        id: `LPN-${at}`,
        expected_quantity: billedOf(crate),
      })),
    }),
  });
}

async function logInAs(mobile: string, userRole: UserRole) {
  await open('Home');
  store.dispatch({ type: 'CLEAR_ALL' });
  logInToApp(connection, mobile, userRole);
}

// The workers

/** Resolves with whether the app has asked him to count again. */
async function takeIn(crate: Crate, { shares, takesOtherBin, isInterrupted }: Delivery, lpnId?: string) {
  const { came, damaged } = crate;
  await open(ITEM_SCAN, { jobId: JOB, lpnId });
  await on(ITEM_SCAN, (scan) => scan.onBarCodeScanned(MILK.barcode));
  if (takesOtherBin) {
    await on(BIN_LIST, (list) => list.addNewLocation());
    await on(BIN_SCAN, (scan) => scan.onQrCodeScanned(binAt(OTHER_BIN).qrCode));
    await on(BIN_SCAN, (scan) => scan.confirmAddNewLocation());
  }

  const { version } = pod.state.tasks.byId[TASK] ?? {};
  let left = came;
  let here: number[] = [];
  let isAsked = false;
  let isToLeave = isInterrupted;
  for (let step = 0; pod.state.tasks.byId[TASK]?.version === version; step += 1) {
    if (step > 20) throw new Error('He can’t come to an end');
    if (isShown(BIN_LIST)) {
      const { showCompletedCta, ongoingTaskInwards } = see(BIN_LIST);
      if (isToLeave && ongoingTaskInwards.length > 1) {
        isToLeave = false;
        [left, here] = [came, []];
        await open('Home');
        await on('Home', (home) => home.run());
        continue;
      }
      await on(BIN_LIST, (list) =>
        showCompletedCta
          ? list.onComplete()
          : list.onQrCodeScanned(ongoingTaskInwards.at(-1)?.locationQrCode ?? ''),
      );
      continue;
    }
    const input = see(INPUT);
    if (input.showExcessPopup) await on(INPUT, ({ onComplete }) => onComplete(true, true));
    else if (input.showLPNLevelMismatchNudge) {
      isAsked = true;
      await on(INPUT, ({ showSafetyStockInput, onSafetyStockConfirm, onComplete }) =>
        showSafetyStockInput
          ? onSafetyStockConfirm({ ignnoreQuantityMismatch: true })
          : onComplete(false, true),
      );
    } else if (input.showSafetyStockInput) {
      const rest = sum(left) - sum(here);
      await on(INPUT, ({ onSafetyStockChange }) => onSafetyStockChange(String(rest)));
      await on(INPUT, ({ onSafetyStockConfirm }) => onSafetyStockConfirm());
    } else {
      const visited = input.ongoingTaskInwards.length;
      const isLastBin = visited === input.ongoingTask?.task_payload?.suggested_locations?.length;
      left = left.map((units, row) => units - (here[row] ?? 0));
      expect(input.remainingInwardableQty).toBe(billedOf(crate) - cameOf(crate) + sum(left));
      // What goes into the safety stock counts for the last batch.
      here = left.map((units, row) =>
        isLastBin && row < left.length - 1 ? units : Math.floor(units * (shares[visited - 1] ?? 1)),
      );
      // No further bin is offered once this one holds all units that are still expected.
      if (sum(here) >= input.remainingInwardableQty) here = left;
      await on(INPUT, ({ edits }) => {
        if (visited === 1) edits.onDamageChange(String(damaged));
        for (let row = here.length - 1; row >= 0; row -= 1) {
          if (row > 0 && here[row] === 0) edits.onRemoveBatch(row);
          else edits.onReceivedChange(String(here[row]), row);
        }
      });
      const isDone = here.every((units, row) => units === left[row]);
      await on(INPUT, ({ showCTAs, showNextLocationCta, onComplete, onNextLocationPress }) => {
        if (!showCTAs || !(isDone || showNextLocationCta)) throw new Error('He can’t go on');
        return isDone ? onComplete() : onNextLocationPress();
      });
    }
  }
  return isAsked;
}

/** Reads the task from the manager's open list, else opens the list in which it is now. */
async function findTask() {
  const find = () => see(TASK_LIST).inwardingTasks.find(({ task_id }) => task_id === TASK);
  const listed = isShown(TASK_LIST) && find();
  if (listed) return listed;
  await open(TASK_LIST, { jobId: JOB, taskState: stateOfTask() });
  const task = find();
  if (!task) throw new Error('The task isn’t listed');
  return task;
}

async function correct({ batch, units, leavesFields, hesitates }: Correction) {
  const task = await findTask();
  const returned = task.task_payload?.requested_batches?.filter((one) => one.returned_qty_of_batch) ?? [];
  const id = returned[batch % returned.length]?.batch_id;
  if (!id) return;
  const wanted = { ...booked()[id] };
  await on(TASK_LIST, (list) => list.handleFoundDiscrepanciesAction(task, id));
  const enter = async (count: number, kind: (typeof KINDS)[number][0]) => {
    await on(FORM, (form) => form.handleInputChange(String(count), kind));
    if (leavesFields) await on(FORM, (form) => form.handleInputBlur(kind));
  };
  if (hesitates) await enter(0, Kind.DAMAGE);
  for (const [at, [kind, key]] of KINDS.entries()) {
    const field = see(FORM).dispositionInputData[kind];
    if (!field?.showInputField) continue;
    const typed = units[at] ?? 0;
    const count = kind === Kind.EXCESS ? typed : Math.min(typed, field.defaultReportedQty);
    wanted[key] = count;
    await enter(count, kind);
  }
  // Units that turn out to be sound take the place of the excess ones.
  if ((wanted.damaged_quantity ?? 0) < (booked()[id]?.damaged_quantity ?? 0)) wanted.excess_quantity = 0;
  await on(FORM, (form) => form.updateDisposition());
  expect(booked()[id]).toEqual(wanted);
  // The form stays open if there was nothing to correct.
  if (isShown(FORM)) await on(FORM, (form) => form.goBack());
}

beforeAll(openUncheckedStore);
beforeEach(() => void renderApp(App));
afterEach(() => expect(notes.splice(0)).toEqual([]));

test('what has come is taken in, and the rest is missing', async () => {
  const play = async (given: Delivery) => {
    const { crates, isInCrates } = given;
    deliver(given);
    await logInAs('9000000002', 'LOADER');
    const arrived = crates.filter((crate) => cameOf(crate) + crate.damaged > 0);
    for (const crate of arrived) {
      const isAsked = await takeIn(crate, given, isInCrates ? `LPN-${crates.indexOf(crate)}` : undefined);
      const entered = Math.min(cameOf(crate), billedOf(crate)) + crate.damaged;
      expect(isAsked).toBe(isInCrates && entered !== billedOf(crate));
    }

    const excess = sumOver(crates, (crate) => Math.max(0, cameOf(crate) - billedOf(crate)));
    const taken = sumOver(crates, cameOf) - excess;
    const damaged = sumOver(crates, (crate) => crate.damaged);
    expect(countBooked('accepted_quantity', 'expired_quantity')).toBe(taken);
    expect(countBooked('excess_quantity')).toBe(excess);
    expect(countBooked('damaged_quantity')).toBe(damaged);

    if (arrived.length === crates.length) return;
    await logInAs('9000000004', 'MANAGER');
    const task = await findTask();
    await on(TASK_LIST, (list) => list.markItemAsMissing(task));
    expect(countBooked('missing_quantity')).toBe(Math.max(0, sumOver(crates, billedOf) - taken - damaged));
  };
  await fc.assert(fc.asyncProperty(delivery, play), cases(60));
});

test('a manager’s corrections are booked as he enters them, one after another', async () => {
  const units: fc.Arbitrary<Units> = fc.tuple(fc.nat(5), fc.nat(5), fc.nat(5));
  const correction = fc.record({
    batch: fc.nat(2),
    units,
    leavesFields: fc.boolean(),
    hesitates: fc.boolean(),
  });
  const play = async (reported: Units[], corrections: Correction[]) => {
    deliver({ crates: [], isInCrates: false, isExpired: reported.map(() => false), bins: 1 });
    Object.assign(pod.state.tasks.byId[TASK] ?? {}, {
      task_state: 'TASK_STATE_PARTIALLY_COMPLETED_UNDER_REVIEW',
    });
    payload().batch_aggregated_qc = Object.fromEntries(
      reported.map(([damaged_quantity, expired_quantity, excess_quantity], at) => [
        `B${at}`,
        { accepted_quantity: 9, damaged_quantity, expired_quantity, excess_quantity, missing_quantity: 0 },
      ]),
    );
    await logInAs('9000000004', 'MANAGER');
    for (const one of corrections) await correct(one);
  };
  await fc.assert(
    fc.asyncProperty(
      fc.array(units, { minLength: 1, maxLength: 3 }),
      fc.array(correction, { minLength: 1, maxLength: 4 }),
      play,
    ),
    cases(60),
  );
});
