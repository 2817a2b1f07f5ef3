import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import { ActionTypes } from '@/core/store/actionTypes';
import { setIfChanged } from '@/core/utils/unchangedRecords';
import type {
  PickerHomeIncentives,
  PickerHomeMetrics,
  PickerMonthlyIncentiveMetrics,
  PickerMonthlyIncentivePayoutMetrics,
  PickerMonthlyPerformanceMetrics,
} from './performance/metricsTypes';

export interface PickerHomeState {
  isActiveJobsLoading: boolean;
  /** The order job last opened for the picker. */
  acknowledgedOrderJobId: string | null;
  /** The one opened before it. */
  previousAcknowledgedOrderJobId: string | null;
  pickerMetrics: PickerHomeMetrics | null;
  pickerIncentives: PickerHomeIncentives | null;
  pickerMonthlyPerformanceMetrics: PickerMonthlyPerformanceMetrics;
  pickerMonthlyIncentiveMetrics: PickerMonthlyIncentiveMetrics;
  pickerMonthlyIncentivePayoutMetrics: PickerMonthlyIncentivePayoutMetrics;
  loginHoursImpressionShown: boolean;
  orderProgramUnlockedImpressionShown: boolean;
}

const initialPickerHomeState: PickerHomeState = {
  isActiveJobsLoading: false,
  acknowledgedOrderJobId: null,
  previousAcknowledgedOrderJobId: null,
  pickerMetrics: null,
  pickerIncentives: null,
  pickerMonthlyPerformanceMetrics: {
    metrics: [
      {
        date: '',
        total_login_duration_hrs: '0h',
        orders_picked: 0,
        avg_c2b_time_mins: '0m',
        login_days: 0,
        avg_login_hours: '0h',
      },
    ],
    aggregate: null,
  },
  pickerMonthlyIncentiveMetrics: { metrics: [], aggregate: null },
  pickerMonthlyIncentivePayoutMetrics: { metrics: [], aggregate: null },
  loginHoursImpressionShown: false,
  orderProgramUnlockedImpressionShown: false,
};

const pickerHomeSlice = createSlice({
  name: 'Picking',
  initialState: initialPickerHomeState,
  reducers: {
    setActiveJobsLoading: (state, { payload }: PayloadAction<boolean>) => {
      state.isActiveJobsLoading = payload;
    },
    addAcknowledgedOrderJobId: (state, { payload }: PayloadAction<string>) => {
      state.previousAcknowledgedOrderJobId = state.acknowledgedOrderJobId;
      state.acknowledgedOrderJobId = payload;
    },

    addPickerMetrics: (state, { payload }: PayloadAction<PickerHomeMetrics>) => {
      setIfChanged(state, 'pickerMetrics', payload);
    },
    addPickerIncentives: (state, { payload }: PayloadAction<PickerHomeIncentives>) => {
      setIfChanged(state, 'pickerIncentives', payload);
    },
    addPickerMonthlyPerformanceMetrics: (
      state,
      { payload }: PayloadAction<PickerMonthlyPerformanceMetrics>,
    ) => {
      state.pickerMonthlyPerformanceMetrics = payload;
    },
    addPickerMonthlyIncentiveMetrics: (state, { payload }: PayloadAction<PickerMonthlyIncentiveMetrics>) => {
      state.pickerMonthlyIncentiveMetrics = payload;
    },
    addPickerMonthlyIncentivePayoutMetrics: (
      state,
      { payload }: PayloadAction<PickerMonthlyIncentivePayoutMetrics>,
    ) => {
      state.pickerMonthlyIncentivePayoutMetrics = payload;
    },
    setLoginHoursImpressionShown: (state, { payload }: PayloadAction<boolean>) => {
      state.loginHoursImpressionShown = payload;
    },
    setOrderProgramUnlockedImpressionShown: (state, { payload }: PayloadAction<boolean>) => {
      state.orderProgramUnlockedImpressionShown = payload;
    },
  },
  extraReducers: (builder) =>
    builder.addCase(ActionTypes.CLEAR_ALL, (state) => {
      Object.assign(state, initialPickerHomeState);
    }),
});

export const PickerHomeAction = pickerHomeSlice.actions;
export default pickerHomeSlice.reducer;
