import { configureStore } from '@reduxjs/toolkit';
import { getShownMessage } from '@/components/theme/BottomSnackBar';
import type { PodConfig } from '@/core/config/podConfigTypes';
import { CommonSliceAction } from '@/core/store/commonSlice';
import { type AppStore, fillStore, store } from '@/core/store/store';
import { PickingFlowSliceAction } from '@/orders/pickingSlice';
import type { PickerOrderMetadata, PickingItem } from '@/orders/types';
import rootReducer from '@/startup/rootReducer';
import { logInToApp } from '../../../../pod/appInProcess';
import { connectPod } from '../../../../pod/inProcess';
import { DAY } from '../../../../pod/store/dates';
import { type Line, labelOf, makeOrder, packedOn, unitLabelOf } from '../../../../pod/store/orders';
import { productNamed } from '../../../../pod/store/products';
import { ScanStateAction } from '../scanStateSlice';
import { createScanLoop } from './scanLoop';

const { pod, notes, logIn } = connectPod();
globalThis.requestIdleCallback = () => 0;

const ORDER = '412777';
const NOW = Date.parse('2024-05-17T10:00:00+05:30');

let loop: ReturnType<typeof createScanLoop>;
let leave: () => void;

interface Opening {
  config?: PodConfig;
  metadata?: PickerOrderMetadata;
}

function open(lines: Line[], { config = {}, metadata }: Opening = {}) {
  store.dispatch(CommonSliceAction.addAppConfig({ data: config }));
  store.dispatch(PickingFlowSliceAction.addPickingConfig({ data: config }));
  const order = makeOrder(ORDER, 'PICKING', lines, NOW, { metadata });
  order.orderData?.forEach(({ items }, place) => {
    for (const item of items ?? [])
      if (item) Object.assign(item, { itemIdORG: item.itemId, itemId: `${item.itemId}-${place}` });
  });
  store.dispatch(PickingFlowSliceAction.addActiveJobs({ orders: [order], jobGroups: [] }));
  loop = createScanLoop(ORDER);
  leave = loop.start();
  loop.listen(true);
}

const picking = () => store.getState().Picking;
const lines = () => picking().ongoingPickingJobs[ORDER]?.items ?? [];
const lineOf = (name: string) => lines().find(({ itemData }) => itemData.name === name) as PickingItem;
const labelFor = (name: string, packed?: number) => labelOf(productNamed(name), NOW, packed);
const scan = (...names: string[]) => {
  for (const name of names) loop.onBarcodeScan(labelFor(name));
};
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);

/** What the picker has before him. */
function shown() {
  const { barcodeIssueConfig, bottomSheetData } = picking();
  const { nudgeData, variantPopupData, showQuantityConfirmation, quantityForQtyConfirmation, ...rest } =
    loop.getState();
  if (barcodeIssueConfig.isPopupVisible) return barcodeIssueConfig.errorMessage ?? 'wrong barcode';
  if (bottomSheetData.type) return bottomSheetData.type;
  if (nudgeData) return nudgeData.nudgeType;
  if (variantPopupData.show) return `${variantPopupData.itemList.length} variants`;
  if (rest.multiQtyInputData.show) return 'quantity input';
  if (rest.smartPhoneFlowData.show) return 'IMEI capture';
  return showQuantityConfirmation ? `${rest.item?.itemData.name} ${quantityForQtyConfirmation}` : 'list';
}

beforeAll(() =>
  fillStore(
    configureStore({
      reducer: rootReducer,
      middleware: (getDefault) => getDefault({ serializableCheck: false }),
    }) as AppStore,
  ),
);
beforeEach(() => {
  jest.useFakeTimers({ now: NOW });
  logInToApp({ logIn }, '9000000001', 'PICKER');
});
afterEach(async () => {
  leave();
  await pass(5000);
  store.dispatch({ type: 'CLEAR_ALL' });
  jest.useRealTimers();
  expect(notes.splice(0)).toEqual([]);
});

it('counts scans that come faster than the screen is drawn, and closes the line when all units are there', async () => {
  open([
    ['Cola', 3],
    ['Honey', 1],
  ]);
  scan('Cola', 'Cola');
  expect(shown()).toBe('Cola 2');
  scan('Honey', 'Cola', 'Cola');
  expect(shown()).toBe('Cola 3');
  await pass(499);
  expect(lineOf('Cola').state).toBe('INIT');
  await pass(1);
  expect(lines().map(({ state }) => state)).toEqual(['CONFIRMED', 'INIT']);
  expect(shown()).toBe('list');
  scan('Honey');
  await pass(500);
  expect(lineOf('Honey')).toMatchObject({ state: 'CONFIRMED', itemProccessed: true });
});

