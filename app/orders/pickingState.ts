import type { LoggedInUser } from '@/core/session/authTypes';
import type { BottomSheetData } from '@/features/order-picking/types';
import type {
  PickerHomeIncentives,
  PickerHomeMetrics,
  PickerMonthlyIncentiveMetrics,
  PickerMonthlyIncentivePayoutMetrics,
  PickerMonthlyPerformanceMetrics,
} from '@/features/picking-home/performance/metricsTypes';
import type {
  OngoingJob,
  OngoingJobExtras,
  OngoingPickingJob,
  OrderHistoryEntry,
  OrderJobGroup,
  PickerOrderJob,
  PickerStoreStatus,
  StoredHistoryFilters,
} from './types';

export type PerOrder<Entry> = Record<string, Entry>;

export interface BarcodeIssueConfig {
  isPopupVisible: boolean;
  isBarcodeIssueMode: boolean;
  errorMessage?: string;
  errorMessageDesc?: string;
}

export interface OrderHistoryState {
  history: OrderHistoryEntry[];
  jobStates: string[];
  filters: StoredHistoryFilters;
  totalPages: number;
}

/** Lives as long as one visit of the order picking screen. */
export interface ScanState {
  barcodeIssueConfig: BarcodeIssueConfig;
  scannedBarcode: string;
  isScanEnabled: boolean;
  bottomSheetData: BottomSheetData;
  isLoading: boolean;
}

export interface PickingState extends ScanState {
  activeJobs: PickerOrderJob[];
  isActiveJobsLoading: boolean;
  jobGroups: OrderJobGroup[];
  /** The login's user with the status that came with the last active jobs, and without the session token. */
  updatedUserInfo: LoggedInUser | null;
  storeStatus: PickerStoreStatus | null;
  isStoreOpen: boolean;
  authorizedToPerformStoreActions: boolean;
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
  orderHistory: OrderHistoryState;
  ongoingPickingJobs: PerOrder<OngoingPickingJob>;
  ongoingJobs: PerOrder<OngoingJob>;
  extraOngoingJobData: PerOrder<OngoingJobExtras>;
  /** The order on the order summary. */
  currentOrder: PickerOrderJob | null;
  /** epoch ms */
  newOrderNotificationTime: number;
  // null until the pod's configuration was read
  gigV3Enabled: boolean | null;
  gigV4Enabled: boolean | null;
  fefoNudgeCount: number | null;
  multiQtyConfirmEnabled: boolean | null;
  ebmFlowDisabled: boolean | null;
}

export const initialScanState: ScanState = {
  barcodeIssueConfig: { isPopupVisible: false, isBarcodeIssueMode: false },
  scannedBarcode: '',
  isScanEnabled: true,
  bottomSheetData: { data: null, type: null },
  isLoading: false,
};

export const DEFAULT_FILTERS: StoredHistoryFilters = { storeIds: [], pageSize: 10, page: 0 };

export const initPickingFlowStore: PickingState = {
  ...initialScanState,
  activeJobs: [],
  isActiveJobsLoading: false,
  jobGroups: [],
  updatedUserInfo: null,
  storeStatus: null,
  isStoreOpen: false,
  authorizedToPerformStoreActions: false,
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
  orderHistory: { history: [], jobStates: [], filters: DEFAULT_FILTERS, totalPages: 0 },
  ongoingPickingJobs: {},
  ongoingJobs: {},
  extraOngoingJobData: {},
  currentOrder: null,
  newOrderNotificationTime: 0,
  gigV3Enabled: null,
  gigV4Enabled: null,
  fefoNudgeCount: null,
  multiQtyConfirmEnabled: null,
  ebmFlowDisabled: null,
};
