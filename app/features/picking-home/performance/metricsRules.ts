import { attempt } from '@/core/logging/attempt';
import { SYMBOL_TEXTS } from '@/core/texts/texts';
import { convertSecondsToHours, convertSecondsToMinutes, formatHours } from '@/core/utils/dateUtils';
import { roundDownNumber, roundToOneDecimal, roundToTwoDecimal } from '@/core/utils/numberUtils';
import { withoutNulls } from '@/core/utils/received';
import {
  type MetricWindowRequest,
  type PickerHomeIncentives,
  type PickerHomeMetrics,
  type PickerIncentiveRow,
  type PickerMonthlyIncentiveMetrics,
  type PickerMonthlyIncentivePayoutMetrics,
  type PickerMonthlyPerformanceMetrics,
  type PickerPayoutRow,
  type PodUserMetricMetadata,
  type PodUserMetricRecord,
  type PodUserMetricsRequest,
  type PodUserMetricTotals,
  type PodUserMetricValues,
  type PodUserMetricWindow,
  WINDOW_TYPE,
} from './metricsTypes';

const lastDays = (windowCount: number): MetricWindowRequest => ({
  windowType: WINDOW_TYPE.DAILY,
  windowCount,
});
const lastMonths = (windowCount: number): MetricWindowRequest => ({
  windowType: WINDOW_TYPE.MONTHLY,
  windowCount,
});

export const GET_CURRENT_DAY_PAYOUT_METRICS: PodUserMetricsRequest = lastDays(1);
export const GET_CURRENT_DAY_PAYOUT_METRICS_V2: PodUserMetricsRequest = {
  metricData: [lastDays(1)],
  payoutData: [lastMonths(1)],
};
export const GET_SIX_MONTHS_PAYOUT_METRICS: PodUserMetricsRequest = lastMonths(6);
export const GET_SIX_MONTHS_INCENTIVES: PodUserMetricsRequest = {
  payoutData: [lastMonths(6), lastDays(7)],
};

type Windows = readonly PodUserMetricWindow[];

const toHours = (seconds?: number | null) => roundToTwoDecimal(convertSecondsToHours(seconds ?? 0));
const toHoursText = (seconds?: number | null) => formatHours(toHours(seconds));
const toMinutes = (seconds?: number | null) => roundToOneDecimal(convertSecondsToMinutes(seconds ?? 0));
export const toMoney = (amount?: number | null) => `${SYMBOL_TEXTS.RUPEE}${amount ?? 0}`;

const findWindow = (windows: Windows, type: WINDOW_TYPE) =>
  windows.find((window) => window.windowType === type);

function metadataOf({ date, metadata }: PodUserMetricRecord) {
  if (!metadata) throw new Error(`The incentives of ${date} came without their metadata`);
  return withoutNulls(metadata);
}

/** Today's performance; with the third payout version it lies in the daily window. */
export const transformPickerHomescreenMetrics = (
  data: readonly PodUserMetricRecord[],
  metricData: Windows,
  gigV3Enabled?: boolean | null,
): PickerHomeMetrics | null =>
  attempt(() => {
    const record = gigV3Enabled ? findWindow(metricData, WINDOW_TYPE.DAILY)?.data?.[0] : data[0];
    if (!record) return null;
    const { metrics } = record;
    return {
      currentDate: record.date,
      loginDurationHrs: toHours(metrics.total_login_duration_seconds),
      pickingHrs: toHours(metrics.picker_login_duration_seconds),
      c2bTimeMins: toMinutes(metrics.avg_c2b_time_seconds),
      ordersPicked: metrics.orders_picked ?? 0,
      igccCount: metrics.igcc_order_count ?? 0,
    };
  }) ?? null;

export const transformPickerHomescreenIncentives = (payoutData: Windows): PickerHomeIncentives | null =>
  attempt(() => {
    const record = findWindow(payoutData, WINDOW_TYPE.MONTHLY)?.data?.[0];
    if (!record) return null;
    const metadata = metadataOf(record);
    return {
      currentDate: record.date,
      orderProgramValueRs: toMoney(metadata.order_program_incentive_value),
      orderProgramStatus: metadata.order_program_status_message,
      orderProgramStatusColor: metadata.order_program_status_color,
      orderProgramRemainingTarget: metadata.order_program_orders_remaining_for_target,
      orderProgramUnlocked: metadata.order_program_incentive_unlocked,
    };
  }) ?? null;

