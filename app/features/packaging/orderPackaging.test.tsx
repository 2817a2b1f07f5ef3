import { configureStore } from '@reduxjs/toolkit';
import { act, render, screen } from '@testing-library/react-native';
import { logInToApp } from '@/../pod/appInProcess';
import { connectPod } from '@/../pod/inProcess';
import type { ScriptedAnswer } from '@/../pod/pod';
import { bagCode, recommended } from '@/../pod/store/bags';
import { BottomSnackBarHost } from '@/components/theme/BottomSnackBar';
import type { Live } from '@/core/requests/useRequest';
import { type AppStore, fillStore, store } from '@/core/store/store';
import { handlePackagingNavigation } from '@/features/picking-home/openOrder';
import { GetJobDetails } from '@/orders/orderService';
import { getUserScannedBarcode } from '@/orders/packaging/packagingRules';
import { PackagingFlowSliceAction } from '@/orders/packaging/packagingSlice';
import type { PackagingBag } from '@/orders/packaging/types';
import { PickingFlowSliceAction } from '@/orders/pickingSlice';
import rootReducer from '@/startup/rootReducer';
import { getAssetIssueRequest, getAssetReturnRequest } from './bagScanRules';
import { confirmPackaging } from './confirmPackagingService';
import { createPackagingOperations } from './packagingOperations';

jest.mock('@/platform/errorMonitor');

const ORDER = '412008';
const { pod, notes, logIn, holdNextAnswer } = connectPod();
const { dispatch } = store;
const packaging = createPackagingOperations(ORDER);

const scanned = (name: 'reusable' | 'medium', number: number): PackagingBag => ({
  packagingContainerType: name === 'medium' ? 'NORMAL_CONTAINER' : 'REUSABLE_CONTAINER',
  packagingContainerSubType: 'NORMAL',
  itemProcessed: true,
  lpnDetailsList: [{ lpn: bagCode(name, number) }],
});
const packedCodes = () =>
  (packaging.getPackaging().packagingRecommendations ?? [])
    .filter(({ itemProcessed }) => itemProcessed)
    .map(getUserScannedBarcode);

const issue = (bag: PackagingBag, onError = jest.fn()) =>
  packaging.getPickAssetPackaging(
    getAssetIssueRequest(bag, ORDER),
    () => packaging.addScannedBag(bag),
    onError,
  );
const giveBack = (bag: PackagingBag, onError = jest.fn()) =>
  packaging.getDropAssetPackaging(
    getAssetReturnRequest(bag, '2207'),
    () => packaging.removeScannedBag(bag.id ?? -1),
    onError,
  );
/** The packaging screen, which shows nothing here. */
const live: Live = Object.assign(() => () => undefined, { isOpen: () => true });
const fetchJob = (onError = jest.fn()) =>
  GetJobDetails(
    store.getState().Auth.tid,
    dispatch,
    ({ data }) => data && packaging.storeJob(data),
    onError,
    { orderJobId: ORDER },
  );

beforeAll(() => jest.useFakeTimers());
beforeEach(() => {
  fillStore(configureStore({ reducer: rootReducer }) as AppStore);
  pod.reset();
  logInToApp({ logIn }, '9000000001', 'PICKER');
  render(<BottomSnackBarHost />);
});
afterEach(() => {
  act(() => jest.advanceTimersByTime(10_000));
  expect(notes.splice(0)).toEqual([]);
});

type Failure = [
  string,
  (onError: jest.Mock) => Promise<unknown>,
  Omit<ScriptedAnswer, 'path'>,
  string,
  [message: string, status: number],
];
const bag = scanned('reusable', 1);
const words = { statusCode: 1, message: 'Bag is torn' };
it.each<Failure>([
  [
    'bag that was never scanned back in',
    (fail) => issue(bag, fail),
    { status: 409, body: words },
    'Scan the bag from handler device to use it',
    ['Bag is torn', 409],
  ],
  [
    'refused bag',
    (fail) => issue(bag, fail),
    { status: 200, body: words },
    'Bag is torn',
    ['Bag is torn', 200],
  ],
  [
    'lost issue',
    (fail) => issue(bag, fail),
    { drop: 'request' },
    'Failed to fetch Pick Asset API. Please try again!',
    ['', 0],
  ],
  [
    'wordless refusal to take a bag back',
    (fail) => giveBack(bag, fail),
    { status: 500 },
    'Failed to fetch Drop Asset API. Please try again!',
    ['', 500],
  ],
  [
    'job that can’t be fetched',
    fetchJob,
    { drop: 'request', times: 3 },
    'Failed to fetch packaging data',
    ['', 0],
  ],
])('tells of a %s', async (_name, send, answer, toast, error) => {
  pod.answers.push({ path: '*', ...answer });
  const onError = jest.fn();
  await act(() => send(onError));
  screen.getByText(toast);
  expect(onError.mock.calls.map(([message, { status }]) => [message, status])).toEqual([error]);
  expect(packedCodes()).toEqual([]);
});

