import fc from 'fast-check';
import type { PodConfig } from '@/core/config/podConfigTypes';
import { CommonSliceAction } from '@/core/store/commonSlice';
import { store } from '@/core/store/store';
import type { ReviewState } from '@/core/texts/reviewVocabulary';
import { sumOver } from '@/core/utils/sumOver';
import { mergeActiveJobs } from '@/features/picking-home/jobGroupRules';
import type { ReviewSku } from '@/features/reviews/types';
import {
  getB2CInvoiceRequestBatches,
  getB2CInvoiceRequestBatchesForEquipments,
} from '@/orders/billing/invoiceBatchRules';
import { PickingFlowSliceAction } from '@/orders/pickingSlice';
import type { EquipmentIdentifier, PickerOrderMetadata, PickingItem } from '@/orders/types';
import { logInToApp, openUncheckedStore } from '../../../../pod/appInProcess';
import { cases, type Made } from '../../../../pod/generatedCases';
import { connectPod } from '../../../../pod/inProcess';
import { DAY, dayFirst, isoDate } from '../../../../pod/store/dates';
import { type Line, makeOrder } from '../../../../pod/store/orders';
import { findBySku } from '../../../../pod/store/products';
import { determineOrderAction, getPayloadForConfirmOrderPickupApi } from '../confirmPickupRules';
import { ItemReviewsHelper } from '../itemReviewsHelper';
import { createOrderItemsOperations } from '../orderItemsService';
import { getItemQty } from '../pickingItemRules';
import { createItemReviewsOperations } from '../reviews/itemReviewsService';
import { createScanLoop } from './scanLoop';

jest.mock('expo-crypto', () => ({ randomUUID: () => require('node:crypto').randomUUID() }));

/**
 * A picker and his manager do whatever the app lets them, and he puts back what he is told to. He must be
 * able to finish the order. What the back end and the invoice are told of it must then lie in the bag: as
 * many units of each date, with these serial numbers and IMEIs.
 */

interface Goods {
  names: string[];
  metadata?: PickerOrderMetadata;
  config?: PodConfig;
}

const ORDERS: Record<string, Goods> = {
  'goods whose units are known one by one': {
    names: ['Paracetamol', 'Spinach', 'Honey'],
    metadata: { externalPharmaOrder: true },
  },
  'phones, and fruit with dated labels': {
    names: ['Smartphone', 'Red Apples', 'USB-C Cable'],
    config: { EQUIPMENT_ID_CAPTURE_ENABLED: true },
  },
  'several units that are counted again': {
    names: ['Cola', 'Red Apples', 'Smartphone'],
    config: { EQUIPMENT_ID_CAPTURE_ENABLED: true, MULTI_QTY_CONFIRMATION_ENABLED: true },
  },
};

/** By product, the units at each of its places. Most products are part of one combo. */
const order = fc.array(
  fc.record({
    units: fc.array(fc.integer({ min: 1, max: 3 }), { minLength: 1, maxLength: 2 }),
    isInCombo: fc.constantFrom(true, true, false),
  }),
  { minLength: 2, maxLength: 3 },
);
const ACTIONS = 'pick pick begin undo remove report approve reject replace restart'.split(' ');
const step = fc.record({ does: fc.constantFrom(...ACTIONS), which: fc.nat(5) });

/** What is told of one unit. */
interface Unit {
  date?: string;
  serials: string[];
}

const ORDER = '412777';
const NOW = Date.parse('2024-05-17T10:00:00+05:30');
const connection = connectPod();
const { pod, notes } = connection;
globalThis.requestIdleCallback = () => 0;
const pass = (ms: number) => jest.advanceTimersByTimeAsync(ms);
const during = (work: Promise<unknown>) => Promise.all([work, pass(50)]);
const ignore = () => undefined;
const idsOf = (identifiers?: EquipmentIdentifier[] | null) =>
  (identifiers ?? []).map(({ equipmentId }) => equipmentId);

function makeJob(products: Made<typeof order>, { names, metadata }: Goods) {
  const lines = products.map(({ units }, index): Line => {
    const places = units.map((count, bin): [string, number] => [`A-0${bin + 1}-01`, count]);
    return [names[index] ?? '', sumOver(units, (count) => count), places];
  });
  const job = makeOrder(ORDER, 'PICKING', lines, NOW, { metadata });
  for (const item of (job.orderData ?? []).flatMap(({ items }) => items ?? []))
    if (item && products[names.indexOf(item.name ?? '')]?.isInCombo)
      Object.assign(item, { itemType: 'BOTH', combos: [{ comboSkuId: 'kit', comboQty: 1, qty: 1 }] });
  return job;
}