it('says what is wrong with a scan, and takes no other until that is closed', async () => {
  open(
    [
      ['Honey', 1],
      ['Red Apples', 1],
      ['Cola', 1],
      ['Cola', 2],
    ],
    { config: { FEFO_NUDGE_COUNT: 1 } },
  );
  scan('Honey');
  await pass(500);
  const cases: [string, string, () => void][] = [
    [labelFor('Shampoo'), 'wrong barcode', () => store.dispatch(ScanStateAction.resetDataToDefaultState())],
    [labelFor('Honey'), 'ITEM_ALREADY_PICKED', loop.toggleBottomSheet],
    [labelFor('Red Apples', NOW - 9 * DAY), 'EXPIRY_NUDGE', loop.toggleFEFONudge],
    [labelFor('Red Apples', NOW), 'NEW_BATCH_NUDGE_WITH_PACKAGING_DATE', loop.toggleFEFONudge],
    [labelFor('Cola'), '2 variants', loop.onResetVariant],
  ];
  for (const [label, outcome, close] of cases) {
    loop.onBarcodeScan(` ${label} `);
    expect(shown()).toBe(outcome);
    expect(picking().isScanEnabled).toBe(false);
    close();
    expect(picking().isScanEnabled).toBe(true);
  }
  expect(lineOf('Red Apples').itemData.expiryNudgeCount).toBe(1);
  // Nudged as often as the store wants, the picker may take the newer batch.
  loop.onBarcodeScan(labelFor('Red Apples', NOW));
  expect(shown()).toBe('Red Apples 1');
});

it('books units on their batch once, also when the count was cut off before', async () => {
  open([['Spinach', 2]], { config: { FEFO_NUDGE_COUNT: 1 } });
  scan('Spinach');
  loop.handleCloseReviewScanItem();
  scan('Spinach');
  leave();
  loop = createScanLoop(ORDER);
  leave = loop.start();
  loop.listen(true);
  scan('Spinach', 'Spinach');
  await pass(500);
  expect(lineOf('Spinach')).toMatchObject({
    state: 'CONFIRMED',
    itemData: { itemLocation: [{ quantities: [{ packagingDate: '2024-05-16', pickedQuantity: 2 }] }] },
  });
  expect(packedOn(NOW)).toBe(NOW - DAY);
});

it('asks for the number of several units, and for the IMEI of a phone', async () => {
  open(
    [
      ['Cola', 2],
      ['Smartphone', 1],
    ],
    { config: { MULTI_QTY_CONFIRMATION_ENABLED: true, EQUIPMENT_ID_CAPTURE_ENABLED: true } },
  );
  scan('Cola', 'Cola');
  await pass(500);
  expect(shown()).toBe('quantity input');
  loop.onConfirmQuantityInput();
  scan('Smartphone');
  // An enlarged picture holds the scanner, and stays until the picker closes it.
  loop.onZoomImageHandler(true);
  await pass(5000);
  expect(shown()).toBe('Smartphone 1');
  loop.onZoomImageHandler(false);
  await pass(500);
  expect(shown()).toBe('IMEI capture');
  loop.onSubmitIMEI(['356938035643809']);
  const equipmentIdentifiers = [{ equipmentId: '356938035643809', equipmentIdType: 'IMEI' }];
  expect(lineOf('Smartphone')).toMatchObject({
    state: 'CONFIRMED',
    pickedBatches: [{ equipmentIdentifiers }],
    itemData: { pickedBatches: [{ equipmentIdentifiers }] },
  });
  expect(lineOf('Cola').state).toBe('CONFIRMED');
});

it('takes each unit of a pharmacy order once, however fast it is scanned', async () => {
  open([['Paracetamol', 2]], { metadata: { externalPharmaOrder: true } });
  const unit = (number: number) => unitLabelOf(productNamed('Paracetamol'), number);
  const closeNotice = () => {
    store.dispatch(
      ScanStateAction.setBarcodeIssueConfig({ isPopupVisible: false, isBarcodeIssueMode: false }),
    );
    store.dispatch(ScanStateAction.setScanEnabled(true));
    loop.listen(true);
    return pass(100);
  };
  pod.answers = [{ path: '*getSkuDetailsFromBarcode', status: 500 }];
  loop.onBarcodeScan(unit(1));
  await pass(100);
  expect(getShownMessage()).toMatchObject({ text: 'Unit could not be looked up. Please scan it again' });
  // Which he does at once: there is nothing to close.
  loop.onBarcodeScan(unit(1));
  loop.onBarcodeScan(unit(1));
  loop.onBarcodeScan(unit(2));
  await pass(100);
  expect(shown()).toBe('Unit already scanned');
  // The unit scanned meanwhile is counted as soon as the picker has read the notice.
  await closeNotice();
  expect(shown()).toBe('Paracetamol 2');
  await pass(500);
  expect(lineOf('Paracetamol').pickedBatches).toEqual(
    [1, 2].map((number) => ({ isn: unit(number), pickedQty: 1 })),
  );
});

it('follows a decision that changes the line under the count', async () => {
  open([
    ['Cola', 3],
    ['Honey', 1],
  ]);
  scan('Cola', 'Cola');
  const change = (part: Partial<PickingItem>, availableQuantity: number) => {
    const items = lines().map((line, place) =>
      place === 0 ? { ...line, ...part, itemData: { ...line.itemData, availableQuantity } } : line,
    );
    store.dispatch(PickingFlowSliceAction.updateOngoingPickingJobItems({ currentOrderJobId: ORDER, items }));
    loop.checkCount();
  };
  change({}, 2);
  await pass(500);
  expect(lineOf('Cola')).toMatchObject({ state: 'CONFIRMED', itemData: { availableQuantity: 2 } });

  scan('Honey');
  store.dispatch(
    PickingFlowSliceAction.updateOngoingPickingJobItems({
      currentOrderJobId: ORDER,
      items: lines().map((line) => ({ ...line, state: 'REMOVED' as const, itemProccessed: true })),
    }),
  );
  loop.checkCount();
  await pass(500);
  expect(shown()).toBe('list');
  expect(lineOf('Honey').state).toBe('REMOVED');
});
