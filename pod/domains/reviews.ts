import { ScreenNames } from '@/core/navigation/screenNames';
import type { ReviewState } from '@/core/texts/reviewVocabulary';
import type { PackagingReviewSku, ReviewOrder, ReviewSku } from '@/features/reviews/types';
import { filledText, oneOf, openRecord, optional, record, text } from '../checks';
import { type Domain, refusal, route, success } from '../domain';
import type { Pod } from '../pod';
import { PICKER, pickerHeaders, requestHeaders, TASKS, taskHeaders } from '../protocol';
import { productNamed } from '../store/products';
import { activeOrders, itemsOf, noSuchOrder } from './orders';
import type { Worker } from './people';

/** What pickers flagged for a manager and how it was decided, by order job id. */
interface ReviewsState {
  items: Record<string, ReviewOrder>;
  photos: Record<string, ReviewOrder>;
  bags: Record<string, ReviewOrder>;
  /** Since when a picker waits, in epoch ms, by order job id. */
  askedAt: Record<string, number>;
  /** When a manager last looked at what waits, in epoch ms. */
  managerSeenAt: number;
}

type Queue = Exclude<keyof ReviewsState, 'askedAt' | 'managerSeenAt'>;

const isPending = ({ reviewState }: { reviewState: ReviewState }) => reviewState === 'PENDING';
const isUndecided = ({ skus, packagingSkus, imageUploadIssueDetails }: ReviewOrder) =>
  skus?.some(isPending) || packagingSkus?.some(isPending) || imageUploadIssueDetails?.status === 'PENDING';

const undecidedOf = (reviews: Record<string, ReviewOrder>) => Object.values(reviews).filter(isUndecided);

/** The order's entry in a queue, opened by the first report. */
function entryOf(pod: Pod, queue: Queue, orderId: string, { name }: Pick<Worker, 'name'>): ReviewOrder {
  const reviews = pod.state.reviews[queue];
  const order = pod.state.orders.byId[orderId];
  reviews[orderId] ??= {
    orderDetails: {
      id: `${queue}-${orderId}`,
      orderId,
      storeId: order?.storeId,
      pickerName: name,
      createdAt: pod.now(),
      containsPerishableItems: order && itemsOf(order).some(({ perishable }) => perishable),
    },
  };
  return reviews[orderId];
}

const withSku = <Sku extends { skuId: string }>(skus: Sku[] | null | undefined, sku: Sku) => [
  ...(skus ?? []).filter(({ skuId }) => skuId !== sku.skuId),
  sku,
];

const report = openRecord({
  id: filledText,
  issueType: oneOf('REMOVE_ITEM', 'BARCODE_ISSUE', 'REMOVE_PACKAGING_BAG'),
  skuId: filledText,
});
type Report = ReturnType<typeof report.read>;

function reportedItem(pod: Pod, orderId: string, { skuId, issueType, ...further }: Report) {
  const order = pod.state.orders.byId[orderId];
  const item = order && itemsOf(order).find(({ itemId }) => itemId === skuId);
  if (!item || issueType === 'REMOVE_PACKAGING_BAG') return undefined;
  const { userScannedBarcode } = further;
  const sku: ReviewSku = {
    skuId,
    issueType,
    reviewState: 'PENDING',
    userScannedBarcode: typeof userScannedBarcode === 'string' ? userScannedBarcode : undefined,
    itemData: {
      skuId,
      name: item.name,
      description: item.description,
      variant: item.variant,
      images: item.imageIds,
      price: item.storePrice,
      totalQuantity: item.quantity,
      barcode: item.barcode,
      perishable: item.perishable,
      expiryDate: item.expiryDate,
    },
  };
  return sku;
}

function reportedBag(pod: Pod, orderId: string, { skuId }: Report): PackagingReviewSku | undefined {
  const packaging = pod.state.orders.byId[orderId]?.packagingDetails;
  const bag = packaging?.packagingRecommendations?.find((candidate) => candidate.skuId === skuId);
  return bag && { id: `${orderId}-${skuId}`, skuId, reviewState: 'PENDING', itemData: bag };
}

const MANAGER_DECIDES_AFTER_MS = 30_000;
const MANAGER_STAYS_MS = 60_000;

/** Decides everything that a picker of this order waits for. */
function decide(pod: Pod, orderId: string, verdict: ReviewState) {
  const { items, photos, bags, askedAt } = pod.state.reviews;
  const reported = [...(items[orderId]?.skus ?? []), ...(bags[orderId]?.packagingSkus ?? [])];
  for (const sku of reported.filter(isPending)) sku.reviewState = verdict;
  const photo = photos[orderId]?.imageUploadIssueDetails;
  if (photo?.status === 'PENDING') photo.status = verdict;
  delete askedAt[orderId];
}

