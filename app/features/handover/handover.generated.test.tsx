import { act, cleanup } from '@testing-library/react-native';
import fc from 'fast-check';
import {
  getCurrentRouteName,
  getCurrentRouteParams,
  navigationRef,
} from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { setTriageActions } from '@/core/network/networkModule';
import { forgetChanges } from '@/core/requests/sendChange';
import { logInToApp, openUncheckedStore, renderApp, standIn } from '../../../pod/appInProcess';
import { moveOrder } from '../../../pod/domains/orders';
import { cases, type Made } from '../../../pod/generatedCases';
import { connectPod } from '../../../pod/inProcess';
import { bagCode } from '../../../pod/store/bags';
import { makeOrder } from '../../../pod/store/orders';
import { useBagReturnController } from './bag-return/useBagReturnController';
import { useDEScanningController } from './de-scanning/useDEScanningController';
import { useHandlerHomeScreenController } from './home/useHandlerHomeScreenController';
import { goToHandlerOrderScanScreen } from './order-details/OrderRow';
import { useOrderDetailsController } from './order-details/useOrderDetailsController';
import { useOrderScanController } from './order-scan/useOrderScanController';

jest.mock('@/core/webview/cameraPermission', () => ({ checkCameraPermission() {} }));
globalThis.requestIdleCallback = () => 0;

/**
 * A handler serves delivery executives and takes bags back, going by what he sees, while orders come, go and
 * change hands, and requests and answers get lost. What he sees must be what the store has, orders leave only
 * with the executive who is to take them, and all that is begun can be ended.
 */

const EXECUTIVES = ['418273', '10552034', '30641188'];

// The network

type Fate = 'fine' | 'lost' | 'unanswered';
const connection = connectPod();
const { pod, notes } = connection;
const askPod = globalThis.fetch;
let fates: Fate[] = [];
let underWay = 0;
/** Since the list was fetched, nothing has happened that the app can't know of. */
let isFresh = false;

globalThis.fetch = (async (target: string, init: RequestInit) => {
  const fate = fates.shift() ?? 'fine';
  if (fate !== 'fine') isFresh = false;
  else if (target.includes('/handover/orders')) isFresh = true;
  underWay += 1;
  const answer = fate !== 'lost' && (await askPod(target, { ...init, signal: undefined }));
  setImmediate(() => {
    underWay -= 1;
  });
  if (answer && fate === 'fine') return answer;
  throw new TypeError('Network request failed');
}) as typeof fetch;

// The app, without what it draws

const {
  HANDLER_HOME_SCREEN: HOME,
  DE_SCANNING_SCREEN: EXECUTIVE,
  HANDLER_ORDER_DETAILS_SCREEN: DETAILS,
  HANDLER_ORDER_SCAN_SCREEN: SCAN,
  HANDLER_BAG_SCAN_SCREEN: BAG_RETURN,
  HANDOVER_SUCCESS_SCREEN: SUCCESS,
} = ScreenNames;
const { seen, App } = standIn({
  [HOME]: useHandlerHomeScreenController,
  [EXECUTIVE]: useDEScanningController,
  [DETAILS]: useOrderDetailsController,
  [SCAN]: useOrderScanController,
  [BAG_RETURN]: useBagReturnController,
  [SUCCESS]: () => undefined,
});

/** Does `work`, then waits until all requests have ended. */
async function during(work: () => void, ms = 0) {
  await act(async () => work());
  await act(async () => {
    jest.advanceTimersByTime(ms);
    for (let turn = 0; turn < 2 || underWay > 0; turn += 1) await new Promise((done) => setImmediate(done));
  });
}
const wait = (ms: number) => during(() => undefined, ms);

async function startApp() {
  await during(cleanup);
  forgetChanges();
  renderApp(App);
  await wait(0);
}

// The store

const IDS = [0, 1, 2, 3, 4, 5].map((index) => String(412701 + index));
const bagOf = (id: string) => bagCode('reusable', Number(id) % 1000);
const { handover, bags, orders } = pod.state;

function addOrder(which: number, takenBy: string) {
  const id = IDS[which] ?? '';
  const lpnDetailsList = [{ lpn: bagOf(id) }];
  orders.byId[id] = makeOrder(id, 'DELIVERY_READY', [['Bananas', 1]], pod.now(), {
    metadata: {
      billGenerationDisabled: which % 2 > 0,
      packagingMetadata: { packagingPickedDetails: [{ skuId: '', lpnDetailsList }] },
    },
  });
  handover.takenBy[id] = takenBy;
  bags.issued[bagOf(id)] = id;
}

