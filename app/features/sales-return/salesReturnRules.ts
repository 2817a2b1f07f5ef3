import type { RemoteConfigValues } from '@/core/config/remoteConfigTypes';
import dayjs from '@/core/utils/dayjs';
import { safeJsonParse } from '@/core/utils/jsonUtils';
import { type Received, withoutNulls } from '@/core/utils/received';
import { format } from '@/core/utils/stringUtils';
import { SALES_RETURN_STATE } from '@/orders/types';
import { TEXTS } from './texts';
import {
  DEFAULT_QUANTITY,
  DEFAULT_VERSION,
  ESALES_RETURN_ENABLE_FLOW,
  type OrderScanningState,
  PREFIX_SEQUENCE_TEXT,
  type ReturnOrderJob,
  type ReturnOrderRef,
  type SalesReturnHandshakeItem,
  type SalesReturnJob,
  type SalesReturnJobList,
  type ScanThrottleConfig,
} from './types';

type Maybe<Value> = Value | null | undefined;

// Orders and return jobs

export const isSaleReturnScanEnabled = (orderJobs: Maybe<ReturnOrderJob[]>, orderId: string) =>
  (orderJobs ?? []).some((job) => job.orderJobId === orderId && job.metadata?.salesReturnScanningEnabled);

/** Which of the two kinds of return an order takes. The return against its picking job comes first. */
export function getOrderScanningState(
  orderJobs: Maybe<ReturnOrderJob[]>,
  returnJobs: Maybe<SalesReturnJob[]>,
  orderId: string,
): OrderScanningState {
  const order = orderJobs?.find((job) => job.orderJobId === orderId);
  if (order) {
    return {
      jobType: ESALES_RETURN_ENABLE_FLOW.PICKING_JOB,
      isScanningEnabled: isSaleReturnScanEnabled(orderJobs, orderId),
      inwardingJobId: '',
      orderDate: order.orderJobCreateTime ?? 0,
    };
  }
  const returnJob = returnJobs?.find((job) => job.job_payload?.order_id === orderId);
  return {
    jobType: ESALES_RETURN_ENABLE_FLOW.INWARDING_JOB,
    isScanningEnabled: true,
    inwardingJobId: returnJob?.job_id ?? '',
    orderDate: returnJob?.created_at_time ?? 0,
  };
}

export const getHandshakeItem = ({ orderJobId, metadata }: ReturnOrderJob): SalesReturnHandshakeItem => ({
  returnPasscode: metadata?.returnPasscode ?? '',
  salesReturnState: metadata?.salesReturnState ?? undefined,
  salesReturnScanningEnabled: metadata?.salesReturnScanningEnabled ?? false,
  orderJobId: orderJobId ?? '',
  isInwadingJob: false,
  inwardingJobId: '',
});

export function getHandshakeItemForInwarding(job: SalesReturnJob): SalesReturnHandshakeItem {
  const { order_id, attributes } = job.job_payload ?? {};
  return {
    returnPasscode: attributes?.return_otp ?? '',
    salesReturnState: SALES_RETURN_STATE.ELIGIBLE,
    salesReturnScanningEnabled: true,
    orderJobId: order_id ?? '',
    deName: attributes?.de_name ?? '',
    version: job.version ?? DEFAULT_VERSION,
    isInwadingJob: true,
    inwardingJobState: job.job_state ?? undefined,
    inwardingJobId: job.job_id,
    pigeonhole_number: attributes?.pigeonhole_number ?? '',
    packaging_bag_lpn_ids: attributes?.packaging_bag_lpn_ids ?? [],
  };
}

/** The state when it is a known one. */
export const getJobStatus = (state: Maybe<string>): SALES_RETURN_STATE =>
  Object.values(SALES_RETURN_STATE).find((known) => known === state) ?? SALES_RETURN_STATE.UNKNOWN;

export const checkIfDisabledCTAStatus = (status: Maybe<string>) =>
  status === SALES_RETURN_STATE.COMPLETED || status === SALES_RETURN_STATE.IN_PROGRESS;

/** The orders of a job list as analytics name them. */
export const getOrderIdsList = (list: Maybe<SalesReturnJobList>): ReturnOrderRef[] => [
  ...(list?.data ?? []).map((job) => ({
    orderId: job.job_payload?.order_id ?? undefined,
    type: ESALES_RETURN_ENABLE_FLOW.INWARDING_JOB,
    jobId: job.job_id,
  })),
  ...(list?.pickingJobs ?? []).map((job) => ({
    orderId: job.orderJobId ?? undefined,
    type: ESALES_RETURN_ENABLE_FLOW.PICKING_JOB,
  })),
];

// The return passcode of an order

const FILTER_DATE = 'YYYY-M-D';

/** The history filter for returns of yesterday and today. The gateway takes the order ids without quotes. */
export function getDefaultSLFilters(orderIds: (number | string)[] = []) {
  const today = dayjs();
  const filters = JSON.stringify({
    fromDate: today.subtract(1, 'day').format(FILTER_DATE),
    page: 0,
    pageSize: 100,
    storeIds: [],
    toDate: today.format(FILTER_DATE),
    filters: { include: ['SALES_RETURN'] },
  });
  return orderIds.length > 0
    ? `${filters.slice(0, -1)},"fetchReturnOtp": "true","orderJobIds":[${orderIds.join(',')}]}`
    : filters;
}

export const getReturnPasscodeFromHistory = (
  data: Maybe<Received<{ content?: { metadata?: { returnPasscode?: string } }[] }>>,
) => data?.content?.[0]?.metadata?.returnPasscode || '-';

// Remote configuration

/** How fast scans may follow each other, from the remote configuration, which the app keeps as a text. */
export function parsefirebaseConfig(text: Maybe<string>): ScanThrottleConfig {
  const config = safeJsonParse<RemoteConfigValues>(text);
  if (!config) return { itemScanThrottleDuration: 0, isItemScanThrottleEnabled: false };
  const { itemScanThrottleDuration, isItemScanThrottleEnabled } = withoutNulls(config.NATIVE_WEBVIEW_CONFIG);
  return { itemScanThrottleDuration, isItemScanThrottleEnabled };
}

// Labels

/** What the return list says when it has nothing to show. */
export function getErrorLabel(isManager: boolean, isLoading: boolean, hasFailed: boolean, error: string) {
  if (!isManager) return TEXTS.NO_ACCESS;
  if (isLoading) return TEXTS.FETCHING;
  return hasFailed ? error || TEXTS.SOMETHING_WENT_WRONG : TEXTS.NO_ORDER;
}

/** The text without its last `count` characters. */
export const getPreFixNumber = (text: Maybe<string>, count = 5, prefix = '') =>
  text ? prefix + text.slice(0, Math.max(text.length - count, 0)) : '';

/** The last `count` characters. */
export const getTrimmedOrderNumber = (text: Maybe<string>, count = 5) =>
  text ? text.slice(Math.max(text.length - count, 0)) : '';

/** "01" for the first row. */
export const getCurrentSerialNumberString = (index: number) =>
  String(index + 1).padStart(2, PREFIX_SEQUENCE_TEXT);

export const getGoodUnitTextLabel = (count: number = DEFAULT_QUANTITY) =>
  format(TEXTS.ITEM_SCANED_CTA, count, count > 1 ? TEXTS.SUFFIX_TEXT : '');