const decideAll = (pod: Pod, verdict: ReviewState) => {
  for (const orderId of Object.keys(pod.state.reviews.askedAt)) decide(pod, orderId, verdict);
  return undefined;
};

/** While nobody works as a manager, a report is approved after a while, so that the picker can go on. */
function letManagerDecide(pod: Pod, orderId: string) {
  const { askedAt: times, managerSeenAt } = pod.state.reviews;
  if (pod.now() - managerSeenAt < MANAGER_STAYS_MS) return;
  const askedAt = times[orderId] ?? pod.now();
  if (pod.now() - askedAt >= MANAGER_DECIDES_AFTER_MS) decide(pod, orderId, 'APPROVED');
}

/** An active order in which nobody has reported anything of this kind yet. */
const orderWithout = (pod: Pod, queue: Queue) =>
  activeOrders(pod).find(({ orderJobId }) => !pod.state.reviews[queue][orderJobId]);

const A_PICKER = { name: 'Mira Solen' };

/** Somebody reports the first item of an order. */
function reportFirstItem(pod: Pod, issueType: 'REMOVE_ITEM' | 'BARCODE_ISSUE', userScannedBarcode?: string) {
  const order = orderWithout(pod, 'items');
  const skuId = order && itemsOf(order)[0]?.itemId;
  if (!skuId) return undefined;
  const { orderJobId } = order;
  const item = reportedItem(pod, orderJobId, { id: orderJobId, issueType, skuId, userScannedBarcode });
  if (item) entryOf(pod, 'items', orderJobId, A_PICKER).skus = [item];
  return undefined;
}

/** What the manager scans to see for himself. */
const reportedBarcodes = (pod: Pod) =>
  undecidedOf(pod.state.reviews.items).flatMap(({ skus }) =>
    (skus ?? []).flatMap(({ reviewState, userScannedBarcode, itemData }) =>
      reviewState === 'PENDING' && userScannedBarcode
        ? [{ text: userScannedBarcode, label: `Reported for ${itemData.name}` }]
        : [],
    ),
  );

/** What waits in a queue. A manager who asks for it counts as at work. */
function showQueue(pod: Pod, queue: Queue) {
  pod.state.reviews.managerSeenAt = pod.now();
  return success(undecidedOf(pod.state.reviews[queue]));
}

const decision = oneOf('PENDING', 'APPROVED', 'REJECTED', 'REVERTED');

