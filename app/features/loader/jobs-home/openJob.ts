import {
  ContextValue,
  ObjectNames,
  ScreenNamesForInstrumentation as Screens,
} from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { navigateScreen } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { isManagerRole } from '@/core/session/userRules';
import type { AppThunk } from '@/core/store/store';
import { jobsSelector } from '@/task-service/jobs/jobsSelectors';
import type { LoaderJob } from '@/task-service/jobs/jobTypes';
import { getSharePRParams } from '@/task-service/jobs/purchaseReturnRules';
import { openNewWork } from '@/task-service/tasks/ongoingTaskService';
import { JobState, type JobType } from '@/task-service/tasks/taskVocabulary';
import {
  getInwardingScreenParams,
  getJobDetails,
  getPRInvalidStatus,
  getQCJobScreenParams,
} from './jobRules';

const describe = ({ job_meta, contains_perishable_items }: LoaderJob, poNumber?: string) => ({
  grn: job_meta.finance_details?.grn_no,
  invoice: job_meta.finance_details?.shipment_invoice_no,
  poNumber: job_meta.finance_details?.purchase_return_no || poNumber,
  cold_item: contains_perishable_items,
});

const recordStockJob = (job: LoaderJob, screen: string, object: string) =>
  createScreenEvents(screen, ContextValue.INVOICE).logClick(object, {
    ...describe(job),
    jobMeta: job.job_meta,
  });

type Opening = (job: LoaderJob, isManager: boolean, tid: string) => void;

const openInwarding: Opening = (job, isManager) => {
  const params = getInwardingScreenParams(job, isManager);
  const { supplierName, orderNumber, isLpnScanEnabled, isGamma } = getJobDetails(job);
  createScreenEvents(Screens.INWARDING_HOME_SCREEN, params.title).logClick(ObjectNames.START_ITEM_INWARDING, {
    jobType: job.job_type,
    supplierName,
    typeOfInwarding: job.inwarding_type,
    ...describe(job, orderNumber),
    ...params,
  });
  if (!isManager) {
    navigateScreen(
      isLpnScanEnabled ? ScreenNames.LPN_INWARDING_SCAN_SCREEN : ScreenNames.INWARDING_SCAN_SCREEN,
      params,
    );
  } else if (isGamma && job.job_state === JobState.JOB_STATE_PARTIALLY_COMPLETED) {
    navigateScreen(ScreenNames.RAISE_PR_SCREEN, params);
  } else {
    navigateScreen(ScreenNames.INWARDING_MANAGER_REVIEW_SCREEN, params);
  }
};

const openItemQc: Opening = (job, _isManager, tid) => {
  recordStockJob(job, Screens.PUT_AWAY, ObjectNames['ITEM-QC']);
  navigateScreen(ScreenNames.START_ITEM_QC_SCREEN, getQCJobScreenParams(job, tid));
};

const openGoodsReceipt: Opening = (job, isManager, tid) => {
  if (!isManager) return;
  recordStockJob(job, Screens.ITEM_QC, ObjectNames['GRN-MGR']);
  if (job.job_meta.finance_details?.purchase_return_status === getPRInvalidStatus()) {
    navigateScreen(ScreenNames.START_GRN_REVIEW_SCREEN, getQCJobScreenParams(job, tid));
  } else {
    navigateScreen(ScreenNames.SHARE_PR_SCREEN, getSharePRParams(job.job_id, tid, job.job_meta));
  }
};

const openPutAway: Opening = (job) => {
  recordStockJob(job, Screens.PUT_AWAY, ObjectNames['ITEM-QC']);
  navigateScreen(ScreenNames.LOADER_PAGES_WITH_DRAWER, { jobId: job.job_id });
};

/** The flows that begin here. Counts, returns and replenishments have homes of their own. */
const OPENINGS: Readonly<Record<JobType, Opening | null>> = {
  JOB_TYPE_INWARDING: openInwarding,
  JOB_TYPE_INVENTORY_QC: openItemQc,
  JOB_TYPE_GRN: openGoodsReceipt,
  JOB_TYPE_PUT_AWAY: openPutAway,
  JOB_TYPE_CYCLE_COUNT: null,
  JOB_TYPE_PICKING: null,
  JOB_TYPE_INVENTORY_MOVEMENT: null,
  JOB_TYPE_OUTWARDING: null,
  JOB_TYPE_INVALID: null,
};

/** Opens a job in the flow of its kind. A worker who has a task in hand must end that first. */
export const openJob =
  (jobId: string): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const { tid, userRole } = state.Auth;
    const job = jobsSelector(state, jobId);
    if (job) dispatch(openNewWork(() => OPENINGS[job.job_type]?.(job, isManagerRole(userRole), tid)));
  };
