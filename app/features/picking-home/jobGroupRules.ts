import { randomUUID } from 'expo-crypto';
import {
  API_COUNTER_DELAY_STORE_CONFIG,
  CAFE_ORDERS_POLL_TIMER_MS,
  DEFAULT_POLL_TIMER,
  MANAGER_DEFAULT_TIMER,
  PICKER_DEFAULT_INTERVAL,
} from '@/core/config/timings';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import type { LoggedInUser } from '@/core/session/authTypes';
import { isRoleManager, isRolePicker } from '@/core/session/userRules';
import { sumOver } from '@/core/utils/sumOver';
import { isSameData } from '@/core/utils/unchangedRecords';
import type { ReplenishmentTask } from '@/features/replenishment/types';
import {
  checkIfCafeOrder,
  checkIfDelayedJob,
  getAssignedTime,
  isListedIn,
  isVendorVerificationRequired,
} from '@/orders/jobs/orderJobRules';
import {
  type OngoingJob,
  type OngoingJobExtras,
  type OngoingPickingJob,
  OrderDataState,
  type OrderJobGroup,
  OrderStateDesc,
  OtherLocations,
  type PickerOrderItem,
  type PickerOrderJob,
  type PickerOrderLocation,
  type PickerStoreStatus,
} from '@/orders/types';
import { JOB_GROUP_ORDERING, MAX_RANK } from './constants';
import { isNewJob, isV1Order } from './homeRules';

const UNMAPPED_LOCATIONS: readonly string[] = Object.values(OtherLocations);

type GetSuffix = () => string;

/**
 * Adds to a line what the app needs. A line that is still at its place keeps its `itemId`, so that an
 * unchanged order stays the same record.
 */
function withClientFields(
  item: PickerOrderItem,
  held: PickerOrderItem | null | undefined,
  getSuffix: GetSuffix,
): PickerOrderItem {
  return {
    ...item,
    imageIds: item.imageIds ?? [],
    barcode: item.barcode ?? [],
    description: item.description ?? '',
    variant: item.variant ?? '',
    itemIdORG: item.itemId,
    itemId: held?.itemIdORG === item.itemId ? held.itemId : `${item.itemId}-${getSuffix()}`,
  };
}

function prepareLocation(
  location: PickerOrderLocation,
  held: PickerOrderLocation | undefined,
  getSuffix: GetSuffix,
): PickerOrderLocation {
  const isUnmapped = UNMAPPED_LOCATIONS.includes(location.locationId?.toLowerCase() ?? '');
  const items = location.items ?? [];
  return {
    ...location,
    ...(isUnmapped && { rank: MAX_RANK }),
    itemCount: items.length,
    items: items.map((item, index) => item && withClientFields(item, held?.items?.[index], getSuffix)),
  };
}

/**
 * The order as the server sent it, by the record that the app made of it. Polls bring most orders unchanged:
 * those keep their record.
 */
const receivedAs = new WeakMap<PickerOrderJob, PickerOrderJob>();

/** The orders as the app keeps them. Without a suffix, lines that `heldOrders` lack get a fresh UUID each. */
export function addExtraAttributesToPickingOrder(
  orders: readonly PickerOrderJob[],
  isManager: boolean,
  suffix?: string,
  heldOrders: readonly PickerOrderJob[] = [],
): PickerOrderJob[] {
  const getSuffix = () => suffix ?? randomUUID();
  const heldById = new Map(suffix ? [] : heldOrders.map((order) => [order.orderJobId, order]));
  return orders.map((order) => {
    if (!order.orderData) return order;
    const heldOrder = heldById.get(order.orderJobId);
    if (heldOrder && isSameData(receivedAs.get(heldOrder), order)) return heldOrder;
    const hasEveryItemOnce = isManager || isV1Order(order.locationMappingVersion);
    const orderData = hasEveryItemOnce
      ? removeDuplicatesFromPickingItems(order.orderData, isManager)
      : order.orderData;
    const held = heldOrder?.orderData;
    const kept = {
      ...order,
      orderData: orderData.map((location, index) => prepareLocation(location, held?.[index], getSuffix)),
    };
    receivedAs.set(kept, order);
    return kept;
  });
}