async function play(goods: Goods, products: Made<typeof order>, steps: Made<typeof step>[]) {
  const picking = () => store.getState().Picking;
  const items = () => picking().ongoingPickingJobs[ORDER]?.items ?? [];
  const { fetchManagerReviewStatus, onUndoItemUpdate } = createOrderItemsOperations(ORDER);
  const reviews = createItemReviewsOperations(ORDER);
  const job = makeJob(products, goods);
  pod.state.orders.byId = { [ORDER]: job };
  pod.state.reviews = { ...pod.state.reviews, items: {}, managerSeenAt: Number.POSITIVE_INFINITY };

  let loop = createScanLoop(ORDER);
  let leave = loop.start();
  async function start(ongoingPickingJobs = {}) {
    leave();
    store.dispatch({ type: 'CLEAR_ALL' });
    logInToApp(connection, '9000000001', 'PICKER');
    store.dispatch(CommonSliceAction.addAppConfig({ data: goods.config ?? {} }));
    store.dispatch(PickingFlowSliceAction.addPickingConfig({ data: goods.config }));
    const { activeJobs, ongoingJobs } = mergeActiveJobs(picking(), [structuredClone(job)], false, []);
    store.dispatch(PickingFlowSliceAction.addActiveJobs(activeJobs));
    store.dispatch(PickingFlowSliceAction.updateOnGoingJobs({ ...ongoingJobs, ongoingPickingJobs }));
    loop = createScanLoop(ORDER);
    leave = loop.start();
    loop.listen(true);
    await during(fetchManagerReviewStatus());
  }

  const bag = new Map<string, Unit[]>();
  let scans = 0;

  /** Takes the next unit from the shelf. Fresh goods lie there from two days, and say so on their labels. */
  function scanUnit({ itemData: { itemIdORG, spType } }: PickingItem): Unit {
    scans += 1;
    const barcode = findBySku(itemIdORG ?? '')?.barcode ?? '';
    const packed = NOW - DAY * (1 + (scans % 2));
    const isDated = spType === 'FnV';
    const isKnown = !!job.metadata?.externalPharmaOrder;
    const label = isDated ? `a_${barcode}_${dayFirst(packed)}` : barcode;
    const text = isKnown ? `${label}_U${scans}` : label;
    loop.onBarcodeScan(text);
    return { date: isDated ? isoDate(packed) : undefined, serials: isKnown ? [text] : [] };
  }

  async function pick(item: PickingItem, isCutOff = false) {
    const units: Unit[] = [];
    while (units.length < getItemQty(item.itemData)) {
      const unit = scanUnit(item);
      await pass(50);
      const { show, itemList } = loop.getState().variantPopupData;
      if (show) loop.onChooseVariant(itemList.findIndex(({ itemId }) => itemId === item.itemId));
      if (isCutOff) return loop.handleCloseReviewScanItem();
      // Of a line that he has chosen he takes all units at once.
      while (units.length < loop.getState().quantityForQtyConfirmation) units.push({ ...unit });
    }
    await pass(600);
    if (loop.getState().multiQtyInputData.show) loop.onConfirmQuantityInput();
    if (loop.getState().smartPhoneFlowData.show) {
      const imeis = units.map((_, phone) => String(350_000_000_000_000 + scans * 10 + phone)).slice(0, 2);
      loop.onSubmitIMEI(imeis);
      units.forEach((unit, phone) => {
        Object.assign(unit, { serials: imeis.slice(phone, phone + 1) });
      });
    }
    bag.set(item.itemId, units);
  }

  async function report(line: PickingItem, issue: 'REMOVE_ITEM' | 'BARCODE_ISSUE') {
    const body = ItemReviewsHelper.formatRemoveItemPayload(line.itemData, issue, ORDER);
    if (issue === 'REMOVE_ITEM') await during(reviews.removeItem(ignore, ignore, body));
    else await during(reviews.reportBarcodeIssue(ignore, ignore, body, body.skuId));
  }

  async function decide(review: ReviewSku, verdict: ReviewState) {
    review.reviewState = verdict;
    await during(fetchManagerReviewStatus());
  }

  async function act({ does, which }: Made<typeof step>) {
    const choose = <Entry>(list: Entry[] = []) => list[which % list.length];
    const shown = items().filter(({ itemData }) => itemData.display !== 'none');
    const open = choose(shown.filter(({ state }) => state === 'INIT'));
    const picked = choose(
      shown.filter(({ state, hasapprovedByManager }) => state === 'CONFIRMED' && !hasapprovedByManager),
    );
    const reported = pod.state.reviews.items[ORDER]?.skus ?? [];
    const pending = choose(reported.filter(({ reviewState }) => reviewState === 'PENDING'));
    const rejected = choose(reported.filter(({ reviewState }) => reviewState === 'REJECTED'));

    if (does === 'restart') await start(JSON.parse(JSON.stringify(picking().ongoingPickingJobs)));
    if (does === 'pick' && open) await pick(open);
    if (does === 'begin' && open) await pick(open, true);
    if (does === 'undo' && picked) onUndoItemUpdate(picked);
    if (does === 'remove' && open) await report(open, 'REMOVE_ITEM');
    // Where the back end looks units up, nobody is asked about their barcodes.
    if (does === 'report' && open && !open.externalPharmaOrder) await report(open, 'BARCODE_ISSUE');
    if (does === 'approve' && pending) await decide(pending, 'APPROVED');
    if (does === 'reject' && pending) await decide(pending, 'REJECTED');
    if (does === 'replace' && rejected) await during(reviews.replaceReviewItem(ignore, ignore, rejected));
  }

  /** The lines that he saw open. Only he closes them. */
  let seenOpen: string[] = [];

  function putBack() {
    for (const { itemId, state, itemData, hasapprovedByManager } of items()) {
      if (state !== 'CONFIRMED') {
        bag.delete(itemId);
        continue;
      }
      if (hasapprovedByManager && seenOpen.includes(itemId))
        throw new Error(`${itemData.name} closed by itself`);
      const units = getItemQty(itemData);
      // Units whose barcode doesn't scan are taken without it, once the manager agrees.
      const unseen = Array.from({ length: hasapprovedByManager ? units : 0 }, (): Unit => ({ serials: [] }));
      const held = bag.get(itemId) ?? unseen;
      if (units > held.length)
        throw new Error(`${itemData.name}: ${units} count, and ${held.length} lie in the bag`);
      const oldestFirst = [...held].sort((one, other) => (one.date ?? '').localeCompare(other.date ?? ''));
      bag.set(itemId, oldestFirst.slice(0, units));
    }
    seenOpen = items().flatMap(({ itemId, state, itemData }) =>
      state === 'INIT' && itemData.display !== 'none' ? itemId : [],
    );
  }

  await start();
  const isDone = () => determineOrderAction(job, items(), null, store.getState().Auth.user) !== undefined;
  for (let turn = 0; turn < steps.length || (!isDone() && turn < 150); turn += 1) {
    const does = ['approve', 'replace', 'pick'][turn % 3] ?? '';
    await act(steps[turn] ?? { does, which: Math.floor(turn / 3) });
    putBack();
  }
  leave();
  expect(isDone()).toBe(true);

  const updates = getPayloadForConfirmOrderPickupApi(items());
  const told = updates.flatMap(({ itemId, packagingDate, pickedQty = 0, pickedBatches }) => [
    ...Array.from({ length: pickedQty }, () => `${itemId} ${packagingDate}`),
    ...pickedBatches.flatMap(({ isn, equipmentIdentifiers }) => isn ?? idsOf(equipmentIdentifiers)),
  ]);
  const held = [...bag].flatMap(([itemId, units]) =>
    units.flatMap(({ date, serials }) => [`${itemId.split('-')[0]} ${date}`, ...serials]),
  );
  expect(told.sort()).toEqual(held.sort());

  const invoiced = job.metadata?.externalPharmaOrder
    ? getB2CInvoiceRequestBatches(ORDER, items()).pickedBatches.flatMap(({ batches }) => batches)
    : getB2CInvoiceRequestBatchesForEquipments(ORDER, items()).pickedBatches.flatMap(({ batches }) =>
        batches.flatMap(({ equipmentIdentifiers }) => idsOf(equipmentIdentifiers)),
      );
  expect(invoiced).toHaveLength([...bag.values()].flat().flatMap(({ serials }) => serials).length);
  expect(notes.splice(0)).toEqual([]);
}

beforeAll(() => {
  openUncheckedStore();
  jest.useFakeTimers({ now: NOW });
});

it.each(Object.entries(ORDERS))('%s', async (_what, goods) => {
  const history = fc.array(step, { maxLength: 20, size: 'max' });
  await fc.assert(
    fc.asyncProperty(order, history, (products, steps) => play(goods, products, steps)),
    cases(100),
  );
});