const waiting = () =>
  Object.values(orders.byId).filter(
    ({ orderJobId, state }) => state === 'DELIVERY_READY' && !handover.issues[orderJobId],
  );
/** Bags that went out with an order. */
const outside = () =>
  Object.keys(bags.issued).filter((bag) => orders.byId[bags.issued[bag] ?? '']?.state === 'DELIVERED');

const EVENTS: Record<string, (which: number) => void> = {
  'an order comes': (which) => {
    if (!orders.byId[IDS[which] ?? '']) addOrder(which, EXECUTIVES[which % 2] ?? '');
  },
  'an order changes hands': (which) => {
    const order = waiting()[which % waiting().length];
    if (order) handover.takenBy[order.orderJobId] = EXECUTIVES[which % 2] ?? '';
  },
  'an order is cancelled': (which) => {
    const order = waiting()[which % waiting().length];
    if (order) moveOrder(order, 'CANCELLED');
  },
};

// The handler

/** Who stands before him. */
let front = '';
/** The orders about which he was asked what is wrong. */
const doubted = new Set<string>();

const STEPS: Record<string, (does: string, which: number) => Promise<void> | void> = {
  [HOME]: (does) =>
    does === 'returns a bag'
      ? during(() => navigationRef.navigate(BAG_RETURN))
      : during(seen[HOME].scanQrCode),

  [EXECUTIVE](_does, which) {
    if (seen[EXECUTIVE].error) return during(seen[EXECUTIVE].closeError);
    front = EXECUTIVES[which % 3] ?? '';
    const code = which > 2 ? (handover.executives[front]?.code ?? '') : `DE_${front.padStart(8, '0')}`;
    return during(() => seen[EXECUTIVE].scan(code));
  },

  [DETAILS](does) {
    const next = seen[DETAILS].orders.find(({ handler_state }) => handler_state === 'NEW');
    if (seen[DETAILS].reportedOrder) return during(seen[DETAILS].report);
    if (seen[DETAILS].canConfirm) return during(seen[DETAILS].confirm);
    if (does === 'reports' && seen[DETAILS].canReport) {
      doubted.add(seen[DETAILS].orders[0]?.order_job_id ?? '');
      return during(seen[DETAILS].openReport);
    }
    if (next) return during(() => goToHandlerOrderScanScreen(next));
  },

  async [SCAN](does, which) {
    if (seen[SCAN].view === 'SCAN_ERROR') return during(seen[SCAN].handleModalClose);
    const id = (does === 'scans a wrong bag' && IDS[which]) || seen[SCAN].orderJobId;
    await during(() => seen[SCAN].scan(seen[SCAN].isNoBill ? bagOf(id) : id));
    if (seen[SCAN].view !== 'SCAN_SUCCESS') return;
    if (id !== seen[SCAN].orderJobId) throw new Error('A wrong bag was taken for the right one');
    await wait(1000);
  },

  async [BAG_RETURN](_does, which) {
    if (seen[BAG_RETURN].view === 'SCAN_ERROR') {
      await during(seen[BAG_RETURN].scanAgain);
      return during(seen[BAG_RETURN].close);
    }
    const bag = outside()[which % outside().length] ?? bagOf(IDS[which] ?? '');
    await during(() => seen[BAG_RETURN].scan(bag));
    if (seen[BAG_RETURN].view !== 'SCAN_SUCCESS') return;
    if (bags.issued[bag]) throw new Error('The bag is still outside');
    await during(seen[BAG_RETURN].close);
  },

  [SUCCESS]: () => during(() => navigationRef.resetRoot({ routes: [{ name: HOME }] })),
};

const step = fc.record({
  does: fc.oneof(
    { weight: 12, arbitrary: fc.constant('goes on') },
    {
      weight: 5,
      arbitrary: fc.constantFrom(
        'reports',
        'scans a wrong bag',
        'returns a bag',
        'goes back',
        'waits',
        'restarts',
      ),
    },
    { weight: 2, arbitrary: fc.constantFrom(...Object.keys(EVENTS)) },
  ),
  which: fc.nat(IDS.length - 1),
  /** What happens to the step's first requests. All later ones succeed. */
  fates: fc.array(fc.constantFrom<Fate>('fine', 'fine', 'lost', 'unanswered'), { maxLength: 2 }),
});
type Step = Made<typeof step>;

