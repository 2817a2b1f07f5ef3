import { OrderDataState } from '@/orders/types';

/** Login hours that a picker should reach in a day. */
export const RECOMMENDED_LOGIN_HOURS = 8;

/** Full scale of the bar that shows them. */
export const LOGIN_HOURS_MAX_DURATION_HRS = 12;

export const PICKER_METRICS_LOGIN_HOURS_POINTER = [
  { value: 0, label: 'Start' },
  { value: 4, label: '4 hrs' },
  { value: 8, label: '8 hrs' },
  { value: 12, label: '12 hrs' },
];

/** Below this many hours the bar's marker stays at its left end. */
export const MINIMUM_PICKER_PERFORMANCE_HOURS = 0.6;

/** The rank of an order's locations that are no real ones: the last. */
export const MAX_RANK = 1000000;

/** An order in one of these states opens the picking screens. */
export const pickingStates: readonly OrderDataState[] = [
  OrderDataState.NEW,
  OrderDataState.ON_HOLD,
  OrderDataState.ASSIGNED,
  OrderDataState.UN_ASSIGNED,
  OrderDataState.SCHEDULED,
  OrderDataState.PICKING,
];

/** An order in one of these states opens the order summary. */
export const pickedStates: readonly OrderDataState[] = [
  OrderDataState.UPCOMING,
  OrderDataState.DELIVERY_READY,
  OrderDataState.BILL_CONFIRMATION_REQUESTED,
  OrderDataState.PICKED,
];

/** The order of the tiles on the picker home. */
export const JOB_GROUP_ORDERING: readonly OrderDataState[] = [
  'DELAYED',
  'SALES_RETURN',
  'UN_ASSIGNED',
  'CANCELLED',
  'SCHEDULED',
  'NEW',
  'PICKING',
  'PICKED',
  'DELIVERY_READY',
  'CAFE_ORDER',
  'REPLENISHMENT_TASK',
];
