import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { logGTMEvent } from '@/core/logging/analyticsEvents';
import {
  ContextValue,
  ObjectNames,
  ScreenNamesForInstrumentation as Screens,
} from '@/core/logging/analyticsVocabulary';
import { navigateScreen } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import type { Live } from '@/core/requests/useRequest';
import type { AppThunk } from '@/core/store/store';
import { TEXTS } from '@/core/texts/texts';
import { isRoleLoader } from '@/core/utils/commonUtils';
import { InwardingSliceAction } from '@/features/inwarding/inwardingSlice';
import type { InwardingTask } from '@/features/inwarding/types';
import { RTVSliceAction } from '@/features/return-to-vendor/rtvSlice';
import { addInwardingOngoingTask } from '../loaderActions';
import { getJobTypeFromTaskType } from '../qc/qcRules';
import { updateDynamicShelfLifeData } from '../qc/shelfLifeRules';
import { getSkuWithLocationAndDynamicShelfLifeFetailsDataFromSkuId } from '../racks/skuLookupService';
import { resumePutAway } from '../tasks/ongoingTaskService';
import { outdateAssignments } from '../tasks/taskAnswerOrder';
import { getTaskItems } from '../tasks/taskRecords';
import { isReturnTask, sizeOfPutAway } from '../tasks/taskRules';
import type { LoaderTask } from '../tasks/taskTypes';
import { TaskType } from '../tasks/taskVocabulary';

const isInwarding = (task: LoaderTask): task is LoaderTask & InwardingTask =>
  task.task_type === TaskType.TASK_TYPE_INWARDING;

/** The task with the shelf life that the catalogue has for its item, if it can be learned. */
async function withShelfLife(task: LoaderTask, tid: string) {
  const skuId = getTaskItems(task)[0]?.sku_id ?? '';
  const response = await getSkuWithLocationAndDynamicShelfLifeFetailsDataFromSkuId(tid, skuId);
  const sku = response?.data.data?.skus?.find(({ id }) => id === skuId);
  return updateDynamicShelfLifeData(task, sku);
}

const resumeQc =
  (task: LoaderTask, live: Live): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const updated = await withShelfLife(task, getState().Auth.tid);
    live(() => {
      dispatch(addInwardingOngoingTask(updated));
      navigateScreen(ScreenNames.ITEM_QC_DSD_SHIPMENT_SCREEN, {
        taskId: task.task_id,
        jobId: task.job_id ?? '',
        typeOfInwarding: task.inwarding_type ?? undefined,
        jobType: getJobTypeFromTaskType(task.task_type),
        fetchMrp: true,
      });
    })();
  };

/** Leads back into the flow of the task that the worker has in hand. */
export const resumeTask =
  (task: LoaderTask, live: Live): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    logGTMEvent({
      screenName: Screens.ITEM_QC,
      objectName: ObjectNames['RESUME-TASK'],
      context: ContextValue.INVOICE,
      objectValue: task,
    });
    const { task_id: taskId, job_id: jobId = '' } = task;
    const hasNavigatedFromResumeTask = true;
    outdateAssignments();

    if (task.task_type === TaskType.TASK_TYPE_PUT_AWAY) {
      dispatch(resumePutAway(task));
      navigateScreen(ScreenNames.PUTAWAY, sizeOfPutAway(task));
    } else if (isReturnTask(task)) {
      dispatch(RTVSliceAction.addOnGoingTask(task));
      const screen = ScreenNames.RTV_INPUT_SCREEN;
      navigateScreen(screen, { screen, isCameViaHomeScreen: true });
    } else if (task.task_type === TaskType.TASK_TYPE_CYCLE_COUNT) {
      navigateScreen(ScreenNames.CYCLE_COUNT_INVENTORY_SCREEN, { taskId, jobId, hasNavigatedFromResumeTask });
    } else if (isInwarding(task)) {
      // A manager reviews inwarding, but doesn't do it.
      if (!isRoleLoader(getState().Auth.user)) return;
      dispatch(InwardingSliceAction.addOngoingTask(task));
      navigateScreen(ScreenNames.INWARDING_LOCATION_SCAN_SCREEN, { jobId, hasNavigatedFromResumeTask });
    } else if (task.task_type === TaskType.TASK_TYPE_INVENTORY_MOVEMENT) {
      BottomSnackBar(TEXTS.PLEASE_LOGIN_FROM_PICKER_TO_COMPLETE_THIS_TASK);
    } else {
      await dispatch(resumeQc(task, live));
    }
  };
