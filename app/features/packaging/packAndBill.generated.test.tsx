import { configureStore } from '@reduxjs/toolkit';
import { act } from '@testing-library/react-native';
import fc from 'fast-check';
import type { ComponentType } from 'react';
import { DeviceEventEmitter, NativeModules } from 'react-native';
import { useIsFocusedWrapper } from '@/core/navigation/navigationService';
import { registerRoutes } from '@/core/navigation/routes';
import { ScreenNames } from '@/core/navigation/screenNames';
import { type AppStore, fillStore, store } from '@/core/store/store';
import { useOnboardingScreenController } from '@/features/order-completion/handover-slot/useOnboardingScreenController';
import { usePiegonHoleScanningScreenController } from '@/features/order-completion/handover-slot/usePiegonHoleScanningScreenController';
import { useOrderSummaryController } from '@/features/order-completion/summary/useOrderSummaryController';
import { mergeActiveJobs } from '@/features/picking-home/jobGroupRules';
import { handleOrderSummaryNavigation } from '@/orders/jobs/orderRouting';
import { getProcessedItems, getUserScannedBarcode } from '@/orders/packaging/packagingRules';
import { PackagingFlowSliceAction } from '@/orders/packaging/packagingSlice';
import type { PackagingBag } from '@/orders/packaging/types';
import { PickingFlowSliceAction } from '@/orders/pickingSlice';
import rootReducer from '@/startup/rootReducer';
import { logInToApp, renderApp, stackOf } from '../../../pod/appInProcess';
import { cases, type Made } from '../../../pod/generatedCases';
import { connectPod } from '../../../pod/inProcess';
import { type BagName, bagCode } from '../../../pod/store/bags';
import { makeOrder } from '../../../pod/store/orders';
import { getBagsWithCard } from './approval/approvalScanRules';
import { showDropdownIcon } from './approval/packagingReviewRules';
import { usePackagingPickingScreenController } from './approval/usePackagingPickingScreenController';
import { usePackagingGiftBagController } from './gift-bags/usePackagingGiftBagController';
import { usePackagingController } from './usePackagingController';
import { usePackaingScanController } from './usePackaingScanController';

// A picker presses whatever his screens offer, while requests are lost, refused or slow, a manager decides
// and the app restarts. However it goes, he can get the order ready in the end. The back end was then told of
// exactly the bags that he sees. Those that are tracked one by one belong to the order there, and no others.

jest.unmock('@/platform/hostModules');
jest.mock('@/platform/errorMonitor');
jest.mock('expo-crypto', () => ({ randomUUID: () => require('node:crypto').randomUUID() }));

// What the screens offer

type Action = false | undefined | ((code: string) => unknown);
let front: { screen: string; offers: Record<string, Action> } = { screen: '', offers: {} };

function useOffers(screen: string, offers: Record<string, Action>) {
  if (useIsFocusedWrapper()) front = { screen, offers };
  return null;
}

const forEach = (
  what: string,
  bags: readonly PackagingBag[],
  act: (id: number, bag: PackagingBag) => unknown,
) => Object.fromEntries(bags.map((bag, index) => [`${what} ${index}`, () => act(bag.id ?? -1, bag)]));

const isFree = (lockedIds: readonly number[]) => (bag: PackagingBag) => !lockedIds.includes(bag.id ?? -1);

type Packaging = ReturnType<typeof usePackagingController>;

function Bags({ isLoading, showReusableByProps }: Packaging) {
  const {
    packagingState: now,
    processedItemsPresent: scanned,
    ...scan
  } = usePackaingScanController(showReusableByProps);
  const isReady = !isLoading || scan.packagingRecommendations.length > 0;
  return useOffers('packaging', {
    ...forEach('undo', scanned.filter(isFree(now.loadingItemId)), scan.onRemoveItem),
    scan: now.enableScan && isReady && scan.onQrCodeScan,
    skip: scan.canSkip && scan.skipReusablePackaging,
    close: now.wrongScan && (() => scan.toggleAlertWindow()),
    confirm: !scan.isConfirmBtnDisable && scan.goBackToOrderScreen,
  });
}

