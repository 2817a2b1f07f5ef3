import type {
  MetricWindowRequest,
  PodUserMetricRecord,
  PodUserMetricTotals,
  PodUserMetricWindow,
} from '@/features/picking-home/metricsTypes';
import { type Check, list, Malformed, number, oneOf, openRecord, optional, record } from '../checks';
import { type Domain, route, success } from '../domain';
import { requestHeaders, TASKS } from '../protocol';
import { DAY } from '../store/dates';

const HOUR_S = 3600;

interface MetricsState {
  /** Today's figures; the days and months before follow from them. */
  today: { ordersPicked: number; loginSeconds: number; pickingSeconds: number };
  orderProgrammeTarget: number;
}

/** The history is made up, but the same at every request. */
const varied = (base: number, step: number) => Math.round(base * (1 - ((step * 7) % 5) / 20));

const dayTitle = (time: number) =>
  new Date(time).toLocaleDateString('en-GB', { day: '2-digit', month: 'short', timeZone: 'UTC' });

const monthTitle = (now: number, monthsAgo: number) => {
  const date = new Date(now);
  const month = new Date(Date.UTC(date.getUTCFullYear(), date.getUTCMonth() - monthsAgo));
  return month.toLocaleDateString('en-GB', { month: 'short', year: 'numeric', timeZone: 'UTC' });
};

function dayRecord({ today }: MetricsState, now: number, daysAgo: number): PodUserMetricRecord {
  const orders = varied(today.ordersPicked, daysAgo);
  const perOrder = 12;
  const minimum = 300;
  return {
    date: dayTitle(now - daysAgo * DAY),
    metrics: {
      total_login_duration_seconds: varied(today.loginSeconds, daysAgo),
      picker_login_duration_seconds: varied(today.pickingSeconds, daysAgo),
      avg_c2b_time_seconds: 95 + daysAgo * 3,
      orders_picked: orders,
      igcc_order_count: daysAgo % 3,
      payout: Math.max(minimum, orders * perOrder),
    },
    metadata: { payout_per_order: perOrder, minimum_payout: minimum, login_hours_target: 8 },
  };
}

function monthRecord(state: MetricsState, now: number, monthsAgo: number): PodUserMetricRecord {
  const target = state.orderProgrammeTarget;
  const days = monthsAgo === 0 ? new Date(now).getUTCDate() : 26 - (monthsAgo % 3);
  const orders = varied(state.today.ordersPicked, monthsAgo) * days;
  const seconds = days * varied(state.today.loginSeconds, monthsAgo);
  const isUnlocked = orders >= target;
  return {
    date: monthTitle(now, monthsAgo),
    metrics: {
      total_login_duration_seconds: seconds,
      avg_login_seconds: Math.round(seconds / days),
      avg_c2b_time_seconds: 90 + monthsAgo * 4,
      login_days: days,
      orders_picked: orders,
      order_incentive: isUnlocked ? 2500 : 0,
    },
    metadata: {
      order_program_incentive_value: 2500,
      order_program_status_message: isUnlocked ? 'Unlocked' : 'On track',
      order_program_status_color: isUnlocked ? '#1BA672' : '#D07D02',
      order_program_orders_remaining_for_target: Math.max(0, target - orders),
      order_program_incentive_unlocked: isUnlocked,
      order_program_targets: { login_hours: 200, login_days: 25, orders_picked: target },
      order_program_num_intervals: 4,
      order_program_max_orders: target,
    },
  };
}

function totals(records: PodUserMetricRecord[]): PodUserMetricTotals {
  const sum = (key: keyof PodUserMetricTotals) =>
    records.reduce((total, { metrics }) => total + (metrics[key] ?? 0), 0);
  return {
    total_login_duration_seconds: sum('total_login_duration_seconds'),
    orders_picked: sum('orders_picked'),
    order_incentive: sum('order_incentive'),
    payout: sum('payout'),
  };
}

const window: Check<MetricWindowRequest> = record({
  windowType: oneOf('DAILY', 'MONTHLY'),
  windowCount: number,
});

const windowsOrOne = openRecord({ metricData: optional(list(window)), payoutData: optional(list(window)) });

export const pickerMetrics: Domain<MetricsState> = {
  opening: () => ({
    today: { ordersPicked: 34, loginSeconds: 7.2 * HOUR_S, pickingSeconds: 5.6 * HOUR_S },
    orderProgrammeTarget: 900,
  }),

  routes: [
    route('POST', `${TASKS}/api/v1/podUserMetrics`, {
      headers: { ...requestHeaders, mock_type: /^PICKING$/ },
      body: windowsOrOne,
      answer: ({ pod, body }) => {
        const answerWindow = ({ windowType, windowCount }: MetricWindowRequest): PodUserMetricWindow => {
          const makeRecord = windowType === 'DAILY' ? dayRecord : monthRecord;
          const data = Array.from({ length: windowCount }, (_, back) =>
            makeRecord(pod.state.pickerMetrics, pod.now(), back),
          );
          return { windowType, data, aggregatedData: totals(data) };
        };
        const { metricData, payoutData, ...single } = body;
        if (!metricData && !payoutData) {
          const { data, aggregatedData } = answerWindow(window.read(single, 'the body'));
          return success(data, { aggregatedData });
        }
        if (Object.keys(single).length > 0) throw new Malformed('the body mixes one window with lists');
        return success(undefined, {
          metricData: metricData?.map(answerWindow),
          payoutData: payoutData?.map(answerWindow),
        });
      },
    }),
  ],
};