export const reviews: Domain<ReviewsState> = {
  opening: () => ({ items: {}, photos: {}, bags: {}, askedAt: {}, managerSeenAt: 0 }),
  codes: (pod, worker) =>
    worker?.role === 'MANAGER'
      ? [
          {
            title: 'Reported barcodes',
            screens: [ScreenNames.PICK_ITEM_FOR_REVIEW_SCREEN, ScreenNames.PICK_ITEM_CONFIRM_REJECT_SCREEN],
            codes: reportedBarcodes(pod),
          },
        ]
      : [],

  happenings: {
    'Picker wants to remove an item': (pod) => reportFirstItem(pod, 'REMOVE_ITEM'),
    'Picker finds another barcode on an item': (pod) =>
      reportFirstItem(pod, 'BARCODE_ISSUE', productNamed('Green Tea').barcode),
    'Picker finds a barcode that nobody knows': (pod) =>
      reportFirstItem(pod, 'BARCODE_ISSUE', '8909999000017'),
    'Picker can’t take photos of an order': (pod) => {
      const order = orderWithout(pod, 'photos');
      if (order)
        entryOf(pod, 'photos', order.orderJobId, A_PICKER).imageUploadIssueDetails = { status: 'PENDING' };
      return undefined;
    },
    'Picker misses the bags for an order': (pod) => {
      const order = orderWithout(pod, 'bags');
      const skuIds =
        order?.packagingDetails?.packagingRecommendations?.flatMap(({ skuId }) => skuId ?? []) ?? [];
      if (!order || skuIds.length === 0) return undefined;
      const { orderJobId: id } = order;
      const issueType = 'REMOVE_PACKAGING_BAG';
      entryOf(pod, 'bags', id, A_PICKER).packagingSkus = skuIds.flatMap(
        (skuId) => reportedBag(pod, id, { id, issueType, skuId }) ?? [],
      );
      return undefined;
    },
    'Manager approves what pickers reported': (pod) => decideAll(pod, 'APPROVED'),
    'Manager rejects what pickers reported': (pod) => decideAll(pod, 'REJECTED'),
  },

  routes: [
    route('GET', `${TASKS}/api/v1/manager/reviewOrdersCount`, {
      headers: taskHeaders,
      answer: ({ pod }) => {
        const { items, photos, bags } = pod.state.reviews;
        pod.state.reviews.managerSeenAt = pod.now();
        return success({
          count: undecidedOf(items).length,
          imageUploadIssueCount: undecidedOf(photos).length,
          removePackagingIssueCount: undecidedOf(bags).length,
        });
      },
    }),

    route('GET', `${TASKS}/api/v1/manager/reviewOrders`, {
      headers: taskHeaders,
      answer: ({ pod }) => showQueue(pod, 'items'),
    }),
    route('GET', `${TASKS}/api/v1/manager/reviewOrders/IMAGE_UPLOAD`, {
      headers: taskHeaders,
      answer: ({ pod }) => showQueue(pod, 'photos'),
    }),
    route('GET', `${TASKS}/api/v1/manager/reviewOrders/REMOVE_PACKAGING_BAG`, {
      headers: taskHeaders,
      answer: ({ pod }) => showQueue(pod, 'bags'),
    }),

    route('POST', `${TASKS}/api/v1/picker/reportItem`, {
      headers: requestHeaders,
      query: { orderId: filledText },
      body: report,
      answer: ({ pod, query: { orderId }, body, worker }) => {
        pod.state.reviews.askedAt[orderId] = pod.now();
        if (body.issueType === 'REMOVE_PACKAGING_BAG') {
          const bag = reportedBag(pod, orderId, body);
          if (!bag) return refusal('This bag is not part of the order');
          const entry = entryOf(pod, 'bags', orderId, worker);
          entry.packagingSkus = withSku(entry.packagingSkus, bag);
          return success(entry);
        }
        const item = reportedItem(pod, orderId, body);
        if (!item) return refusal('This item is not part of the order');
        const entry = entryOf(pod, 'items', orderId, worker);
        entry.skus = withSku(entry.skus, item);
        return success(entry);
      },
    }),

    route('GET', `${TASKS}/api/v1/picker/reviewOrder`, {
      headers: requestHeaders,
      query: { orderId: filledText, issueType: optional(oneOf('REMOVE_PACKAGING_BAG')) },
      answer: ({ pod, query: { orderId, issueType } }) => {
        letManagerDecide(pod, orderId);
        const { items, bags } = pod.state.reviews;
        return success((issueType ? bags : items)[orderId] ?? { skus: [], packagingSkus: [] });
      },
    }),

    // A manager's decision, or a picker who takes a report back.
    route('POST', `${TASKS}/api/v1/manager/reviewOrder`, {
      headers: taskHeaders,
      query: { orderId: filledText },
      body: openRecord({
        orderDetails: openRecord({ orderId: filledText }),
        sku: optional(openRecord({ skuId: filledText, reviewState: decision, reason: optional(text) })),
        packagingSku: optional(openRecord({ skuId: filledText, reviewState: decision })),
        imageUploadIssueDetails: optional(record({ status: decision })),
      }),
      answer: ({ pod, query: { orderId }, body }) => {
        const { items, photos, bags } = pod.state.reviews;
        const { sku, packagingSku, imageUploadIssueDetails } = body;
        const reported = items[orderId]?.skus?.filter(({ skuId }) => skuId === sku?.skuId) ?? [];
        const bag = bags[orderId]?.packagingSkus?.find(({ skuId }) => skuId === packagingSku?.skuId);
        const photo = imageUploadIssueDetails && photos[orderId];
        if (reported.length === 0 && !bag && !photo) return refusal('Nothing to review in this order');
        for (const item of reported)
          Object.assign(item, { reviewState: sku?.reviewState, reason: sku?.reason });
        if (bag && packagingSku) bag.reviewState = packagingSku.reviewState;
        if (photo) photo.imageUploadIssueDetails = imageUploadIssueDetails;
        return success({ orderDetails: body.orderDetails });
      },
    }),

    route('POST', `${PICKER}/api/v1/zuno-picker/reportItem/{orderJobId}`, {
      headers: pickerHeaders,
      body: record({ id: filledText, orderId: filledText, issueType: oneOf('IMAGE_UPLOAD') }),
      answer: ({ pod, params: { orderJobId }, worker }) => {
        if (!pod.state.orders.byId[orderJobId]) return noSuchOrder(orderJobId);
        pod.state.reviews.askedAt[orderJobId] = pod.now();
        entryOf(pod, 'photos', orderJobId, worker).imageUploadIssueDetails = { status: 'PENDING' };
        return success();
      },
    }),

    route('GET', `${PICKER}/api/v1/zuno-picker/reviewOrder/v2/{orderJobId}/IMAGE_UPLOAD`, {
      headers: pickerHeaders,
      answer: ({ pod, params: { orderJobId } }) => {
        letManagerDecide(pod, orderJobId);
        return success(pod.state.reviews.photos[orderJobId] ?? {});
      },
    }),
  ],
};
