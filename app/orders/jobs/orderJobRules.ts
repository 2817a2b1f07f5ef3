import { UserRole } from '@/core/session/authTypes';
import {
  type OrderAcknowledgment,
  OrderDataState,
  type OrderHistoryEntry,
  type OrderJobGroup,
  OrderStateDesc,
  type PickerOrderJob,
  SALES_RETURN_STATE,
} from '../types';

export type WithState = { state?: OrderDataState | null };
type WithMetadata = Pick<PickerOrderJob, 'metadata'>;
export const checkIfOrderCancelled = (job: WithState) => job.state === OrderDataState.CANCELLED;
export const isUpcomingOrder = (job: WithState) => job.state === OrderDataState.UPCOMING;
const PICKED_STATES: readonly OrderDataState[] = [
  OrderDataState.PICKED,
  OrderDataState.BILL_CONFIRMATION_REQUESTED,
  OrderDataState.DELIVERY_READY,
  OrderDataState.DE_PICKED,
  OrderDataState.DELIVERED,
];
export const isPickedOrder = (job: WithState) => PICKED_STATES.some((state) => state === job.state);
export const isVendorVerificationRequired = (job: WithMetadata) =>
  job.metadata?.vendorVerificationRequired ?? false;
export const getOrderCreationTime = (job: Pick<PickerOrderJob, 'orderJobCreateTime'>) =>
  job.orderJobCreateTime;

/** The server puts one word before the name and one after it. */
export const getNameFromAcknowledgement = (acknowledgment?: Partial<OrderAcknowledgment> | null) =>
  (acknowledgment?.acknowledgeBy ?? '').split(' ').slice(1, -1).join(' ');

export const getNameForDelayedOrder = (job: Pick<PickerOrderJob, 'acknowledgment' | 'metadata'>) =>
  job.acknowledgment
    ? getNameFromAcknowledgement(job.acknowledgment)
    : (job.metadata?.pickerDetails?.name ?? '');

interface WithStore {
  storeDetails?: { name?: string | null; area?: string | null } | null;
}

const NO_STORE = '-';

export const getStoreName = (order?: WithStore): string =>
  [order?.storeDetails?.name, order?.storeDetails?.area].filter(Boolean).join(', ') || NO_STORE;

export const getStoreNameHistory = (order?: WithStore): string => order?.storeDetails?.name || NO_STORE;

const DELAYED_STATES: readonly OrderDataState[] = [OrderDataState.PICKING, OrderDataState.PICKED];
const CAFE_STATES: readonly OrderDataState[] = [
  OrderDataState.UN_ASSIGNED,
  OrderDataState.ASSIGNED,
  OrderDataState.NEW,
  OrderDataState.PICKING,
  OrderDataState.PICKED,
];

type Job = Pick<OrderHistoryEntry, 'state' | 'metadata'>;

export const checkIfDelayedJob = (job: Job) =>
  job.metadata?.extremelyDelayed === true && DELAYED_STATES.some((state) => state === job.state);

export const checkIfCafeOrder = (job: Job) =>
  job.metadata?.cafeOrder === true && CAFE_STATES.some((state) => state === job.state);

/**
 * Whether an order belongs to a tile of the picker home. Besides the tiles for the states, managers have one
 * for all late orders and one for all cafe orders.
 */
export const isListedIn = ({ jobStateDesc }: Pick<OrderJobGroup, 'jobStateDesc'>, job: PickerOrderJob) =>
  jobStateDesc === job.stateDesc ||
  (jobStateDesc === OrderStateDesc.DELAY_STATE_DESC && checkIfDelayedJob(job)) ||
  (jobStateDesc === OrderStateDesc.CAFE_ORDERS_DESC && checkIfCafeOrder(job));

export const getAssignedTime = (job: Pick<PickerOrderJob, 'acknowledgment' | 'metadata'>) =>
  job.acknowledgment?.acknowledgeAt || job.metadata?.orderAssignmentTimestamp || 0;

// Sales returns of cancelled orders are a manager's business.

export const shouldShowReturnEligibleFlag = (job: WithState & WithMetadata, role: UserRole) =>
  checkIfOrderCancelled(job) &&
  (job.metadata?.showSalesReturnEligibleTag ?? false) &&
  role === UserRole.MANAGER;

export const showReturnOrderCTA = (job: WithState & WithMetadata, role: UserRole) =>
  !job.metadata?.returnPasscode &&
  checkIfOrderCancelled(job) &&
  job.metadata?.salesReturnState !== SALES_RETURN_STATE.UNKNOWN &&
  role === UserRole.MANAGER;

export const showReturnOrderPasscode = (job: WithMetadata) => job.metadata?.returnPasscode;
