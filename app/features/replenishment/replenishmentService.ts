import { MOCK_ROUTE } from '@/core/config/constants';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { recordNREvent } from '@/core/logging/monitorEvents';
import { PARTIAL_COMPLETE_TASK } from '@/core/network/endpoints';
import { NetworkModule, reportRequestError, sendRequest } from '@/core/network/networkModule';
import { type ApiResponse, HTTPMethod } from '@/core/network/networkTypes';
import { getMockHeaders } from '@/core/network/requestHeaders';
import type { AppDispatch, AppThunk } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { format } from '@/core/utils/commonUtils';
import { withoutNulls } from '@/core/utils/received';
import type { DynamicShelfLifeSku } from '@/features/loader/skuTypes';
import { completeLoaderTaskV2 } from '@/features/loader/taskService';
import { toTaskService } from '@/features/loader/taskServiceRequest';
import { TEXTS as SALES_RETURN_TEXTS } from '@/features/order-history/salesReturnTexts';
import { GetSKUDetailsByBarode } from '@/features/picking-home/lookupService';
import { activeJobsAnswers } from '@/features/picking-home/pickerRequest';
import {
  getReplenishmentTaskCompletePayload,
  isPartiallyCompletedReplenishmentTask,
} from './replenishmentRules';
import { ReplenishmentFlowSliceAction } from './replenishmentSlice';
import {
  type EInventoryAdjustmentDeviationReason,
  EReplenishmentTaskCompleteErrorStates,
  type ReplenishmentTask,
} from './types';

/** The codes under which the server hands the task back as it is now. */
const TASK_CHANGED_CODES = [3, 9];

export interface CompletionCallbacks {
  onSuccess: () => void;
  onError: (reason?: EReplenishmentTaskCompleteErrorStates) => void;
}

function handleAnswer(
  dispatch: AppDispatch,
  response: ApiResponse<ReplenishmentTask> | undefined,
  { onSuccess, onError }: CompletionCallbacks,
) {
  activeJobsAnswers.outdate();
  NetworkModule.handleAPIResponse({
    response,
    dispatch,
    callbackFn: onSuccess,
    errCallback: () => onError(),
    showErrMsgFromResponse: true,
    errorMessage: ERROR_TEXTS.SOMETHING_WENT_WRONG,
  });
}

/** Completes a task whose inventory is moved. */
export const completeReplenishment =
  (version: number | undefined, callbacks: CompletionCallbacks): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const task = getState().Replenishment.ongoingTask;
    if (!task) return;
    const response = await completeLoaderTaskV2<ReplenishmentTask>({ task_id: task.task_id, version }).catch(
      (error) => {
        reportRequestError(error);
        return undefined;
      },
    );
    handleAnswer(dispatch, response, callbacks);
  };

/**
 * Reports what was moved, then completes the task. A movement that the server has taken is not reported again when
 * only the completion failed.
 */
export const reportReplenishment =
  (
    fallbackReason: EInventoryAdjustmentDeviationReason,
    { onSuccess, onError }: CompletionCallbacks,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const task = getState().Replenishment.ongoingTask;
    if (!task) return;
    const complete = (version?: number | null) =>
      dispatch(completeReplenishment(version ?? undefined, { onSuccess, onError }));
    if (isPartiallyCompletedReplenishmentTask(task)) {
      await complete(task.version);
      return;
    }

    const response = await sendRequest<ReplenishmentTask>(
      toTaskService(HTTPMethod.POST, PARTIAL_COMPLETE_TASK, {
        body: getReplenishmentTaskCompletePayload(task, fallbackReason),
        headers: getMockHeaders(MOCK_ROUTE.INWARDING),
      }),
    );
    const { statusCode, data } = withoutNulls(response?.data);
    let isMoved = false;
    handleAnswer(dispatch, response, {
      onSuccess: () => {
        isMoved = true;
      },
      onError: () => {
        const isChanged = statusCode !== undefined && TASK_CHANGED_CODES.includes(statusCode);
        if (!isChanged || !data?.task_id) {
          onError();
          return;
        }
        dispatch(ReplenishmentFlowSliceAction.restartTask(data));
        recordNREvent({
          eventName: NR_EVENT_NAMES.RESET_REPLENISHMENT_FLOW,
        });
        onError(EReplenishmentTaskCompleteErrorStates.RESET_USER_FLOW);
      },
    });
    if (!isMoved) return;
    dispatch(ReplenishmentFlowSliceAction.setInventoryMoved(data?.version ?? undefined));
    await complete(data?.version);
  };

/** The SKUs that carry a barcode; there is at least one. */
export const findSkusByBarcode =
  (
    barcode: string,
    onSuccess: (skus: DynamicShelfLifeSku[]) => void,
    onError: (message: string) => void,
  ): AppThunk<Promise<unknown>> =>
  (dispatch, getState) =>
    GetSKUDetailsByBarode(
      dispatch,
      getState().Auth.tid ?? '',
      ({ data }) => {
        if (data?.skus?.length) onSuccess(data.skus);
        else onError(format(SALES_RETURN_TEXTS.NO_SKU_RELATED_TO_BARCODE, barcode));
      },
      onError,
      barcode,
    );