function BagsWithApproval({ isLoading, isFetchingReviewStatus, ...page }: Packaging) {
  const {
    packagingState: now,
    packagingRecommendations: bags,
    ...scan
  } = usePackagingPickingScreenController();
  const toReport = getBagsWithCard(bags, scan.processedItemsTypes).filter(showDropdownIcon);
  const offers = {
    ...(scan.canUndo && forEach('undo', getProcessedItems(bags), scan.onRemoveItem)),
    ...forEach('report', toReport, (_id, bag) => page.handlePackagingBagUnavailable(bag)),
    scan: now.enableScan && scan.onQrCodeScan,
    close: now.wrongScan && (() => scan.toggleAlertWindow()),
    'confirm report': !!page.itemToReportUnavailability && page.handleConfirmBagUnavailable,
    confirm: scan.canConfirm && scan.goBackToOrderScreen,
  };
  return useOffers('packaging', isLoading || isFetchingReviewStatus ? {} : offers);
}

const UnknownBags = ({ loadOrder }: Packaging) => useOffers('packaging', { 'go on': loadOrder });

function PackagingScreen() {
  const page = usePackagingController();
  const KnownBags = page.isManagerApprovalFlowEnabled ? BagsWithApproval : Bags;
  const Body = page.isError && !page.packagingRecommendations ? UnknownBags : KnownBags;
  return <Body {...page} />;
}

function GiftBagScreen() {
  const { giftpackagingState: now, ...gift } = usePackagingGiftBagController();
  const scanned = gift.getProcessedGiftbags();
  return useOffers('gift bags', {
    ...forEach('undo', scanned.filter(isFree(now.loadingItemId)), gift.onUndoScan),
    scan: now.enableScan && gift.onQrCodeScan,
    close: !!gift.errorPopupData && gift.handlePopupClose,
    confirm: scanned.length > 0 && gift.onConfirmPackaging,
  });
}

function SummaryScreen() {
  const { currentOrder, details, showLoader, ...summary } = useOrderSummaryController();
  const next = currentOrder?.state === 'PICKED' && !showLoader ? summary.actionContents() : undefined;
  return useOffers('summary', {
    'go on': summary.isOrderMissing ? summary.loadOrder : !next?.disabled && next?.onPress,
    type: details.billGeneration && !details.billGenerated && (() => details.setBillGenerated('4001')),
    change: details.canEdit && !showLoader && details.onEditPackaging,
  });
}

function OnboardingScreen() {
  return useOffers('pigeon holes', { 'go on': useOnboardingScreenController().onSubmit });
}

function PigeonHoleScreen() {
  const { loading, onMFR } = usePiegonHoleScanningScreenController();
  return useOffers('pigeon hole', { 'go on': !loading && (() => onMFR('21')) });
}

const HomeScreen = () => useOffers('home', { 'go on': openOrder });

// The app's way from screen to screen

type Screens = Record<string, ComponentType>;
const toTable = (screens: Screens) =>
  Object.fromEntries(Object.entries(screens).map(([name, screen]) => [name, () => screen]));

const { PICKER_PAGES_WITH_DRAWER, PICKER_NAVIGATOR } = ScreenNames;
const NESTED = {
  [PICKER_PAGES_WITH_DRAWER]: { [ScreenNames.PICKER_HOMESCREEN]: HomeScreen },
  [PICKER_NAVIGATOR]: {
    [ScreenNames.PACKAGING_HOME_SCREEN]: PackagingScreen,
    [ScreenNames.PACKAGING_GIFTBAG_SCREEN]: GiftBagScreen,
    [ScreenNames.ORDER_SUMMARY_SCREEN]: SummaryScreen,
    [ScreenNames.HANDOVER_SLOT_ONBOARDING_SCREEN]: OnboardingScreen,
    [ScreenNames.PIGEON_HOLE_SCANNING_SCREEN]: PigeonHoleScreen,
  },
};
const ROOT = {
  [PICKER_PAGES_WITH_DRAWER]: stackOf(NESTED[PICKER_PAGES_WITH_DRAWER]),
  [PICKER_NAVIGATOR]: stackOf(NESTED[PICKER_NAVIGATOR]),
};
const App = stackOf(ROOT);
registerRoutes(toTable(ROOT), {
  [PICKER_PAGES_WITH_DRAWER]: toTable(NESTED[PICKER_PAGES_WITH_DRAWER]),
  [PICKER_NAVIGATOR]: toTable(NESTED[PICKER_NAVIGATOR]),
});

