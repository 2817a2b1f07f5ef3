import type { OrderHistoryEntry, PickerOrderJob } from '@/orders/types';
import { json, list, number, openRecord, optional, text } from '../checks';
import { type Domain, route, success } from '../domain';
import type { Pod } from '../pod';
import { PICKER, pickerHeaders, requestHeaders } from '../protocol';
import { DAY } from '../store/dates';
import { attachmentsOf, itemsOf } from './orders';

function toEntry(pod: Pod, order: PickerOrderJob): OrderHistoryEntry {
  const { orderJobId, state, orderJobCreateTime, storeDetails, deHandshakes } = order;
  return {
    orderJobId,
    state,
    orderJobCreateTime,
    jobCreatedTime: orderJobCreateTime,
    storeDetails,
    deHandshakes,
    items: itemsOf(order),
    attachments: attachmentsOf(pod, order),
  };
}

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
  fetchReturnOtp: optional(text),
  pageSize: optional(number),
  page: optional(number),
});

/** Order ids come without quotes. Read as numbers, those of more than 15 digits could be rounded. */
const quoteIds = (sent: string) =>
  sent.replace(
    /("orderJobIds":\[)([^\]"]+)/,
    (_, start: string, ids: string) => `${start}${JSON.stringify(ids.split(',')).slice(1, -1)}`,
  );
const historyFilters: typeof filters = {
  read: (value, at) => json(filters).read(quoteIds(text.read(value, at)), at),
};

export const orderHistory: Domain<null> = {
  opening: () => null,

  routes: [
    route('GET', `${PICKER}/api/v1/zuno-picker/get-history`, {
      headers: pickerHeaders,
      query: { filters: optional(historyFilters) },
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
        const { passcodes } = pod.state.salesReturns;
        const content = found.slice(page * pageSize, (page + 1) * pageSize).map((order) => {
          const entry = toEntry(pod, order);
          if (query.filters?.fetchReturnOtp !== 'true') return entry;
          return { ...entry, metadata: { returnPasscode: passcodes[order.orderJobId] } };
        });
        return success({ content, totalPages: Math.ceil(found.length / pageSize) });
      },
    }),

    route('GET', `${PICKER}/api/v1/zuno-picker/job-states`, {
      headers: { ...requestHeaders, 'x-tid': /\S/ },
      answer: () => success(['NEW', 'PICKING', 'PICKED', 'DELIVERY_READY', 'DELIVERED', 'CANCELLED']),
    }),
  ],
};
