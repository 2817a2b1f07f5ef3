/** Windows of the picker metrics. */
export const WINDOW_TYPE = { DAILY: 'DAILY', MONTHLY: 'MONTHLY' } as const;
export type WINDOW_TYPE = (typeof WINDOW_TYPE)[keyof typeof WINDOW_TYPE];

export interface MetricWindowRequest {
  windowType: WINDOW_TYPE;
  windowCount: number;
}

/** Either one window, or lists of windows for metrics and payouts. */
export type PodUserMetricsRequest =
  MetricWindowRequest | { metricData?: MetricWindowRequest[]; payoutData: MetricWindowRequest[] };

export interface PodUserMetricValues {
  total_login_duration_seconds?: number | null;
  picker_login_duration_seconds?: number | null;
  avg_c2b_time_seconds?: number | null;
  avg_login_seconds?: number | null;
  orders_picked?: number | null;
  igcc_order_count?: number | null;
  login_days?: number | null;
  order_incentive?: number | null;
  payout?: number | null;
}

export interface PodUserMetricMetadata {
  // of a month
  order_program_incentive_value?: number | null;
  order_program_status_message?: string | null;
  order_program_status_color?: string | null;
  order_program_orders_remaining_for_target?: number | null;
  order_program_incentive_unlocked?: boolean | null;
  order_program_targets?: {
    login_hours?: number | null;
    login_days?: number | null;
    orders_picked?: number | null;
  } | null;
  order_program_num_intervals?: number | null;
  order_program_max_orders?: number | null;
  // of a day
  payout_per_order?: number | null;
  minimum_payout?: number | null;
  login_hours_target?: number | null;
}

export interface PodUserMetricRecord {
  date: string;
  metrics: PodUserMetricValues;
  metadata?: PodUserMetricMetadata | null;
}

export type PodUserMetricTotals = Pick<
  PodUserMetricValues,
  'total_login_duration_seconds' | 'orders_picked' | 'order_incentive' | 'payout'
>;

export interface PodUserMetricWindow {
  windowType: WINDOW_TYPE;
  data?: PodUserMetricRecord[] | null;
  aggregatedData?: PodUserMetricTotals | null;
}

/** The lists for metrics and payouts stand beside `data` in the answer's body, not inside it. */
export interface PodUserMetricsResponse {
  data?: PodUserMetricRecord[] | null;
  aggregatedData?: PodUserMetricTotals | null;
  metricData?: PodUserMetricWindow[] | null;
  payoutData?: PodUserMetricWindow[] | null;
}

export interface PickerHomeMetrics {
  currentDate: string;
  loginDurationHrs: number;
  pickingHrs: number;
  c2bTimeMins: number;
  ordersPicked: number;
  igccCount: number;
}

export interface PickerHomeIncentives {
  currentDate: string;
  /** with its currency sign */
  orderProgramValueRs: string;
  orderProgramStatus?: string;
  orderProgramStatusColor?: string;
  orderProgramRemainingTarget?: number;
  orderProgramUnlocked?: boolean;
}

export interface PickerPerformanceRow {
  date: string;
  total_login_duration_hrs: string;
  orders_picked?: number;
  avg_c2b_time_mins: string;
  login_days?: number;
  avg_login_hours: string;
}

export interface PickerMonthlyPerformanceMetrics {
  metrics: PickerPerformanceRow[];
  aggregate: { total_login_duration: string; orders_picked?: number } | null;
}

export interface PickerIncentiveRow {
  date: string;
  total_login_duration_hrs_unformatted: number;
  total_login_duration_hrs_target?: number;
  total_login_duration_hrs: string;
  total_login_days?: number;
  total_login_days_target?: number;
  status_message?: string;
  status_color?: string;
  orders_picked?: number;
  order_incentive: string;
  order_program_target?: number;
  order_program_target_value: string;
  order_program_num_intervals?: number;
  order_program_max_orders?: number;
}

export interface PickerMonthlyIncentiveMetrics {
  metrics: PickerIncentiveRow[];
  aggregate: { total_login_duration: string; orders_picked?: number; order_incentive: string } | null;
}

export interface PickerPayoutRow {
  date: string;
  total_login_duration_hrs: string;
  orders_picked?: number;
  payout?: number;
  payout_per_order?: number;
  minimum_payout?: number;
  /** The picker is paid the minimum. */
  is_payout_lesser: boolean;
  login_hours_target?: number;
}

export interface PickerMonthlyIncentivePayoutMetrics {
  metrics: PickerPayoutRow[];
  aggregate: { total_login_duration: string; orders_picked?: number; payout: string } | null;
}