const SALES_RETURN_GROUP: OrderJobGroup = {
  jobStateDesc: OrderStateDesc.RETURN_ORDERS,
  count: 0,
  showNotification: false,
  jobState: OrderDataState.SALES_RETURN,
  isDelayed: false,
};

/** The tiles of the picker home. */
export function getJobGroups(
  orders: readonly PickerOrderJob[],
  isManager: boolean,
  replenishmentTasks: readonly Pick<ReplenishmentTask, 'task_id'>[],
): OrderJobGroup[] {
  const groups = new Map<string, OrderJobGroup>();
  const countIn = (jobStateDesc: string, jobState: OrderDataState): OrderJobGroup => {
    const group = groups.get(jobStateDesc) ?? {
      jobStateDesc,
      count: 0,
      showNotification: false,
      jobState,
      isDelayed: jobStateDesc === OrderStateDesc.DELAY_STATE_DESC,
    };
    group.count += 1;
    groups.set(jobStateDesc, group);
    return group;
  };

  for (const order of orders) {
    // The last order of a group decides on its marker.
    countIn(order.stateDesc, order.state).showNotification =
      isNewJob(order) || isVendorVerificationRequired(order);
    if (isManager && checkIfDelayedJob(order)) {
      countIn(OrderStateDesc.DELAY_STATE_DESC, OrderDataState.DELAYED);
    }
    if (isManager && checkIfCafeOrder(order)) {
      countIn(OrderStateDesc.CAFE_ORDERS_DESC, OrderDataState.CAFE_ORDER);
    }
  }
  for (const task of replenishmentTasks) {
    const group = countIn(OrderStateDesc.REPLENISHMENT_TASKS, OrderDataState.REPLENISHMENT_TASK);
    group.taskId ??= task.task_id;
  }

  const positionOf = (group: OrderJobGroup) => JOB_GROUP_ORDERING.indexOf(group.jobState);
  const sorted = [...groups.values()].sort((a, b) => positionOf(a) - positionOf(b));
  return isManager ? [SALES_RETURN_GROUP, ...sorted] : sorted;
}

interface OrderProgress {
  ongoingJobs: Record<string, OngoingJob>;
  ongoingPickingJobs: Record<string, OngoingPickingJob>;
  extraOngoingJobData: Record<string, OngoingJobExtras>;
}

/**
 * What the state becomes with an answer of active jobs. The progress of orders that are gone is dropped,
 * unless the answer lacks the list of orders: then nothing is known of them.
 */
export function mergeActiveJobs(
  held: OrderProgress & { activeJobs: readonly PickerOrderJob[] },
  answeredOrders: readonly PickerOrderJob[] | null | undefined,
  isManager: boolean,
  replenishmentTasks: readonly Pick<ReplenishmentTask, 'task_id'>[],
) {
  const orders = addExtraAttributesToPickingOrder(
    answeredOrders ?? [],
    isManager,
    undefined,
    held.activeJobs,
  );
  const prune = <Entry>(map: Record<string, Entry>) =>
    answeredOrders ? removeUnsuedOngoingJobKeys(orders, map) : map;
  return {
    activeJobs: { orders, jobGroups: getJobGroups(orders, isManager, replenishmentTasks) },
    ongoingJobs: {
      ongoingJobs: prune(held.ongoingJobs),
      ongoingPickingJobs: prune(held.ongoingPickingJobs),
      ongoingJobExtras: prune(held.extraOngoingJobData),
    },
  };
}

type User = Pick<LoggedInUser, 'role'> | null | undefined;

const onlyOne = <Entry>(list: readonly Entry[]): Entry | null =>
  list.length === 1 ? (list[0] ?? null) : null;

/** The one order to open by itself, in a store that acknowledges and assigns orders automatically. */
export function checkA2CFlow(
  userInfo: User,
  storeStatus: PickerStoreStatus | null | undefined,
  acknowledgedOrderJobId: string | null | undefined,
  orders: readonly PickerOrderJob[],
): string | null {
  const { autoAcknowledgementEnabled, autoAssignmentEnabled } = storeStatus?.storeConfig ?? {};
  if (!autoAcknowledgementEnabled || !autoAssignmentEnabled || !isRolePicker(userInfo)) return null;
  const unopened = orders.filter(
    (order) => order.state === OrderDataState.PICKING && order.orderJobId !== acknowledgedOrderJobId,
  );
  return onlyOne(unopened)?.orderJobId ?? null;
}

