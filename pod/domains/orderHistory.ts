import type { OrderHistoryEntry, PickerOrderJob } from '@/features/picking-home/types';
import { filledText, json, list, number, openRecord, optional, text } from '../checks';
import { type Domain, refusal, route, success } from '../domain';
import { PICKER, pickerHeaders, requestHeaders, TASKS } from '../protocol';
import { DAY } from '../store/dates';
import { itemsOf, noSuchOrder } from './orders';

interface ReturnJob {
  jobId: string;
  attributes: { isOtpAvailable: boolean; otp?: string; missingOtpReason?: string };
}

interface HistoryState {
  /** What delivery executives bring back, by the executive's id. */
  returnJobs: Record<string, ReturnJob[]>;
}

const toEntry = ({ orderData, ...order }: PickerOrderJob): OrderHistoryEntry => ({
  ...order,
  id: order.orderJobId,
  items: itemsOf({ ...order, orderData }),
  attachments: [],
  jobCreatedTime: order.orderJobCreateTime,
});

/** Midnight at the start of a day written as YYYY-M-D. */
function startOf(day: string) {
  const [year = 0, month = 1, date = 1] = day.split('-').map(Number);
  return new Date(year, month - 1, date).getTime();
}

const filters = openRecord({
  fromDate: optional(text),
  toDate: optional(text),
  storeIds: optional(list(text)),
  orderJobIds: optional(list(text)),
  pageSize: optional(number),
  page: optional(number),
});

export const orderHistory: Domain<HistoryState> = {
  opening: () => ({
    returnJobs: {
      '70011': [{ jobId: '412014', attributes: { isOtpAvailable: true, otp: '4821' } }],
      '70012': [
        { jobId: '411896', attributes: { isOtpAvailable: false, missingOtpReason: 'No return requested' } },
      ],
    },
  }),
  codes: (_pod, worker) =>
    worker?.role === 'MANAGER'
      ? [
          {
            title: 'Sales returns',
            codes: [
              { text: '70011', label: 'Delivery executive with a return' },
              { text: '70012', label: 'Delivery executive without a passcode' },
            ],
          },
        ]
      : [],

  routes: [
    route('GET', `${PICKER}/api/v1/zuno-picker/get-history`, {
      headers: pickerHeaders,
      query: { filters: optional(json(filters)) },
      answer: ({ pod, query }) => {
        const { fromDate, toDate, storeIds, orderJobIds, pageSize = 10, page = 0 } = query.filters ?? {};
        const from = fromDate ? startOf(fromDate) : 0;
        const until = toDate ? startOf(toDate) + DAY : Number.POSITIVE_INFINITY;
        const found = Object.values(pod.state.orders.byId)
          .filter(
            ({ orderJobId, storeId, orderJobCreateTime }) =>
              (!orderJobIds?.length || orderJobIds.includes(orderJobId)) &&
              (!storeIds?.length || storeIds.includes(storeId)) &&
              orderJobCreateTime >= from &&
              orderJobCreateTime < until,
          )
          .sort((one, other) => other.orderJobCreateTime - one.orderJobCreateTime);
        const content = found.slice(page * pageSize, (page + 1) * pageSize).map(toEntry);
        return success({ content, totalPages: Math.ceil(found.length / pageSize) });
      },
    }),

    route('GET', `${PICKER}/api/v1/zuno-picker/job-states`, {
      headers: { ...requestHeaders, 'x-tid': /\S/ },
      answer: () => success(['NEW', 'PICKING', 'PICKED', 'DELIVERY_READY', 'DELIVERED', 'CANCELLED']),
    }),

    route('PATCH', `${PICKER}/api/v1/zuno-picker/job/{orderJobId}/sales-return`, {
      headers: pickerHeaders,
      body: openRecord({
        scannedItemList: optional(list(openRecord({ skuId: filledText, itemQty: number }))),
      }),
      answer: ({ pod, params }) => {
        const order = pod.state.orders.byId[params.orderJobId];
        if (!order) return noSuchOrder(params.orderJobId);
        if (!order.metadata?.salesReturnState) return refusal('This order has nothing to return');
        order.metadata.salesReturnState = 'SALES_RETURN_COMPLETED';
        order.metadata.showSalesReturnEligibleTag = false;
        return success();
      },
    }),

    route('GET', `${TASKS}/api/v1/delivery/{deId}/jobs`, {
      headers: requestHeaders,
      answer: ({ pod, params }) => {
        const jobs = pod.state.orderHistory.returnJobs[params.deId];
        return jobs ? success({ jobs }) : refusal('No returns for this delivery executive');
      },
    }),
  ],
};
