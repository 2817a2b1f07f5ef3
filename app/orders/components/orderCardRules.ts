import {
  formatAMPM,
  formatDateTimeToSpecificFormat,
  isTodayDate,
  isTomorrowDate,
  unixFromSecondToMilliSecond,
} from '@/core/utils/dateUtils';
import {
  getHistoryOrderItems,
  getOrderItems,
  getTotalItemCountVerbiage,
  getTotalOrderHistoryItemCount,
} from '../jobs/orderItemRules';
import { isUpcomingOrder } from '../jobs/orderJobRules';
import { DayLabel, type OrderDataState, type OrderHistoryEntry, type PickerOrderJob } from '../types';

/** What the cards read of an order, be it active or past. */
export interface CardOrder
  extends Pick<
    PickerOrderJob,
    'orderJobId' | 'orderJobStatus' | 'storeDetails' | 'orderData' | 'acknowledgment' | 'metadata'
  > {
  state?: OrderDataState | null;
  orderJobCreateTime?: number | null;
  /** Of a past order. Those of an active one are in `orderData`. */
  items?: OrderHistoryEntry['items'];
}

const MINUTE = 60 * 1000;
const HOUR = 60 * MINUTE;
const INDENTED_LINE = `\n${' '.repeat(12)}`;

const dayOf = (time: number) => formatDateTimeToSpecificFormat(time, 'ddd MMM DD YYYY');
const dayAndTime = (time?: number | null) => (time ? `${dayOf(time)} | ${formatAMPM(time)}` : '');

/** When an upcoming order is to be delivered, in epoch ms. */
function getSlot(order: CardOrder) {
  const { slotStartTime, slotEndTime } = order.metadata ?? {};
  if (!isUpcomingOrder(order) || !slotStartTime || !slotEndTime) return null;
  return {
    start: unixFromSecondToMilliSecond(slotStartTime),
    end: unixFromSecondToMilliSecond(slotEndTime),
  };
}

export function isTomorrowStyleOnOrderStateDisplayText(order: CardOrder) {
  const start = unixFromSecondToMilliSecond(order.metadata?.slotStartTime ?? 0);
  return isUpcomingOrder(order) && isTomorrowDate(new Date(start));
}

/** A state as workers read it. Only its first underscore becomes a blank. */
export const getStateTitle = (state?: string | null) => (state ?? '').replace('_', ' ');

export function getOrderStateDisplayText(order: CardOrder): string {
  const slot = getSlot(order);
  if (slot && isTodayDate(new Date(slot.start))) return DayLabel.TODAY;
  if (slot && isTomorrowDate(new Date(slot.end))) return DayLabel.TOMORROW;
  return getStateTitle(order.state);
}

export function getOrderTimeStamp(order: CardOrder) {
  const slot = getSlot(order);
  if (!slot) return dayAndTime(order.orderJobCreateTime);
  return [`${dayOf(slot.start)},`, `${formatAMPM(slot.start)} - `, formatAMPM(slot.end)].join(INDENTED_LINE);
}

export const delayedOrderTimeStamp = (order: CardOrder) =>
  `Ordered at: ${dayAndTime(order.orderJobCreateTime)}`;

/** How long an order has been in a picker's hands. */
export function getPastMinutes(time: number) {
  const past = Date.now() - time;
  const hours = Math.floor(past / HOUR);
  const minutes = Math.floor((past % HOUR) / MINUTE);
  const parts = [
    ...(hours > 0 ? [`${hours} HOUR${hours > 1 ? 'S' : ''}`] : []),
    ...(minutes > 0 ? [`${minutes} MINUTES`] : []),
  ];
  return `PICKING FROM ${parts.join('\nAND ')}`;
}

export const getItemCountVerbiage = (order: CardOrder, isOrderHistoryData: boolean) =>
  isOrderHistoryData
    ? getTotalOrderHistoryItemCount(getHistoryOrderItems(order))
    : getTotalItemCountVerbiage(getOrderItems(order));