// The store, its network and its printer

const ORDER = '412777';
const connection = connectPod();
const { pod, notes } = connection;
const askPod = globalThis.fetch;
const FATES = ['fine', 'slow', 'lost', 'unanswered', 'refused'] as const;
type Fate = (typeof FATES)[number];
let fates: Fate[] = [];
/** While false, the request that makes an order ready is lost: after it nothing can be corrected. */
let isAllWell = false;
globalThis.requestIdleCallback = () => 0;
globalThis.fetch = (async (target: string, init: RequestInit) => {
  const fate = !isAllWell && /delivery-ready$/.test(target) ? 'lost' : (fates.shift() ?? 'fine');
  if (fate === 'refused') return new Response('{"statusCode":1,"message":"Not now"}');
  const answer = fate === 'lost' ? undefined : await askPod(target, { ...init, signal: undefined });
  if (fate === 'slow') await new Promise((resolve) => setTimeout(resolve, 4000));
  if (!answer || fate === 'unanswered') throw new TypeError('Network request failed');
  return answer;
}) as typeof fetch;

let printed = 'Success';
const report = () => DeviceEventEmitter.emit('PRINTER_STATUS', { eventName: printed });
NativeModules.ThermalPrinterModule = { performPrint: () => void setTimeout(report, 10) };

const picking = () => store.getState().Picking;

function openOrder() {
  const orders = Object.values(structuredClone(pod.state.orders.byId));
  const { activeJobs, ongoingJobs } = mergeActiveJobs(picking(), orders, false, []);
  store.dispatch(PickingFlowSliceAction.addActiveJobs(activeJobs));
  store.dispatch(PickingFlowSliceAction.updateOnGoingJobs(ongoingJobs));
  handleOrderSummaryNavigation(store, ORDER, null, { updatePackaging: true });
}

// The orders, and what happens to them

const order = fc.record({
  bags: fc.array(fc.constantFrom<BagName>('medium', 'reusable', 'ice', 'sticker', 'gift'), { maxLength: 3 }),
  packedIn: fc.constantFrom('useReusablePackaging', 'useCompostablePackaging', 'anything'),
  giftBagPackagingEnabled: fc.boolean(),
  externalPharmaOrder: fc.boolean(),
  billGenerationDisabled: fc.boolean(),
  jobType: fc.constantFrom('TOLVARIA', 'TOLVARIA', 'CURAVELLE'),
  isManagerAsked: fc.boolean(),
});
const step = fc.record({
  /** Picks one of the actions offered, or an event. */
  which: fc.nat(99),
  scanned: fc.nat(9),
  met: fc.array(fc.constantFrom('fine', 'unanswered', ...FATES), { maxLength: 2 }),
  print: fc.constantFrom('Success', 'Failure', 'Silence'),
});

