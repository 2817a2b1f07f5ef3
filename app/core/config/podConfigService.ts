import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { addLoaderConfig } from '@/core/config/loaderSettingsReducer';
import { GET_INWARDING_POD_CONFIG, ServiceURL } from '@/core/network/endpoints';
import { isRequestFailed, sendRequest } from '@/core/network/networkModule';
import { HTTPMethod } from '@/core/network/networkTypes';
import { getTidHeaders } from '@/core/network/requestHeaders';
import { deliverAnswer } from '@/core/requests/deliverAnswer';
import { CommonSliceAction } from '@/core/store/commonSlice';
import type { AppDispatch, AppThunk } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import {
  CycleCountSliceAction,
  DEFAULT_ENABLED_FOR_BATCH_CYCLE_COUNT,
  DEFAULT_ENABLED_FOR_CYCLE_COUNT_V0,
} from '@/features/cycle-count/cycleCountSlice';
import {
  addHandlerFlowConfig,
  DEFAULT_ENABLE_ASSET_SCANNING_HANDLER_FLOW,
} from '@/features/handover/handoverReducer';
import { RTVSliceAction } from '@/features/return-to-vendor/rtvSlice';
import { MavloSDKSliceAction } from '@/navigation/training/mavloSdkSlice';
import { PackagingFlowSliceAction } from '@/orders/packaging/packagingSlice';
import { PickingFlowSliceAction } from '@/orders/pickingSlice';
import { addJobFlowConfig } from '@/task-service/jobs/jobsReducer';
import { getLoaderConfig, getPRUploadConfig } from './podConfigRules';
import type { PodConfig } from './podConfigTypes';

/** Only older settings are copied into their feature's state. A new one is read from `Common.appConfig`. */
function spreadPodConfig(dispatch: AppDispatch, data: PodConfig | null | undefined, storeId: string) {
  if (!data) return;
  dispatch(addLoaderConfig(getLoaderConfig(data, storeId)));
  dispatch(
    addHandlerFlowConfig({
      isAssetScanningRequired: data.ASSET_SCANNING_ENABLED || DEFAULT_ENABLE_ASSET_SCANNING_HANDLER_FLOW,
    }),
  );
  dispatch(MavloSDKSliceAction.addMavloSDKConfigs({ data }));
  dispatch(
    CycleCountSliceAction.addCycleCountConfig({
      isCycleCountEnabled: data.ENABLED_FOR_CYCLE_COUNT_V0 ?? DEFAULT_ENABLED_FOR_CYCLE_COUNT_V0,
      isBatchAuditFlowEnabled: data.ENABLED_FOR_BATCH_CYCLE_COUNT ?? DEFAULT_ENABLED_FOR_BATCH_CYCLE_COUNT,
    }),
  );
  dispatch(addJobFlowConfig({ PRUploadConfig: getPRUploadConfig(data) }));
  const timer = data.RTV_INVOICE_GENERATED_SCREEN_TIMER_MS;
  if (timer) dispatch(RTVSliceAction.addRTVInvoiceGeneratedScreenTimerMs(timer));
  dispatch(PickingFlowSliceAction.addPickingConfig({ data }));
  dispatch(CommonSliceAction.addAppConfig({ data }));
  dispatch(PackagingFlowSliceAction.addPackagingPodConfig({ data }));
}

/** Fills the features' state from the saved configuration, as some features don't save their part. */
export const restorePodConfig =
  (storeId: string): AppThunk =>
  (dispatch, getState) =>
    spreadPodConfig(dispatch, getState().Common.appConfig, storeId);

/**
 * Fetches the store's switches and limits and hands each feature its own. After a failure the old ones stay.
 * Resolves with false if no answer came or the server failed: then it is worth another try. With `isRepeated`
 * a failure shows no message.
 */
export const addInwardingConfig =
  (tid: string, storeId: string, isRepeated = false): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    let hasAnswer = true;
    const request = sendRequest<PodConfig>({
      host: ServiceURL.SCM_API_GATEWAY,
      url: GET_INWARDING_POD_CONFIG,
      method: HTTPMethod.GET,
      headers: getTidHeaders(tid),
    });
    await deliverAnswer(request, {
      dispatch,
      onSuccess: ({ data }) => spreadPodConfig(dispatch, data, storeId),
      onError: (_message, answer) => {
        hasAnswer = !isRequestFailed(answer);
        if (answer.status && !isRepeated) BottomSnackBar(ERROR_TEXTS.FAILED_TO_INWARDING_POD_CONFIG);
      },
    });
    return hasAnswer;
  };
