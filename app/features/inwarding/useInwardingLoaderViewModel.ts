import { useMemo } from 'react';
import type { ApiResponse } from '@/core/network/networkTypes';
import { createAnswerOrder } from '@/core/requests/answerOrder';
import type { OnError } from '@/core/requests/deliverAnswer';
import { type AppDispatch, store } from '@/core/store/store';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { mapChosenLocation } from '@/task-service/racks/mapChosenLocation';
import { fetchLocationsWithQrCodeForRackMappingV2 } from '@/task-service/racks/rackQrChecks';
import { readChangedTask } from '@/task-service/tasks/taskService';
import {
  type EInwardingTaskType,
  IFilterTagKey,
  ITaskAssignBy,
  TaskState,
} from '@/task-service/tasks/taskVocabulary';
import { getModifiedInwardingTasks, getSkuPrimaryLocation } from './inwardingRules';
import { InwardingSliceAction } from './inwardingSlice';
import {
  AssignTaskAPI,
  CompleteJobAPI,
  GetInwardingTasksListByJobIdAPI,
  PartiallyCompleteTaskAPI,
} from './inwardingTaskService';
import { INWARDING_ERROR_TEXTS } from './texts';
import type {
  AssignInwardingTaskRequest,
  BatchAggregatedQc,
  InwardingLocationEntry,
  InwardingTask,
  InwardingTaskCompletePayload,
} from './types';

interface TaskListQuery {
  jobId: string;
  includeOnlyTasksSummary?: boolean;
  onSuccess?: () => void;
  onError?: OnError;
  filterByTaskState?: TaskState;
  shouldClearSummary?: boolean;
  includeLpnSummary?: boolean;
  /** The worker doesn't wait for the answer, so a failure shows no toast. */
  isPoll?: boolean;
}

/** Names either a barcode or a task. */
interface Assignment {
  jobId: string;
  /** Gets the tasks to choose from, or the one that was assigned. */
  onSuccess: (candidates?: InwardingTask[], task?: InwardingTask) => void;
  errCallback: (message: string) => void;
  barcode?: string;
  taskId?: string;
  version?: number;
  manifestNo?: string;
  orderGroupId?: string;
  lpnId?: string;
  task_type?: EInwardingTaskType;
}

const actions = InwardingSliceAction;

const LIST_ACTIONS = {
  [TaskState.TASK_STATE_CREATED_PARTIALLY_COMPLETED]: actions.addCompletedTasks,
  [TaskState.TASK_STATE_CREATED]: actions.addPendingInwardingTasks,
  [TaskState.TASK_STATE_PARTIALLY_COMPLETED_UNDER_REVIEW]: actions.addPendingReviewTasks,
};

const isListed = (state?: TaskState): state is keyof typeof LIST_ACTIONS =>
  state !== undefined && state in LIST_ACTIONS;

const summaryAnswers = createAnswerOrder();
const listAnswers = {
  [TaskState.TASK_STATE_CREATED_PARTIALLY_COMPLETED]: createAnswerOrder(),
  [TaskState.TASK_STATE_CREATED]: createAnswerOrder(),
  [TaskState.TASK_STATE_PARTIALLY_COMPLETED_UNDER_REVIEW]: createAnswerOrder(),
};

function toFilter({ manifestNo, orderGroupId, lpnId }: Assignment) {
  const filter: AssignInwardingTaskRequest['filterByTags'] = {
    ...(manifestNo &&
      orderGroupId && {
        [IFilterTagKey.TAG_KEY_MANIFEST_NO]: manifestNo,
        [IFilterTagKey.TAG_KEY_ORDER_GROUP_IDENTIFIER]: orderGroupId,
      }),
    ...(lpnId && { [IFilterTagKey.TAG_KEY_LPN_ID]: lpnId }),
  };
  return Object.keys(filter).length > 0 && { filterByTags: filter };
}