async function take({ does, which, fates: ahead }: Step) {
  const event = EVENTS[does];
  if (event) {
    isFresh = false;
    return event(which);
  }
  const before = getCurrentRouteName();
  const listed = seen[DETAILS]?.orders.map(({ order_job_id }) => order_job_id);
  const ready = waiting();
  fates = [...ahead];
  // Long enough for the app to repeat a request that failed.
  if (does === 'waits') await wait(3200);
  else if (does === 'restarts') await startApp();
  else if (does === 'goes back' && navigationRef.canGoBack()) await during(() => navigationRef.goBack());
  else await STEPS[before]?.(does, which);
  fates = [];

  const now = getCurrentRouteName();
  const gone = ready.filter(({ state }) => state === 'DELIVERED').map(({ orderJobId }) => orderJobId);
  if (gone.length > 0) {
    expect(gone).toEqual(listed);
    expect(gone.filter((id) => handover.takenBy[id] !== front)).toEqual([]);
  } else if (now !== before) expect(now).not.toBe(SUCCESS);
  expect(Object.keys(handover.issues).filter((id) => !doubted.has(id))).toEqual([]);

  const left = waiting().filter(({ orderJobId }) => handover.takenBy[orderJobId] === front);
  if (now === DETAILS && isFresh) {
    const shown = seen[DETAILS].orders.map((order) => [order.order_job_id, order.handler_state !== 'NEW']);
    expect(shown).toEqual(left.map(({ orderJobId: id }) => [id, handover.scanned.includes(id)]));
  }
  const { showNoOrderBagde } = (getCurrentRouteParams() ?? {}) as { showNoOrderBagde?: boolean };
  if (isFresh && showNoOrderBagde) expect(left).toEqual([]);
}

async function play(executives: number[], steps: Step[]) {
  orders.byId = {};
  bags.issued = {};
  Object.assign(handover, { takenBy: {}, listedFor: {}, scanned: [], issues: {} });
  doubted.clear();
  for (const [index, who] of executives.entries()) addOrder(index, EXECUTIVES[who] ?? '');
  await startApp();

  for (const one of steps) await take(one);
  // From now on the network is fine, and nothing else happens.
  const isAtHome = () => getCurrentRouteName() === HOME;
  for (let turn = 0; waiting().length + outside().length > 0 || !isAtHome(); turn += 1) {
    if (turn > 80) throw new Error('He can’t go on');
    const [next] = waiting();
    const which = next ? EXECUTIVES.indexOf(handover.takenBy[next.orderJobId] ?? '') : 0;
    await take({ does: next ? 'goes on' : 'returns a bag', which, fates: [] });
  }
  expect(notes.splice(0)).toEqual([]);
}

beforeAll(() => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  openUncheckedStore();
  setTriageActions({ onAuthRevoked: () => () => undefined, onAppObsolate: () => () => undefined });
  logInToApp(connection, '9000000003', 'HANDLER');
});

it('hands each order over to its own executive, whatever happens meanwhile', async () => {
  const goesOn: Step = { does: 'goes on', which: 0, fates: [] };
  // The one order is scanned, and nobody learns that it is another executive's by then.
  const pitfall: Step[] = [
    goesOn,
    goesOn,
    goesOn,
    { ...goesOn, fates: ['fine', 'lost'] },
    { does: 'an order changes hands', which: 1, fates: [] },
  ];
  // The list comes late, and without the order of which he is about to say what is wrong.
  const lateList: Step[] = [
    goesOn,
    goesOn,
    goesOn,
    { ...goesOn, does: 'goes back', fates: ['lost'] },
    { ...goesOn, does: 'reports' },
    { ...goesOn, does: 'an order is cancelled' },
    { ...goesOn, does: 'waits' },
    goesOn,
  ];
  const examples: [number[], Step[]][] = [
    [[0], pitfall],
    [[0], [...pitfall, { ...goesOn, does: 'waits' }]],
    [[0, 0], lateList],
  ];
  const executives = fc.array(fc.nat(1), { minLength: 1, maxLength: 4 });
  const steps = fc.array(step, { maxLength: 30, size: 'max' });
  await fc.assert(fc.asyncProperty(executives, steps, play), { ...cases(20), examples });
});
