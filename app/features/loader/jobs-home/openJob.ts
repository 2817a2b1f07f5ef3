import { isMocked } from '@/core/config/constants';
import { logGTMEvent } from '@/core/logging/analyticsEvents';
import {
  ContextValue,
  ObjectNames,
  ScreenNamesForInstrumentation as Screens,
} from '@/core/logging/analyticsVocabulary';
import { navigateScreen } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import type { AppThunk } from '@/core/store/store';
import { isManagerRole } from '@/core/utils/commonUtils';
import { jobsSelector } from '../jobs/jobsSelectors';
import type { LoaderJob } from '../jobs/jobTypes';
import { getPRInvalidStatus } from '../tasks/taskRules';
import { JobState, JobType } from '../tasks/taskVocabulary';
import { getInwardingScreenParams, getJobDetails, getQCJobScreenParams } from './jobRules';

const describe = ({ job_meta, contains_perishable_items }: LoaderJob, poNumber?: string) => ({
  grn: job_meta.finance_details?.grn_no,
  invoice: job_meta.finance_details?.shipment_invoice_no,
  poNumber: job_meta.finance_details?.purchase_return_no || poNumber,
  cold_item: contains_perishable_items,
});

const recordOpening = (screenName: string, objectName: string, context: string, objectValue: object) =>
  logGTMEvent({ screenName, objectName, context, objectValue });

const recordStockJob = (job: LoaderJob, screen: string, object: string) =>
  recordOpening(screen, object, ContextValue.INVOICE, { ...describe(job), jobMeta: job.job_meta });

function openInwarding(job: LoaderJob, isManager: boolean) {
  const params = getInwardingScreenParams(job, isManager);
  const { supplierName, orderNumber, isLpnScanEnabled, isGamma } = getJobDetails(job);
  recordOpening(Screens.INWARDING_HOME_SCREEN, ObjectNames.START_ITEM_INWARDING, params.title, {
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
}

function openGoodsReceipt(job: LoaderJob, tid: string) {
  recordStockJob(job, Screens.ITEM_QC, ObjectNames['GRN-MGR']);
  if (job.job_meta.finance_details?.purchase_return_status === getPRInvalidStatus()) {
    navigateScreen(ScreenNames.START_GRN_REVIEW_SCREEN, getQCJobScreenParams(job, tid));
  } else {
    const { job_id: jobId, job_meta: jobMeta } = job;
    navigateScreen(ScreenNames.SHARE_PR_SCREEN, { jobId, tid, jobMeta, isPrRequired: true });
  }
}

/** Opens a job in the flow of its kind. A worker who has a task in hand must end that first. */
export const openJob =
  (jobId: string): AppThunk =>
  (_dispatch, getState) => {
    const state = getState();
    const { tid, userRole } = state.Auth;
    const job = jobsSelector(state, jobId);
    if (!job || (state.Loader.allOngoingTasks.length > 0 && !isMocked)) return;
    const isManager = isManagerRole(userRole);
    switch (job.job_type) {
      case JobType.JOB_TYPE_INWARDING:
        openInwarding(job, isManager);
        break;
      case JobType.JOB_TYPE_INVENTORY_QC:
        recordStockJob(job, Screens.PUT_AWAY, ObjectNames['ITEM-QC']);
        navigateScreen(ScreenNames.START_ITEM_QC_SCREEN, getQCJobScreenParams(job, tid));
        break;
      case JobType.JOB_TYPE_GRN:
        if (isManager) openGoodsReceipt(job, tid);
        break;
      case JobType.JOB_TYPE_PUT_AWAY:
        recordStockJob(job, Screens.PUT_AWAY, ObjectNames['ITEM-QC']);
        navigateScreen(ScreenNames.LOADER_PAGES_WITH_DRAWER, { jobId });
        break;
    }
  };
