import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import {
  ContextValue,
  ObjectNames,
  ScreenNamesForInstrumentation as Screens,
} from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { navigateScreen } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { isRequestFailed } from '@/core/network/networkModule';
import type { Live } from '@/core/requests/useRequest';
import { isRoleLoader } from '@/core/session/userRules';
import type { AppThunk } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { TEXTS } from '@/core/texts/texts';
import { InwardingSliceAction } from '@/features/inwarding/inwardingSlice';
import type { InwardingTask } from '@/features/inwarding/types';
import { RTVSliceAction } from '@/features/return-to-vendor/rtvSlice';
import { addInwardingOngoingTask } from '@/task-service/jobTasksReducer';
import { getSkuWithLocationAndDynamicShelfLifeFetailsDataFromSkuId } from '@/task-service/racks/skuLookupService';
import { resumePutAway } from '@/task-service/tasks/ongoingTaskService';
import { updateDynamicShelfLifeData } from '@/task-service/tasks/shelfLifeRules';
import { outdateAssignments } from '@/task-service/tasks/taskAnswerOrder';
import { getTaskItems } from '@/task-service/tasks/taskRecords';
import { isReturnTask, sizeOfPutAway } from '@/task-service/tasks/taskRules';
import type { LoaderTask } from '@/task-service/tasks/taskTypes';
import { TaskType } from '@/task-service/tasks/taskVocabulary';
import { getJobTypeFromTaskType } from './jobRules';

const isInwarding = (task: LoaderTask): task is LoaderTask & InwardingTask =>
  task.task_type === TaskType.TASK_TYPE_INWARDING;

type Resumption = (task: LoaderTask, live: Live) => AppThunk<void | Promise<void>>;

const resumeQc: Resumption = (task, live) => async (dispatch, getState) => {
  const skuId = getTaskItems(task)[0]?.sku_id ?? '';
  const response = await getSkuWithLocationAndDynamicShelfLifeFetailsDataFromSkuId(
    getState().Auth.tid,
    skuId,
  );
  // Without the item's shelf life, units that expire too soon would be taken in as good ones.
  if (isRequestFailed(response)) {
    return live(BottomSnackBar)(ERROR_TEXTS.OOPS_SOMETHING_WENT_WRONG_TRY_AGAIN);
  }
  const sku = response.data.data?.skus?.find(({ id }) => id === skuId);
  live(() => {
    dispatch(addInwardingOngoingTask(updateDynamicShelfLifeData(task, sku)));
    navigateScreen(ScreenNames.ITEM_QC_DSD_SHIPMENT_SCREEN, {
      taskId: task.task_id,
      jobId: task.job_id ?? '',
      typeOfInwarding: task.inwarding_type ?? undefined,
      jobType: getJobTypeFromTaskType(task.task_type),
      fetchMrp: true,
    });
  })();
};

const resumeAtBins: Resumption = (task) => (dispatch) => {
  dispatch(resumePutAway(task));
  navigateScreen(ScreenNames.PUTAWAY, sizeOfPutAway(task));
};

const resumeReturn: Resumption = (task) => (dispatch) => {
  if (!isReturnTask(task)) return;
  dispatch(RTVSliceAction.addOnGoingTask(task));
  const screen = ScreenNames.RTV_INPUT_SCREEN;
  navigateScreen(screen, { screen, isCameViaHomeScreen: true });
};

const resumeCount: Resumption =
  ({ task_id: taskId, job_id: jobId = '' }) =>
  () =>
    navigateScreen(ScreenNames.CYCLE_COUNT_INVENTORY_SCREEN, {
      taskId,
      jobId,
      hasNavigatedFromResumeTask: true,
    });

/** A manager reviews inwarding, but doesn't do it. */
const resumeInwarding: Resumption = (task) => (dispatch, getState) => {
  if (!isInwarding(task) || !isRoleLoader(getState().Auth.user)) return;
  dispatch(InwardingSliceAction.addOngoingTask(task));
  navigateScreen(ScreenNames.INWARDING_LOCATION_SCAN_SCREEN, {
    jobId: task.job_id ?? '',
    hasNavigatedFromResumeTask: true,
  });
};

const sendToPicker: Resumption = () => () =>
  BottomSnackBar(TEXTS.PLEASE_LOGIN_FROM_PICKER_TO_COMPLETE_THIS_TASK);

const RESUMPTIONS: Readonly<Record<TaskType, Resumption>> = {
  TASK_TYPE_PUT_AWAY: resumeAtBins,
  TASK_TYPE_PICKING: resumeReturn,
  TASK_TYPE_CYCLE_COUNT: resumeCount,
  TASK_TYPE_INWARDING: resumeInwarding,
  TASK_TYPE_INVENTORY_MOVEMENT: sendToPicker,
  TASK_TYPE_INVENTORY_QC: resumeQc,
  TASK_TYPE_GRIN: resumeQc,
  TASK_TYPE_QA: resumeQc,
  TASK_TYPE_INVALID: resumeQc,
};

/** Leads back into the flow of the task that the worker has in hand. */
export const resumeTask =
  (task: LoaderTask, live: Live): AppThunk<Promise<void>> =>
  async (dispatch) => {
    createScreenEvents(Screens.ITEM_QC, ContextValue.INVOICE).logClick(ObjectNames['RESUME-TASK'], task);
    outdateAssignments();
    await dispatch((RESUMPTIONS[task.task_type] ?? resumeQc)(task, live));
  };
