import { configureStore } from '@reduxjs/toolkit';
import type { Live } from '@/core/requests/useRequest';
import { type AppStore, fillStore, store } from '@/core/store/store';
import { confirmPackaging } from '@/features/packaging/confirmPackagingService';
import { createPackagingOperations } from '@/features/packaging/packagingOperations';
import { PackagingFlowSliceAction } from '@/orders/packaging/packagingSlice';
import { PickingFlowSliceAction } from '@/orders/pickingSlice';
import type { PickerOrderMetadata } from '@/orders/types';
import rootReducer from '@/startup/rootReducer';
import { logInToApp } from '../../../../pod/appInProcess';
import { connectPod } from '../../../../pod/inProcess';
import { BAGS, type BagName, bagCode, recommended } from '../../../../pod/store/bags';
import { packagingConditionsSelector, summaryOrderSelector } from './orderSummarySelectors';
import { createOrderSummaryOperations } from './orderSummaryService';

jest.mock('@/platform/errorMonitor');

globalThis.requestIdleCallback = () => 0;

const ORDER = '412008';
const OTHER = '412009';
const { pod, notes, logIn, holdNextAnswer } = connectPod();

/** The packaging screen, which shows nothing here. */
const live: Live = Object.assign(() => () => undefined, { isOpen: () => true });
const shown = (orderId: string) => summaryOrderSelector(store.getState(), orderId)?.orderJobId;
const openSummary = (orderId: string) => createOrderSummaryOperations(orderId, true).fetchOrderDetails();
const packedCodes = () =>
  store
    .getState()
    .Picking.ongoingJobs[ORDER]?.packaging?.packagingRecommendations?.flatMap(
      ({ lpnDetailsList = [] }) => lpnDetailsList,
    );
function removeLastBag() {
  const { getPackaging, removeScannedBag } = createPackagingOperations(ORDER);
  removeScannedBag(getPackaging().packagingRecommendations?.at(-1)?.id ?? -1);
}

beforeEach(() => {
  fillStore(configureStore({ reducer: rootReducer }) as AppStore);
  pod.reset();
  logInToApp({ logIn }, '9000000001', 'PICKER');
});
afterEach(() => expect(notes.splice(0)).toEqual([]));

test('a late answer never puts another order on a summary', async () => {
  const release = holdNextAnswer();
  const late = openSummary(OTHER);
  await openSummary(ORDER);
  release();
  await late;
  expect([shown(ORDER), shown(OTHER)]).toEqual([ORDER, undefined]);
});

test('a summary keeps what its picker packed and picked; a manager sees the bags that were sent', async () => {
  await openSummary(ORDER);
  const { items = [] } = store.getState().Picking.ongoingPickingJobs[ORDER] ?? {};
  expect(items).toHaveLength(3);
  const picked = items.map((item) => ({ ...item, itemProccessed: true }));
  const packaging = (['medium', 'large'] as const).map((name, id) => ({
    ...BAGS[name],
    id,
    quantity: 1,
    itemProcessed: true,
    lpnDetailsList: [{ lpn: bagCode(name, 1) }],
  }));
  const codes = packaging.flatMap(({ lpnDetailsList }) => lpnDetailsList);
  store.dispatch(
    PickingFlowSliceAction.updateOngoingPickingJobItems({ currentOrderJobId: ORDER, items: picked }),
  );
  store.dispatch(PickingFlowSliceAction.addPackagingRecommendations({ orderId: ORDER, packaging }));
  await openSummary(ORDER);
  expect(store.getState().Picking.ongoingPickingJobs[ORDER]?.items).toEqual(picked);
  expect(packedCodes()).toEqual(codes);

  const onSent = jest.fn();
  await createOrderSummaryOperations(ORDER, true).updateOrderPackaging(
    { isOpen: () => true },
    onSent,
    jest.fn(),
  );
  expect(onSent).toHaveBeenCalled();
  fillStore(configureStore({ reducer: rootReducer }) as AppStore);
  logInToApp({ logIn }, '9000000004', 'MANAGER');
  await openSummary(ORDER);
  expect(packedCodes()).toEqual(codes);
  removeLastBag();
  expect(packedCodes()).toEqual(codes.slice(0, 1));
});

test('the summary of an order that is yet to be picked leaves it no list of items', async () => {
  Object.assign(pod.state.orders.byId[ORDER] ?? {}, { state: 'UPCOMING' });
  await openSummary(ORDER);
  expect(store.getState().Picking.ongoingPickingJobs[ORDER]?.items).toEqual([]);
});

test.each<[BagName, why: string, isSkipped: boolean, hasGifts: boolean, goesOn: boolean]>([
  ['ice', 'was forgotten', false, false, false],
  ['ice', 'is not at hand', true, false, true],
  ['gift', 'belongs to a campaign of other stores', false, false, true],
  ['gift', 'has run out in the store', false, true, true],
])('an order that lacks its %s bag, which %s', async (missing, _why, isSkipped, hasGifts, goesOn) => {
  const orderId = ORDER;
  const order = pod.state.orders.byId[orderId];
  if (order) {
    order.metadata = { ...order.metadata, useCompostablePackaging: false, giftBagPackagingEnabled: true };
    order.packagingDetails = { packagingRecommendations: recommended('medium', missing) };
  }
  const data = { GIFTING_CAMPAIGN_ENABLED: hasGifts };
  store.dispatch(PackagingFlowSliceAction.addPackagingPodConfig({ data }));
  await openSummary(orderId);
  createPackagingOperations(orderId).addScannedBag({ ...BAGS.medium, quantity: 1, itemProcessed: true });
  const { setSkipReusablePackagingWithOrderId } = PickingFlowSliceAction;
  if (isSkipped) store.dispatch(setSkipReusablePackagingWithOrderId({ orderId }));
  await confirmPackaging(orderId, live);
  expect(packagingConditionsSelector(store.getState(), orderId)).toBe(goesOn);
});

test.each<[string, BagName[], PickerOrderMetadata, goesOn: boolean]>([
  [
    'goes on, though no ice bag was at hand',
    ['medium', 'medium', 'ice'],
    { useCompostablePackaging: false },
    true,
  ],
  ['waits for its bill if it is a pharmacy’s', [], { externalPharmaOrder: true }, false],
])('an order that was packed on another handheld %s', async (_, names, metadata, goesOn) => {
  const order = pod.state.orders.byId[ORDER];
  const packagingPickedDetails = (['medium', 'large'] as const).map((name) => ({
    skuId: BAGS[name].skuId,
    lpnDetailsList: [{ lpn: bagCode(name, 1) }],
  }));
  if (order) {
    order.metadata = { ...order.metadata, ...metadata, packagingMetadata: { packagingPickedDetails } };
    order.packagingDetails = { ...order.packagingDetails, packagingRecommendations: recommended(...names) };
  }
  await openSummary(ORDER);
  const codes = packagingPickedDetails.flatMap(({ lpnDetailsList }) => lpnDetailsList);
  expect(packedCodes()).toEqual(codes);
  expect(packagingConditionsSelector(store.getState(), ORDER)).toBe(goesOn);

  // Each bag can be taken out by itself, and stays out.
  removeLastBag();
  expect(packedCodes()).toEqual(codes.slice(0, 1));
  removeLastBag();
  await openSummary(ORDER);
  expect(packedCodes()).toEqual([]);
});