const toAssignmentRequest = (wanted: Assignment): AssignInwardingTaskRequest => ({
  job_id: wanted.jobId,
  id: wanted.barcode || wanted.taskId || '',
  assign_by_type: wanted.barcode ? ITaskAssignBy.BARCODE : ITaskAssignBy.TASK_ID,
  ...(wanted.version !== undefined && { version: wanted.version }),
  ...toFilter(wanted),
  ...(wanted.task_type && { task_type: wanted.task_type }),
});

const createJobActions = (dispatch: AppDispatch) => ({
  /** Reads how far the job is and, for a state, its tasks in that state. */
  fetchTaskList: ({
    jobId,
    includeOnlyTasksSummary = true,
    onSuccess,
    onError = () => undefined,
    filterByTaskState,
    shouldClearSummary,
    includeLpnSummary,
    isPoll,
  }: TaskListQuery) => {
    const isNewestSummary = summaryAnswers.begin(jobId);
    const isNewestList = isListed(filterByTaskState) ? listAnswers[filterByTaskState].begin() : undefined;
    if (shouldClearSummary) dispatch(actions.clearTaskSummary());
    return GetInwardingTasksListByJobIdAPI(
      ({ data, task_summary, lpn_summary }) => {
        if (!summaryAnswers.isAbout(jobId)) return;
        if (isNewestSummary()) {
          if (lpn_summary) dispatch(actions.addLpnSummary({ ...lpn_summary, job_id: jobId }));
          if (task_summary) dispatch(actions.addTaskSummary(task_summary));
        }
        onSuccess?.();
        if (!isListed(filterByTaskState) || !isNewestList?.()) return;
        const tasks = getModifiedInwardingTasks(data ?? [], filterByTaskState);
        dispatch(LIST_ACTIONS[filterByTaskState](tasks));
      },
      onError,
      dispatch,
      jobId,
      includeOnlyTasksSummary,
      filterByTaskState,
      includeLpnSummary,
      !isPoll,
    );
  },

  completeJob: (jobId: string, version: number, onSuccess: () => void, onError: OnError) =>
    CompleteJobAPI(
      () => {
        if (summaryAnswers.isAbout(jobId)) dispatch(actions.clearInwardingState());
        onSuccess();
      },
      onError,
      dispatch,
      jobId,
      version,
    ),

  clearInwardingTaskList: () => dispatch(actions.clearTaskList()),
  clearInwardingState: () => dispatch(actions.clearInwardingState()),
  updateActiveInwardingBatchDetails: (details: Record<string, BatchAggregatedQc>) =>
    dispatch(actions.updateActiveBatchDetails(details)),
  resetLPNScanned: () => dispatch(actions.resetLPNScannedStatus()),
});

const createTaskActions = (dispatch: AppDispatch) => ({
  assignTask: (wanted: Assignment) =>
    AssignTaskAPI(
      dispatch,
      ({ data, suggested_tasks: candidates }) => {
        if (!wanted.taskId && candidates?.length) {
          wanted.onSuccess(candidates);
        } else if (data) {
          dispatch(actions.addOngoingTask(data));
          wanted.onSuccess(undefined, data);
        } else {
          wanted.errCallback(INWARDING_ERROR_TEXTS.SOMETHING_WENT_WRONG);
        }
      },
      wanted.errCallback,
      toAssignmentRequest(wanted),
      wanted.taskId,
    ),

  /** Reports the task. After a refusal it also reads the new version, so that the next try can succeed. */
  partiallyCompleteTask: async (
    body: InwardingTaskCompletePayload,
    onSuccess: (task: Partial<InwardingTask>) => void,
    onError: OnError,
  ) => {
    let refusal: ApiResponse<InwardingTask> | undefined;
    const outcome = await PartiallyCompleteTaskAPI(
      dispatch,
      (task) => {
        const lpnId = body.task_payload.inwards[0]?.lpn_id;
        if (lpnId) dispatch(actions.markedItemPutwayOnLPN(lpnId));
        onSuccess(task);
      },
      (message, answer) => {
        refusal = answer;
        onError(message, answer);
      },
      body,
    );
    const changed = refusal && (await readChangedTask(body.task_id, refusal));
    if (changed) dispatch(actions.takeChangedTask(changed));
    return outcome;
  },

  addInwardingOngoingTask: (task: InwardingTask) => dispatch(actions.addOngoingTask(task)),
  clearInwardingOngoingTask: () => dispatch(actions.clearOngoingTask()),
  updateTask: (ongoingTaskInwards: InwardingLocationEntry[], remainingInwardableQty: number) =>
    dispatch(actions.updateOngoingInwardingTaskWithQty({ ongoingTaskInwards, remainingInwardableQty })),
});