export const transformPickerMonthlyMetrics = (
  data: readonly PodUserMetricRecord[],
  aggregatedData?: PodUserMetricTotals | null,
): PickerMonthlyPerformanceMetrics => ({
  metrics: data.map(({ date, metrics }) => ({
    date,
    total_login_duration_hrs: toHoursText(metrics.total_login_duration_seconds),
    orders_picked: metrics.orders_picked ?? undefined,
    avg_c2b_time_mins: `${toMinutes(metrics.avg_c2b_time_seconds)}m`,
    login_days: metrics.login_days ?? undefined,
    avg_login_hours: toHoursText(metrics.avg_login_seconds),
  })),
  aggregate:
    data.length > 0 && aggregatedData
      ? {
          total_login_duration: toHoursText(aggregatedData.total_login_duration_seconds),
          orders_picked: aggregatedData.orders_picked ?? undefined,
        }
      : null,
});

/** The rows of the first window of the type, and its totals. */
function transformWindow<Row, Totals>(
  payoutData: Windows,
  type: WINDOW_TYPE,
  toRow: (record: PodUserMetricRecord) => Row,
  toTotals: (totals: PodUserMetricTotals) => Totals,
) {
  const window = findWindow(payoutData, type);
  const records = window?.data ?? [];
  const totals = records.length > 0 ? window?.aggregatedData : undefined;
  return {
    metrics: records.map(toRow),
    aggregate: totals
      ? {
          total_login_duration: toHoursText(totals.total_login_duration_seconds),
          orders_picked: totals.orders_picked ?? undefined,
          ...toTotals(totals),
        }
      : null,
  };
}

function toIncentiveRow(record: PodUserMetricRecord): PickerIncentiveRow {
  const { date } = record;
  const metrics = withoutNulls(record.metrics);
  const metadata = metadataOf(record);
  const targets = withoutNulls(metadata.order_program_targets);
  return {
    date,
    total_login_duration_hrs_unformatted: roundDownNumber(
      convertSecondsToHours(metrics.total_login_duration_seconds ?? 0),
    ),
    total_login_duration_hrs_target: targets.login_hours,
    total_login_duration_hrs: toHoursText(metrics.total_login_duration_seconds),
    total_login_days: metrics.login_days,
    total_login_days_target: targets.login_days,
    status_message: metadata.order_program_status_message,
    status_color: metadata.order_program_status_color,
    orders_picked: metrics.orders_picked,
    order_incentive: toMoney(metrics.order_incentive),
    order_program_target: targets.orders_picked,
    order_program_target_value: toMoney(metadata.order_program_incentive_value),
    order_program_num_intervals: metadata.order_program_num_intervals,
    order_program_max_orders: metadata.order_program_max_orders,
  };
}

function toPayoutRow(record: PodUserMetricRecord): PickerPayoutRow {
  const { date } = record;
  const metrics = withoutNulls(record.metrics);
  const metadata = metadataOf(record);
  return {
    date,
    total_login_duration_hrs: toHoursText(metrics.total_login_duration_seconds),
    orders_picked: metrics.orders_picked,
    payout: metrics.payout,
    payout_per_order: metadata.payout_per_order,
    minimum_payout: metadata.minimum_payout,
    is_payout_lesser: showMinimumPayout(record),
    login_hours_target: metadata.login_hours_target,
  };
}

export const transformPickerMonthlyIncentives = (payoutData: Windows): PickerMonthlyIncentiveMetrics =>
  transformWindow(payoutData, WINDOW_TYPE.MONTHLY, toIncentiveRow, (totals) => ({
    order_incentive: toMoney(totals.order_incentive),
  }));

export const transformPickerMonthlyIncentivesPayout = (
  payoutData: Windows,
): PickerMonthlyIncentivePayoutMetrics =>
  transformWindow(payoutData, WINDOW_TYPE.DAILY, toPayoutRow, (totals) => ({
    payout: toMoney(totals.payout),
  }));

/** Whether a day pays the guaranteed minimum and not what the orders earned. */
export function showMinimumPayout({
  metrics,
  metadata,
}: {
  metrics: Pick<PodUserMetricValues, 'payout' | 'orders_picked'>;
  metadata?: Pick<PodUserMetricMetadata, 'minimum_payout' | 'payout_per_order'> | null;
}) {
  const earnedByOrders = (metadata?.payout_per_order ?? 0) * (metrics.orders_picked ?? 0);
  return (
    typeof metrics.payout === 'number' &&
    metrics.payout === metadata?.minimum_payout &&
    metrics.payout !== earnedByOrders
  );
}

const MAX_INTERVALS = 6;

export interface ProgressBarMark {
  value: number;
  label: string | null;
}

/** Marks inside the order-programme bar; its two ends carry none. */
export function getIncentiveProgressBarIntervalValue(
  intervals: number,
  maxOrders: number,
  showLabels?: boolean,
): ProgressBarMark[] {
  const count = Math.min(MAX_INTERVALS, intervals);
  return Array.from({ length: Math.max(count, 0) }, (_, index) =>
    Math.round((maxOrders / count) * (index + 1)),
  )
    .filter((value) => value !== 0 && value !== maxOrders)
    .map((value) => ({ value, label: showLabels ? String(value) : null }));
}
