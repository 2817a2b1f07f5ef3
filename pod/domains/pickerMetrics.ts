import dayjs from '@/core/utils/dayjs';
import { sumOver } from '@/core/utils/sumOver';
import type {
  MetricWindowRequest,
  PodUserMetricMetadata,
  PodUserMetricRecord,
  PodUserMetricTotals,
  PodUserMetricWindow,
} from '@/features/picking-home/performance/metricsTypes';
import { type Check, list, Malformed, number, oneOf, openRecord, optional, record } from '../checks';
import { type Domain, route, success } from '../domain';
import type { Pod } from '../pod';
import { requestHeaders, TASKS } from '../protocol';
import { DAY, isoDate } from '../store/dates';
import { countPicked } from './orders';
import type { Worker } from './people';

const HOUR_S = 3600;

interface MetricsState {
  /** The day up to the pod's start. Orders picked in the app are added to it. */
  today: { ordersPicked: number; loginSeconds: number; pickingSeconds: number };
  /**
   * How busy the picker was, by month (YYYY-MM): 1 is usual, 0 is a month of leave. A month without an entry
   * counts as 1. The earliest month with an entry is that of joining.
   */
  months: Record<string, number>;
  /** In orders a month. Higher than what the pod makes up for a usual month, even on its last day. */
  orderProgrammeTarget: number;
}

/** From the running month back. The first two are usual, so that the last seven days always are. */
const OPENING_MONTHS = [1, 1, 1.3, 0, 1.25, 0.7];

const PER_ORDER = 12;
const MINIMUM_PAYOUT = 500;
const HOURS_FOR_MINIMUM = 8;
const PROGRAMME_VALUE = 2500;
const PROGRAMME_TARGETS = { login_hours: 200, login_days: 24 };

interface Shift {
  orders: number;
  loginSeconds: number;
  pickingSeconds: number;
  c2bSeconds: number;
  igccOrders: number;
}

const dayOff: Shift = { orders: 0, loginSeconds: 0, pickingSeconds: 0, c2bSeconds: 0, igccOrders: 0 };

/** Five days of work and one off, over and over: orders, hours, seconds of C2B. */
const ROSTER = [undefined, [44, 8.5, 96], [36, 8.25, 118], [41, 7.5, 102], [33, 6.75, 125], [47, 9, 88]];

const monthOf = (time: number) => isoDate(time).slice(0, 7);

function shiftOn({ months }: MetricsState, time: number): Shift {
  const day = Math.floor(time / DAY);
  const share = months[monthOf(time)] ?? 1;
  const [usual, hours = 0, c2bSeconds = 0] = ROSTER[day % ROSTER.length] ?? [];
  if (!usual || share === 0) return dayOff;
  const loginSeconds = hours * HOUR_S + ((day * 7) % 25) * 60;
  const pickingSeconds = Math.round(loginSeconds * 0.78);
  return {
    orders: Math.round((usual + ((day * 3) % 5)) * share),
    loginSeconds,
    pickingSeconds,
    c2bSeconds,
    igccOrders: day % 3,
  };
}

function shiftToday({ state }: Pod, picked: number): Shift {
  const { ordersPicked, loginSeconds, pickingSeconds } = state.pickerMetrics.today;
  return { orders: ordersPicked + picked, loginSeconds, pickingSeconds, c2bSeconds: 95, igccOrders: 1 };
}

/** Every day since the picker joined, days off included, the newest first. */
function workedDays(pod: Pod, worker: Worker) {
  const now = pod.now();
  const { months } = pod.state.pickerMetrics;
  const days = [{ time: now, shift: shiftToday(pod, countPicked(pod, worker)) }];
  const [joined] = Object.keys(months).sort();
  for (let time = now - DAY; joined && monthOf(time) >= joined; time -= DAY) {
    days.push({ time, shift: shiftOn(pod.state.pickerMetrics, time) });
  }
  return days;
}

type Days = ReturnType<typeof workedDays>;

function payoutOf({ orders, loginSeconds }: Shift) {
  const isLong = loginSeconds >= HOURS_FOR_MINIMUM * HOUR_S;
  return Math.max(isLong ? MINIMUM_PAYOUT : 0, orders * PER_ORDER);
}