it('loses no bag and counts none twice when requests overlap', async () => {
  await fetchJob();
  const [second, third] = [scanned('reusable', 2), scanned('reusable', 3)];
  await issue(scanned('reusable', 1));
  const stored = packaging.getPackaging().packagingRecommendations?.at(-1) ?? {};
  const release = holdNextAnswer();
  const late = [issue(second), issue(second)];
  await Promise.all([giveBack(stored), issue(third)]);
  expect(packedCodes()).toEqual([bagCode('reusable', 3)]);
  release();
  await Promise.all(late);
  expect(packedCodes()).toEqual([bagCode('reusable', 3), bagCode('reusable', 2)]);
  const ids = packaging.getPackaging().packagingRecommendations?.map(({ id }) => id);
  expect(new Set(ids).size).toBe(ids?.length);
});

it('records an order only once the last bag has become part of it', async () => {
  await fetchJob();
  const release = holdNextAnswer();
  const issued = issue(bag);
  const confirmed = confirmPackaging(ORDER, live);
  await act(() => jest.advanceTimersByTimeAsync(2000));
  release();
  await Promise.all([issued, confirmed]);
  const { packagingMetadata } = pod.state.orders.byId[ORDER]?.metadata ?? {};
  expect(packagingMetadata?.packagingPickedDetails).toMatchObject([{ lpnDetailsList: bag.lpnDetailsList }]);
});

it('goes on with an order while another one’s bag has no answer yet', async () => {
  await fetchJob();
  packaging.addScannedBag(scanned('medium', 1));
  const release = holdNextAnswer();
  const request = getAssetIssueRequest(bag, '412009');
  const late = createPackagingOperations('412009').getPickAssetPackaging(request, jest.fn(), jest.fn());
  await confirmPackaging(ORDER, live);
  expect(pod.state.orders.byId[ORDER]?.metadata?.packagingMetadata).toBeDefined();
  release();
  await late;
});

it('records no order whose packaging was left before that', async () => {
  await fetchJob();
  await confirmPackaging(
    ORDER,
    Object.assign(() => () => undefined, { isOpen: () => false }),
  );
  expect(pod.requests.filter(({ path }) => path.endsWith('update-items'))).toEqual([]);
});

it('has the store count just the scanned bags to an order, whichever answer got lost', async () => {
  await fetchJob();
  const [unused, kept, foreign] = [scanned('reusable', 1), scanned('reusable', 2), scanned('reusable', 3)];
  const { issued } = pod.state.bags;
  const before = { ...issued };
  await act(async () => {
    await issue(kept);
    pod.answers.push({ path: '*issueAsset', drop: 'answer' }, { path: '*returnAsset', drop: 'answer' });
    await issue(unused);
    await giveBack(packaging.getPackaging().packagingRecommendations?.at(-1) ?? {});
    pod.answers.push({ path: '*issueAsset', drop: 'request' });
    await issue(foreign);
    issued[bagCode('reusable', 3)] = '412009';
  });
  expect(packedCodes()).toEqual([bagCode('reusable', 2)]);
  await confirmPackaging(ORDER, live);
  expect(issued).toEqual({ ...before, [bagCode('reusable', 2)]: ORDER, [bagCode('reusable', 3)]: '412009' });
});

it('waits a second for a bag that can’t be settled, and leaves it to who scans it again meanwhile', async () => {
  await fetchJob();
  packaging.addScannedBag(scanned('medium', 1));
  pod.answers.push({ path: '*issueAsset', drop: 'answer' });
  await act(() => issue(bag));
  const releaseFirst = holdNextAnswer();
  const steps = [confirmPackaging(ORDER, live), confirmPackaging(ORDER, live)];
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(pod.state.orders.byId[ORDER]?.metadata?.packagingMetadata).toBeDefined();

  const releaseSecond = holdNextAnswer();
  const issued = issue(bag);
  releaseFirst();
  await act(() => jest.advanceTimersByTimeAsync(1000));
  releaseSecond();
  await Promise.all([...steps, issued]);
  expect(packedCodes()).toEqual([bagCode('medium', 1), bagCode('reusable', 1)]);
  expect(pod.state.bags.issued[bagCode('reusable', 1)]).toBe(ORDER);
});

it.each([
  ['', false],
  [', also after one more scan', true],
])(
  'takes a bag back though the store refuses to issue it again to the order that has it%s',
  async (_, isScannedAgain) => {
    await fetchJob();
    await act(async () => {
      await issue(bag);
      const packed = packaging.getPackaging().packagingRecommendations?.at(-1) ?? {};
      pod.answers.push({ path: '*returnAsset', drop: 'request' }, { path: '*issueAsset', drop: 'request' });
      await giveBack(packed);
      await giveBack(packed);
      pod.answers.push({ path: '*issueAsset', status: 409, times: isScannedAgain ? 2 : 1 });
      if (isScannedAgain) await issue(bag);
      await confirmPackaging(ORDER, live);
    });
    expect(pod.state.bags.issued[getUserScannedBarcode(bag)]).toBeUndefined();
  },
);