const createLocationActions = (dispatch: AppDispatch) => ({
  updateLocation: (
    locationId: string,
    locationQrCode: string,
    primaryFcOperationType: string,
    isItemAlreadyMappedToNewLocation: boolean,
  ) =>
    dispatch(
      actions.updateOngoingInwardingTaskLocation({
        locationId,
        locationQrCode,
        primaryFcOperationType,
        isItemAlreadyMappedToNewLocation,
      }),
    ),
  addNextLocation: (entry: InwardingLocationEntry) => dispatch(actions.addLocation(entry)),

  /** Checks whether the SKU may lie at a scanned location. */
  addNewLocation: (
    locationQrCode: string,
    skuId: string,
    setScanEnabled: (isEnabled: boolean) => void,
    onLocationFound: (
      locationId: string,
      qrCode: string,
      primaryFcOperationType: string,
      isMapped: boolean,
    ) => void,
    onError: (message: string, title: string) => void,
  ) => {
    const { tid, storeId } = store.getState().Auth;
    return fetchLocationsWithQrCodeForRackMappingV2(
      tid,
      locationQrCode,
      storeId,
      skuId,
      dispatch,
      setScanEnabled,
      ({ errMsg, errTitle, errMsgTitle = '' }) => onError(errMsg || errTitle, errMsgTitle),
      (details, isMapped = false) => {
        if (!details) return;
        const { locationId, qrCode, primaryFcOperationType = '' } = details.location;
        onLocationFound(locationId, qrCode, primaryFcOperationType, isMapped);
      },
      0,
      () => undefined,
      () => undefined,
    );
  },

  /** Maps the SKU to the location that the loader chose. Resolves with whether it is mapped there. */
  addItemMapping: async (skuId: string, onSuccess: () => void, onError: (message: string) => void) => {
    const task = store.getState().Inwarding.ongoingTask;
    const location = getSkuPrimaryLocation(task);
    const { isMapped, error } = await dispatch(
      mapChosenLocation({ skuId, locationId: location?.id, qrCode: location?.qr_code, readAgain: false }),
    );
    if (isMapped) {
      dispatch(actions.markItemMapped(task?.task_id));
      onSuccess();
    }
    if (error) onError(error);
    return isMapped;
  },
});

/** The state of inwarding, and the operations that the screens of loaders and managers call. */
export function useInwardingLoaderViewModel() {
  const dispatch = useDispatchWrapper();
  const { completed: completedTasks, ...inwarding } = useSelectorWrapper(({ Inwarding }) => Inwarding);
  const user = useSelectorWrapper(({ Auth }) => Auth.user);
  const enabledForPutawayLocationOverride = useSelectorWrapper(
    ({ Loader }) => Loader.enabledForPutawayLocationOverride,
  );
  const storeFloorConfig = useSelectorWrapper(({ Common }) => Common.appConfig?.STORE_FLOOR_CONFIG);
  const operations = useMemo(
    () => ({
      ...createJobActions(dispatch),
      ...createTaskActions(dispatch),
      ...createLocationActions(dispatch),
    }),
    [dispatch],
  );
  return {
    dispatch,
    ...inwarding,
    completedTasks,
    user,
    enabledForPutawayLocationOverride,
    storeFloorConfig,
    ...operations,
  };
}
