import {
  getIncentiveProgressBarIntervalValue,
  showMinimumPayout,
  transformPickerHomescreenIncentives,
  transformPickerHomescreenMetrics,
  transformPickerMonthlyIncentives,
  transformPickerMonthlyMetrics,
} from './metricsRules';

const day = {
  date: 'Today',
  metrics: { total_login_duration_seconds: 8.25 * 3600, avg_c2b_time_seconds: 95, orders_picked: 3 },
};

it('shows today’s figures from where the payout version puts them', () => {
  const shown = {
    currentDate: 'Today',
    loginDurationHrs: 8.25,
    pickingHrs: 0,
    c2bTimeMins: 1.6,
    ordersPicked: 3,
    igccCount: 0,
  };
  expect(transformPickerHomescreenMetrics([day], [], false)).toEqual(shown);
  expect(transformPickerHomescreenMetrics([], [{ windowType: 'DAILY', data: [day] }], true)).toEqual(shown);
  expect(transformPickerHomescreenMetrics([day], [{ windowType: 'MONTHLY', data: [day] }], true)).toBeNull();
  expect(transformPickerHomescreenMetrics([], [], false)).toBeNull();
});

it('writes hours, minutes and money for the history', () => {
  expect(transformPickerMonthlyMetrics([day], { total_login_duration_seconds: 5400 })).toMatchObject({
    metrics: [{ total_login_duration_hrs: '8h 15m', avg_c2b_time_mins: '1.6m' }],
    aggregate: { total_login_duration: '1h 30m' },
  });
  const month = {
    ...day,
    metrics: { order_incentive: 1250.5 },
    metadata: { order_program_incentive_value: 3000 },
  };
  const payoutData = [
    { windowType: 'MONTHLY' as const, data: [month], aggregatedData: { order_incentive: null } },
  ];
  expect(transformPickerMonthlyIncentives(payoutData)).toMatchObject({
    metrics: [{ order_incentive: '₹1250.5', order_program_target_value: '₹3000' }],
    aggregate: { order_incentive: '₹0' },
  });
  expect(transformPickerMonthlyIncentives([])).toEqual({ metrics: [], aggregate: null });
});

it('keeps the home without incentives, and refuses a history, when metadata is missing', () => {
  const payoutData = [{ windowType: 'MONTHLY' as const, data: [day] }];
  expect(transformPickerHomescreenIncentives(payoutData)).toBeNull();
  expect(() => transformPickerMonthlyIncentives(payoutData)).toThrow();
});

it.each([
  [4, 100, [25, 50, 75]],
  [8, 100, [17, 33, 50, 67, 83]],
  [3, 10, [3, 7]],
  [0, 100, []],
  [4, 0, []],
])('marks a bar of %i intervals up to %i', (intervals, maxOrders, values) => {
  expect(getIncentiveProgressBarIntervalValue(intervals, maxOrders)).toEqual(
    values.map((value) => ({ value, label: null })),
  );
});

it.each([
  [500, 25, false],
  [500, 10, true],
  [600, 25, false],
])(
  'tells whether a payout of %i for %i orders is the guaranteed minimum',
  (payout, orders_picked, expected) => {
    const metadata = { minimum_payout: 500, payout_per_order: 20 };
    expect(showMinimumPayout({ metrics: { payout, orders_picked }, metadata })).toBe(expected);
  },
);
