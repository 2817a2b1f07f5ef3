import { UserRole } from '@/core/session/authTypes';
import { format } from '@/core/utils/stringUtils';
import { PICKING_TEXTS } from '../texts';
import {
  type OrderAcknowledgment,
  OrderDataState,
  type PickerOrderItem,
  type PickerOrderJob,
  SALES_RETURN_STATE,
} from '../types';

export type WithState = { state?: OrderDataState | null };
type WithMetadata = Pick<PickerOrderJob, 'metadata'>;
export const checkIfOrderCancelled = (job: WithState) => job.state === OrderDataState.CANCELLED;
export const isUpcomingOrder = (job: WithState) => job.state === OrderDataState.UPCOMING;
export const isVendorVerificationRequired = (job: WithMetadata) =>
  job.metadata?.vendorVerificationRequired ?? false;
export const getOrderCreationTime = (job: Pick<PickerOrderJob, 'orderJobCreateTime'>) =>
  job.orderJobCreateTime;

/** The text starts with a word of the server's and ends with one; the name lies between them. */
export const getNameFromAcknowledgement = (acknowledgment?: Partial<OrderAcknowledgment> | null) =>
  (acknowledgment?.acknowledgeBy ?? '').split(' ').slice(1, -1).join(' ');

export const getNameForDelayedOrder = (job: Pick<PickerOrderJob, 'acknowledgment' | 'metadata'>) =>
  job.acknowledgment
    ? getNameFromAcknowledgement(job.acknowledgment)
    : (job.metadata?.pickerDetails?.name ?? '');

type Items = readonly (Pick<PickerOrderItem, 'perishable'> | null)[];

export const getTotalOrderHistoryItemCount = (items: Items) => `${items.length} ${PICKING_TEXTS.ITEMS}`;

export function getTotalItemCountVerbiage(items: Items) {
  const total = getTotalOrderHistoryItemCount(items);
  const perishables = items.filter((item) => item?.perishable).length;
  if (perishables === 0) return total;
  return `${total}\n(${format(PICKING_TEXTS.PERISHABLE_COUNT_X, perishables).toLowerCase()})`;
}

/** A blank keeps the line's height when there is nothing to tell. */
export function getItemInfoVerbiage(job: Pick<PickerOrderJob, 'orderData'>) {
  const location = job.orderData?.[0];
  if (!location) return ' ';
  return (location.items ?? [])
    .flatMap((item) => (item ? [`${item.name ?? ''} x ${item.quantity}`] : []))
    .join(', ');
}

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
