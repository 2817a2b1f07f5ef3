import type { ReviewState } from '@/core/texts/reviewVocabulary';
import type { PackagingReviewSku, ReviewOrder, ReviewSku } from '@/features/reviews/types';
import { filledText, oneOf, openRecord, optional, record } from '../checks';
import { type Domain, refusal, route, success } from '../domain';
import type { Pod } from '../pod';
import { PICKER, pickerHeaders, requestHeaders, TASKS, taskHeaders } from '../protocol';
import { activeOrders, itemsOf, noSuchOrder } from './orders';
import type { Worker } from './people';

/** What pickers flagged for a manager and how it was decided, by order job id. */
interface ReviewsState {
  items: Record<string, ReviewOrder>;
  photos: Record<string, ReviewOrder>;
  bags: Record<string, ReviewOrder>;
  /** Since when a picker waits, by order job id; epoch ms */
  askedAt: Record<string, number>;
}

type Queue = Exclude<keyof ReviewsState, 'askedAt'>;

const isPending = ({ reviewState }: { reviewState: ReviewState }) => reviewState === 'PENDING';
const isUndecided = ({ skus, packagingSkus, imageUploadIssueDetails }: ReviewOrder) =>
  skus?.some(isPending) || packagingSkus?.some(isPending) || imageUploadIssueDetails?.status === 'PENDING';

const countUndecided = (reviews: Record<string, ReviewOrder>) =>
  Object.values(reviews).filter(isUndecided).length;

/** The order's entry in a queue, opened by the first report. */
function entryOf(pod: Pod, queue: Queue, orderId: string, { name }: Pick<Worker, 'name'>): ReviewOrder {
  const reviews = pod.state.reviews[queue];
  reviews[orderId] ??= {
    orderDetails: {
      id: `${queue}-${orderId}`,
      orderId,
      storeId: pod.state.orders.byId[orderId]?.storeId,
      pickerName: name,
      createdAt: pod.now(),
    },
  };
  return reviews[orderId];
}

const withSku = <Sku extends { skuId: string }>(skus: Sku[] | undefined, sku: Sku) => [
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

/** Where nobody works as a manager, a picker who waits is helped after a while all the same. */
function letManagerDecide(pod: Pod, orderId: string) {
  const askedAt = pod.state.reviews.askedAt[orderId] ?? pod.now();
  if (pod.now() - askedAt >= MANAGER_DECIDES_AFTER_MS) decide(pod, orderId, 'APPROVED');
}

const decision = oneOf('PENDING', 'APPROVED', 'REJECTED', 'REVERTED');

export const reviews: Domain<ReviewsState> = {
  opening: () => ({ items: {}, photos: {}, bags: {}, askedAt: {} }),

  happenings: {
    'Picker wants to remove an item': (pod) => {
      const order = activeOrders(pod).find(({ orderJobId }) => !pod.state.reviews.items[orderJobId]);
      const skuId = order && itemsOf(order)[0]?.itemId;
      if (!skuId) return undefined;
      const { orderJobId } = order;
      const item = reportedItem(pod, orderJobId, { id: orderJobId, issueType: 'REMOVE_ITEM', skuId });
      if (item) entryOf(pod, 'items', orderJobId, { name: 'Mira Solen' }).skus = [item];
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
        return success({
          count: countUndecided(items),
          imageUploadIssueCount: countUndecided(photos),
          removePackagingIssueCount: countUndecided(bags),
        });
      },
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
        sku: optional(openRecord({ skuId: filledText, reviewState: decision })),
        packagingSku: optional(openRecord({ skuId: filledText, reviewState: decision })),
        imageUploadIssueDetails: optional(record({ status: decision })),
      }),
      answer: ({ pod, query: { orderId }, body }) => {
        const { items, photos, bags } = pod.state.reviews;
        const { sku, packagingSku, imageUploadIssueDetails } = body;
        const item = items[orderId]?.skus?.find(({ skuId }) => skuId === sku?.skuId);
        const bag = bags[orderId]?.packagingSkus?.find(({ skuId }) => skuId === packagingSku?.skuId);
        const photo = imageUploadIssueDetails && photos[orderId];
        if (!item && !bag && !photo) return refusal('Nothing to review in this order');
        if (item && sku) item.reviewState = sku.reviewState;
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