/** The one replenishment task to open by itself. */
export function checkA2CReplenishmentFlow(
  userInfo: User,
  acknowledgedTaskId: string | null | undefined,
  replenishmentTasks: readonly Pick<ReplenishmentTask, 'task_id'>[],
): string | null {
  if (!isRolePicker(userInfo)) return null;
  return onlyOne(replenishmentTasks.filter((task) => task.task_id !== acknowledgedTaskId))?.task_id ?? null;
}

/** How often, in ms, the picker home asks for the active jobs. */
export function getPollTimerMs(user: User) {
  if (isRolePicker(user)) return PICKER_DEFAULT_INTERVAL;
  return isRoleManager(user) ? MANAGER_DEFAULT_TIMER : DEFAULT_POLL_TIMER;
}

export const isStoreStatusPollingCalledWithinInterval = (tick: number) =>
  tick < API_COUNTER_DELAY_STORE_CONFIG;

/** How often, in ms, the listing of a group asks for its jobs; null: never. */
export function orderListingPollingTimer(jobGroup?: Pick<OrderJobGroup, 'jobStateDesc'> | null) {
  if (jobGroup?.jobStateDesc === OrderStateDesc.CAFE_ORDERS_DESC) return CAFE_ORDERS_POLL_TIMER_MS;
  return jobGroup?.jobStateDesc === OrderStateDesc.DELAY_STATE_DESC ? MANAGER_DEFAULT_TIMER : null;
}

/** The jobs behind one tile of the picker home, in the order in which they are listed. */
export function filterJobsByGroup(
  jobs: readonly PickerOrderJob[],
  jobGroup?: Pick<OrderJobGroup, 'jobStateDesc'> | null,
): PickerOrderJob[] {
  if (!jobGroup) return [];
  const isDelayedTile = jobGroup.jobStateDesc === OrderStateDesc.DELAY_STATE_DESC;
  const isCafeTile = jobGroup.jobStateDesc === OrderStateDesc.CAFE_ORDERS_DESC;
  const taken = jobs.filter((job) => isListedIn(jobGroup, job));
  if (isDelayedTile) return taken.sort((a, b) => getAssignedTime(a) - getAssignedTime(b));
  const direction = isCafeTile ? 1 : -1;
  return taken.sort((a, b) => direction * (a.orderJobCreateTime - b.orderJobCreateTime));
}

/**
 * Leaves every item only at its first place, with the units of all its places, and drops locations left
 * empty. A manager confirms by hand what was ordered, and so has to see and send all of it.
 */
export function removeDuplicatesFromPickingItems(
  orderData: readonly PickerOrderLocation[],
  isManager = false,
): PickerOrderLocation[] {
  const places = orderData.flatMap(({ items }) => items ?? []);
  const seen = new Set<string>();
  return orderData.flatMap((location) => {
    const items = (location.items ?? []).flatMap((item) => {
      if (!item || seen.has(item.itemId)) return [];
      seen.add(item.itemId);
      const units = sumOver(places, (place) => (place?.itemId === item.itemId ? place.availableQuantity : 0));
      return [{ ...item, availableQuantity: isManager ? item.quantity : Math.min(units, item.quantity) }];
    });
    return items.length > 0 ? [{ ...location, items }] : [];
  });
}

/** The entries of the orders that are still active. */
export function removeUnsuedOngoingJobKeys<Entry>(
  jobs: readonly Pick<PickerOrderJob, 'orderJobId'>[],
  map: Readonly<Record<string, Entry>> = {},
): Record<string, Entry> {
  try {
    return Object.fromEntries(
      jobs.flatMap(({ orderJobId }) => {
        const entry = map[orderJobId];
        return entry ? [[orderJobId, entry]] : [];
      }),
    );
  } catch (error) {
    LoggerUtil.logErrorEvent(error);
    return map;
  }
}