const dayRecord = ({ time, shift }: Days[number]): PodUserMetricRecord => ({
  date: dayjs.utc(time).format('DD MMM'),
  metrics: {
    total_login_duration_seconds: shift.loginSeconds,
    picker_login_duration_seconds: shift.pickingSeconds,
    avg_c2b_time_seconds: shift.c2bSeconds,
    orders_picked: shift.orders,
    igcc_order_count: shift.igccOrders,
    payout: payoutOf(shift),
  },
  metadata: {
    payout_per_order: PER_ORDER,
    minimum_payout: MINIMUM_PAYOUT,
    login_hours_target: HOURS_FOR_MINIMUM,
  },
});

const STATUS = {
  unlocked: { order_program_status_message: 'Unlocked', order_program_status_color: '#1BA672' },
  running: { order_program_status_message: 'On track', order_program_status_color: '#D07D02' },
  missed: { order_program_status_message: 'Missed', order_program_status_color: '#E53554' },
};

function programme(orders: number, target: number, isRunning: boolean): PodUserMetricMetadata {
  const isUnlocked = orders >= target;
  return {
    ...STATUS[isUnlocked ? 'unlocked' : isRunning ? 'running' : 'missed'],
    order_program_incentive_value: PROGRAMME_VALUE,
    order_program_orders_remaining_for_target: Math.max(0, target - orders),
    order_program_incentive_unlocked: isUnlocked,
    order_program_targets: { ...PROGRAMME_TARGETS, orders_picked: target },
    order_program_num_intervals: 4,
    order_program_max_orders: Math.ceil((target * 4) / 3),
  };
}

function monthRecord(days: Days, target: number, isRunning: boolean): PodUserMetricRecord {
  const shifts = days.map(({ shift }) => shift).filter(({ loginSeconds }) => loginSeconds > 0);
  const sum = (figureOf: (shift: Shift) => number) => sumOver(shifts, figureOf);
  const orders = sum((shift) => shift.orders);
  const loginSeconds = sum((shift) => shift.loginSeconds);
  const metadata = programme(orders, target, isRunning);
  return {
    date: dayjs.utc(days[0]?.time).format('MMM YYYY'),
    metrics: {
      total_login_duration_seconds: loginSeconds,
      avg_login_seconds: Math.round(loginSeconds / (shifts.length || 1)),
      avg_c2b_time_seconds: Math.round(sum((shift) => shift.c2bSeconds * shift.orders) / (orders || 1)),
      login_days: shifts.length,
      orders_picked: orders,
      order_incentive: metadata.order_program_incentive_unlocked ? PROGRAMME_VALUE : 0,
    },
    metadata,
  };
}

function monthRecords(days: Days, target: number) {
  const months = [...new Set(days.map(({ time }) => monthOf(time)))];
  return months.map((month, monthsAgo) =>
    monthRecord(
      days.filter(({ time }) => monthOf(time) === month),
      target,
      monthsAgo === 0,
    ),
  );
}

function totals(records: PodUserMetricRecord[]): PodUserMetricTotals {
  const sum = (key: keyof PodUserMetricTotals) => sumOver(records, ({ metrics }) => metrics[key]);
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
  opening: (now) => {
    const date = new Date(now);
    const monthBefore = (count: number) =>
      monthOf(Date.UTC(date.getUTCFullYear(), date.getUTCMonth() - count));
    return {
      today: { ordersPicked: 34, loginSeconds: 7.2 * HOUR_S, pickingSeconds: 5.6 * HOUR_S },
      months: Object.fromEntries(OPENING_MONTHS.map((share, count) => [monthBefore(count), share])),
      orderProgrammeTarget: 1200,
    };
  },

  routes: [
    route('POST', `${TASKS}/api/v1/podUserMetrics`, {
      headers: { ...requestHeaders, mock_type: /^PICKING$/ },
      body: windowsOrOne,
      answer: ({ pod, body, worker }) => {
        const days = workedDays(pod, worker);
        const { orderProgrammeTarget } = pod.state.pickerMetrics;
        const answerWindow = ({ windowType, windowCount }: MetricWindowRequest): PodUserMetricWindow => {
          const records =
            windowType === 'DAILY' ? days.map(dayRecord) : monthRecords(days, orderProgrammeTarget);
          const data = records.slice(0, windowCount);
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