async function play(
  { bags, packedIn, isManagerAsked, ...rules }: Made<typeof order>,
  steps: Made<typeof step>[],
) {
  const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));
  const metadata = { ...rules, useCompostablePackaging: false, [packedIn]: true };
  const job = makeOrder(ORDER, 'PICKED', [['Honey', 1]], pod.now(), { bags, metadata });
  pod.state.orders.byId = { [ORDER]: job };
  pod.state.bags.issued = {};
  pod.state.billing.invoices = {};
  pod.state.reviews = { ...pod.state.reviews, bags: {}, managerSeenAt: Number.POSITIVE_INFINITY };
  pod.requests.length = 0;
  isAllWell = false;
  fillStore(configureStore({ reducer: rootReducer }) as AppStore);

  async function start({ ongoingJobs = {}, ongoingPickingJobs = {} }) {
    store.dispatch({ type: 'CLEAR_ALL' });
    logInToApp(connection, '9000000001', 'PICKER');
    const data = { PACKAGING_MANAGER_APPROVAL_FLOW_ENABLED: isManagerAsked };
    store.dispatch(PackagingFlowSliceAction.addPackagingPodConfig({ data }));
    const progress = { ongoingJobs, ongoingPickingJobs, ongoingJobExtras: {} };
    store.dispatch(PickingFlowSliceAction.updateOnGoingJobs(progress));
    const { unmount } = renderApp(App);
    await pass(50);
    return unmount;
  }
  let end = await start({});

  const askedFor = () =>
    pod.state.reviews.bags[ORDER]?.packagingSkus?.find(({ reviewState }) => reviewState === 'PENDING');

  /** An action of the screen in front, or an event. Gives whether it could be done. */
  async function does(what: string, code = '') {
    const run = front.offers[what];
    const asked = askedFor();
    if (run) await act(async () => void run(code));
    else if (what === 'back') await act(async () => DeviceEventEmitter.emit('hardwareBackPress'));
    else if (what === 'restart') {
      end();
      end = await start(JSON.parse(JSON.stringify(picking())));
    } else if (asked && (what === 'approve' || what === 'reject')) {
      asked.reviewState = what === 'approve' ? 'APPROVED' : 'REJECTED';
      await pass(10_000);
    } else return false;
    await pass(1600);
    return true;
  }

  const kinds: BagName[] = [...bags, 'medium', 'reusable', 'ice'];
  const codeOf = (turn: number) => bagCode(kinds[turn % kinds.length] ?? 'medium', turn);
  for (const { which, scanned, met, print } of steps) {
    const offers = Object.keys(front.offers).filter((name) => front.offers[name]);
    const verdicts = askedFor() ? ['approve', 'reject'] : [];
    const possible = [...offers, ...offers.filter((name) => name === 'scan'), ...verdicts, 'back', 'restart'];
    fates = [...met];
    printed = print;
    await does(possible[which % possible.length] ?? '', codeOf(scanned));
  }

  // From here on every request succeeds, and the picker does only what leads on.
  fates = [];
  isAllWell = true;
  printed = 'Success';
  await pass(5000);
  let scans = 10;
  let isBagMissing = false;
  for (let turn = 0; job.state === 'PICKED'; turn += 1) {
    if (turn > 40) throw new Error(`He can’t go on: ${front.screen}`);
    if ((await does('close')) || (await does('approve')) || (await does('type'))) continue;
    if (!isBagMissing && ((await does('go on')) || (await does('confirm')))) continue;
    isBagMissing = await does('change');
    if (isBagMissing) continue;
    scans += 1;
    if (!(await does('scan', codeOf(scans)))) await does('back');
  }

  const packed = picking().ongoingJobs[ORDER]?.packaging?.packagingRecommendations;
  const seen = getProcessedItems(packed, false).map(getUserScannedBarcode);
  expect(new Set(seen).size).toBe(seen.length);
  const isTracked = (code: string) => rules.billGenerationDisabled || /RUB|ICE|GFT/.test(code);
  expect(Object.keys(pod.state.bags.issued).sort()).toEqual(seen.filter(isTracked).sort());
  const told = job.metadata?.packagingMetadata?.packagingPickedDetails?.flatMap(
    (bag) => bag.lpnDetailsList ?? [],
  );
  // Where there are no pigeon holes, only the last request tells what was changed after the packaging.
  if (rules.jobType === 'TOLVARIA') expect(told?.map(({ lpn }) => lpn)).toEqual(seen);
  const sent = (path: string) => pod.requests.filter((request) => request.path.endsWith(path));
  expect(sent('delivery-ready').at(-1)?.body).toMatchObject({
    pickedPackagingDetails: seen.map((lpn) => ({ lpnDetailsList: [{ lpn }] })),
  });
  if (rules.externalPharmaOrder) expect(sent('b2c/invoice')[0]?.body).toHaveProperty('pickedBatches');
  end();
  expect(notes.splice(0)).toEqual([]);
}

it('gets every order ready, in the bags that were scanned for it', async () => {
  jest.useFakeTimers();
  const history = fc.array(step, { maxLength: 15, size: 'max' });
  await fc.assert(fc.asyncProperty(order, history, play), cases(40));
});
