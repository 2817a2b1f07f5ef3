import { packagingConditionsSelector } from '@/features/order-completion/summary/orderSummarySelectors';
import { getBagsNotLeftOut } from '@/orders/packaging/bagTypeRules';
import type { PackagingBag } from '@/orders/packaging/types';
import type { PickerOrderJob } from '@/orders/types';
import rootReducer from '@/startup/rootReducer';
import { BAGS, type BagName, bagCode, stockedBags } from '../../../../pod/store/bags';
import { addExtraBagItemInStorage } from '../bagScanRules';
import { getScanRefusal, isPackingDone, onPrefixScanItem } from './approvalScanRules';

jest.mock('@/platform/errorMonitor');

const KINDS: BagName[] = ['reusable', 'ice', 'medium', 'sticker'];

/** Each kind is absent, recommended, or left out with a manager's approval, which may be about one bag of two. */
const ORDERS = KINDS.reduce<PackagingBag[][]>(
  (orders, kind) =>
    orders.flatMap((bags) => {
      const bag = { ...BAGS[kind], id: bags.length + 1, itemProcessed: false };
      const leftOut: PackagingBag = { ...bag, reviewState: 'APPROVED' };
      return [bags, [...bags, bag], [...bags, leftOut], [...bags, leftOut, { ...bag, id: bag.id + 1 }]];
    }),
  [[]],
);

/** Scans a bag of each kind; the order keeps those that are taken. */
const pack = (recommended: PackagingBag[], stocked: PackagingBag[]) =>
  KINDS.reduce((bags, kind) => {
    const match = onPrefixScanItem(bagCode(kind, 1), bags, stocked);
    let packed = bags;
    if (match.matchedItem && !getScanRefusal(match, bags)) {
      addExtraBagItemInStorage([match.matchedItem], bags, (changed) => {
        packed = changed;
      });
    }
    return packed;
  }, recommended);

const state = rootReducer(undefined, { type: 'START' });
// It names no kind of packaging, so that every bag counts.
const currentOrder: PickerOrderJob = {
  orderJobId: '1',
  storeId: '1',
  state: 'PICKED',
  stateDesc: '',
  orderJobCreateTime: 0,
};
const canBeBilled = (packagingRecommendations: PackagingBag[]) =>
  packagingConditionsSelector(
    {
      ...state,
      Picking: {
        ...state.Picking,
        currentOrder,
        ongoingJobs: { 1: { packaging: { packagingRecommendations }, isConfirmPackagingCTAClicked: true } },
      },
    },
    '1',
  );

it.each([
  ['', stockedBags()],
  [', though it comes without the store’s bags', []],
])('leads every order on, whatever it is packed in and whatever a manager lets out%s', (_, stocked) => {
  const isBagKnown = (recommended: PackagingBag[]) =>
    getBagsNotLeftOut(recommended).length + stocked.length > 0;
  const stuck = ORDERS.filter(isBagKnown).flatMap((recommended) => {
    const packed = pack(recommended, stocked);
    const step = !isPackingDone(packed, stocked) ? 'confirm' : !canBeBilled(packed) && 'bill';
    const names = recommended.map(
      ({ itemQrPrefixes, reviewState }) => `${itemQrPrefixes?.[0]}${reviewState ? ' left out' : ''}`,
    );
    return step ? [`${step}: ${names.join(', ')}`] : [];
  });
  expect(ORDERS).toHaveLength(256);
  expect(stuck).toEqual([]);
});
