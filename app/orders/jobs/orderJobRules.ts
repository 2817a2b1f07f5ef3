import { COLOR_TOKENS } from '@/components/theme/colors';
import { UserRole } from '@/core/session/authTypes';
import { SYMBOL_TEXTS } from '@/core/texts/texts';
import { format } from '@/core/utils/commonUtils';
import type { PickerHomeMetrics, PickerIncentiveRow } from '@/features/picking-home/performance/metricsTypes';
import { RECOMMENDED_LOGIN_HOURS } from '../constants';
import { PICKING_TEXTS } from '../texts';
import {
  type OrderAcknowledgment,
  OrderDataState,
  type PickerOrderItem,
  type PickerOrderJob,
  PickerOrderVersion,
  SALES_RETURN_STATE,
} from '../types';

type WithState = { state?: OrderDataState | null };
type WithMetadata = Pick<PickerOrderJob, 'metadata'>;

export const getStoreStatus = (isOpen: boolean) => (isOpen ? PICKING_TEXTS.OPEN : PICKING_TEXTS.CLOSE);
export const getStoreStatusColor = (isOpen: boolean) =>
  isOpen ? COLOR_TOKENS.COMMS.POSITIVE : COLOR_TOKENS.DISABLED.SLATE_ALPHA_60;

export const isNewJob = (job: WithState) => job.state === OrderDataState.NEW;
export const checkIfOrderCancelled = (job: WithState) => job.state === OrderDataState.CANCELLED;
export const isUpcomingOrder = (job: WithState) => job.state === OrderDataState.UPCOMING;
export const isV1Order = (version?: PickerOrderVersion | null) => version === PickerOrderVersion.V1;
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

export const filterOrdersBySearchText = <Job extends Pick<PickerOrderJob, 'orderJobId'>>(
  jobs: readonly Job[],
  text: string,
) => jobs.filter((job) => job.orderJobId.includes(text));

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

export const showLoginHoursImpression = (
  isAlreadyShown: boolean,
  pickerMetrics: Pick<PickerHomeMetrics, 'loginDurationHrs'> | null,
) => !isAlreadyShown && (pickerMetrics?.loginDurationHrs ?? 0) >= RECOMMENDED_LOGIN_HOURS;

export const areAllIncentivesZeroedOut = (rows: readonly Pick<PickerIncentiveRow, 'order_incentive'>[]) =>
  rows.every((row) => row.order_incentive === `${SYMBOL_TEXTS.RUPEE}0`);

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