it('leaves a bag to the order that got it after a return without an answer', async () => {
  await fetchJob();
  const { issued } = pod.state.bags;
  await act(async () => {
    await issue(bag);
    const packed = packaging.getPackaging().packagingRecommendations?.at(-1) ?? {};
    pod.answers.push({ path: '*returnAsset', drop: 'answer' });
    await giveBack(packed);
    issued[getUserScannedBarcode(bag)] = '412009';
    await giveBack(packed);
  });
  expect(packedCodes()).toEqual([]);
  expect(issued[getUserScannedBarcode(bag)]).toBe('412009');
});

it.each([
  ['its job, where the home’s list lacks it', true, false],
  ['the home’s list', false, true],
])('makes the bill of an order that is a pharmacy’s according to %s', async (_, isInJob, isInList) => {
  const order = pod.state.orders.byId[ORDER];
  if (!order) throw new Error('The order is gone');
  order.metadata = { ...order.metadata, externalPharmaOrder: isInJob };
  await fetchJob();
  if (isInList) {
    const listed = { ...order, metadata: { ...order.metadata, externalPharmaOrder: true } };
    dispatch(PickingFlowSliceAction.addActiveJobs({ orders: [listed], jobGroups: [] }));
  }
  packaging.addScannedBag(scanned('medium', 1));
  await confirmPackaging(ORDER, live);
  expect(pod.state.billing.invoices[ORDER]).toBeDefined();
});

it('leaves no bag out where the settings say at last that a manager decides on that', async () => {
  const order = pod.state.orders.byId[ORDER];
  if (order) order.packagingDetails = { packagingRecommendations: recommended('reusable') };
  await fetchJob();
  packaging.addScannedBag(scanned('medium', 1));
  dispatch(
    PackagingFlowSliceAction.addPackagingPodConfig({
      data: { PACKAGING_MANAGER_APPROVAL_FLOW_ENABLED: true },
    }),
  );
  await confirmPackaging(ORDER, live);
  expect(pod.requests.filter(({ path }) => path.endsWith('update-items'))).toEqual([]);
});

it('keeps what was picked and packed when the job is fetched or handed over again', async () => {
  await fetchJob();
  const { items } = store.getState().Picking.ongoingPickingJobs[ORDER] ?? {};
  expect(items).toHaveLength(3);
  const picked = items?.map((item) => ({ ...item, itemProccessed: true })) ?? [];
  dispatch({
    type: 'Picking/updateOngoingPickingJobItems',
    payload: { currentOrderJobId: ORDER, items: picked },
  });
  packaging.addScannedBag(scanned('medium', 1));
  await fetchJob();
  const bareLists = JSON.stringify(pod.state.orders.byId[ORDER]?.packagingDetails);
  handlePackagingNavigation(jest.fn(), store, ORDER, 3, 'COMPOSTABLE', true, bareLists);
  expect(store.getState().Picking.ongoingPickingJobs[ORDER]?.items).toEqual(picked);
  expect(packedCodes()).toEqual([bagCode('medium', 1)]);
});

it('packs an order that was picked elsewhere as its job says, unless the web picker has said otherwise', async () => {
  const order = pod.state.orders.byId[ORDER];
  if (order) order.metadata = { ...order.metadata, useReusablePackaging: true };
  await fetchJob();
  expect(packaging.getPackaging().packagingUIType).toBe('REUSABLE_V_1_2');
  handlePackagingNavigation(jest.fn(), store, ORDER, 3, 'COMPOSTABLE', true);
  await fetchJob();
  expect(packaging.getPackaging().packagingUIType).toBe('COMPOSTABLE');
});

it('drops decisions that were asked for before a bag was reported', async () => {
  await fetchJob();
  const skuId = packaging.getPackaging().packagingRecommendations?.[0]?.skuId ?? '';
  const onOldAnswer = jest.fn();
  const release = holdNextAnswer();
  const old = packaging.fetchManagerReviewStatus(onOldAnswer, jest.fn());
  const onReported = jest.fn();
  await packaging.reportBagUnavailable(onReported, jest.fn(), {
    id: 'r',
    issueType: 'REMOVE_PACKAGING_BAG',
    skuId,
  });
  release();
  await old;
  expect(onReported).toHaveBeenCalledTimes(1);
  expect(onOldAnswer).not.toHaveBeenCalled();
  expect(packaging.getPackaging().packagingRecommendations?.[0]?.reviewState).toBe('PENDING');
});
