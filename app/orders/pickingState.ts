import type { LoggedInUser } from '@/core/session/authTypes';
import type {
  OngoingJob,
  OngoingJobExtras,
  OngoingPickingJob,
  OrderJobGroup,
  PickerOrderJob,
  PickerStoreStatus,
} from './types';

export type PerOrder<Entry> = Record<string, Entry>;

export interface PickingState {
  activeJobs: PickerOrderJob[];
  jobGroups: OrderJobGroup[];
  /** The login's user with the status that came with the last active jobs, and without the session token. */
  updatedUserInfo: LoggedInUser | null;
  storeStatus: PickerStoreStatus | null;
  isStoreOpen: boolean;
  authorizedToPerformStoreActions: boolean;
  ongoingPickingJobs: PerOrder<OngoingPickingJob>;
  ongoingJobs: PerOrder<OngoingJob>;
  extraOngoingJobData: PerOrder<OngoingJobExtras>;
  /** When the last push message about a new order came, in epoch ms. */
  newOrderNotificationTime: number;
  // Null until the store's configuration was read.
  gigV3Enabled: boolean | null;
  gigV4Enabled: boolean | null;
  fefoNudgeCount: number | null;
  multiQtyConfirmEnabled: boolean | null;
  ebmFlowDisabled: boolean | null;
}

export const initPickingFlowStore: PickingState = {
  activeJobs: [],
  jobGroups: [],
  updatedUserInfo: null,
  storeStatus: null,
  isStoreOpen: false,
  authorizedToPerformStoreActions: false,
  ongoingPickingJobs: {},
  ongoingJobs: {},
  extraOngoingJobData: {},
  newOrderNotificationTime: 0,
  gigV3Enabled: null,
  gigV4Enabled: null,
  fefoNudgeCount: null,
  multiQtyConfirmEnabled: null,
  ebmFlowDisabled: null,
};
