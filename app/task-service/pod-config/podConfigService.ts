import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { GET_INWARDING_POD_CONFIG, ServiceURL } from '@/core/network/endpoints';
import { sendRequest } from '@/core/network/networkModule';
import { type ApiResponseBody, HTTPMethod } from '@/core/network/networkTypes';
import { getTidHeaders } from '@/core/network/requestHeaders';
import { deliverAnswer } from '@/core/requests/deliverAnswer';
import { ActionTypes } from '@/core/store/actionTypes';
import { CommonSliceAction } from '@/core/store/commonSlice';
import type { AppDispatch, AppThunk } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { dispatchAndLog } from '@/core/utils/commonUtils';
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
import { ActionTypesV2 } from '../jobs/jobActionTypes';
import type { JobsAction } from '../jobs/jobsReducer';
import type { LoaderAction } from '../loaderReducer';
import { getLoaderConfig, getPRUploadConfig } from './podConfigRules';
import type { PodConfig } from './podConfigTypes';

function spreadPodConfig(dispatch: AppDispatch, body: ApiResponseBody<PodConfig>, storeId: string) {
  const { data } = body;
  if (!data) return;
  const loader: LoaderAction = {
    type: ActionTypes.ADD_INWARDING_CONFIG,
    payload: getLoaderConfig(data, storeId),
  };
  dispatchAndLog(dispatch, loader);
  dispatch(
    addHandlerFlowConfig({
      isAssetScanningRequired: data.ASSET_SCANNING_ENABLED || DEFAULT_ENABLE_ASSET_SCANNING_HANDLER_FLOW,
    }),
  );
  dispatch(MavloSDKSliceAction.addMavloSDKConfigs(body));
  dispatch(
    CycleCountSliceAction.addCycleCountConfig({
      isCycleCountEnabled: data.ENABLED_FOR_CYCLE_COUNT_V0 ?? DEFAULT_ENABLED_FOR_CYCLE_COUNT_V0,
      isBatchAuditFlowEnabled: data.ENABLED_FOR_BATCH_CYCLE_COUNT ?? DEFAULT_ENABLED_FOR_BATCH_CYCLE_COUNT,
    }),
  );
  const jobs: JobsAction = {
    type: ActionTypesV2.ADD_JOB_FLOW_CONFIG,
    payload: { PRUploadConfig: getPRUploadConfig(data) },
  };
  dispatchAndLog(dispatch, jobs);
  const timer = data.RTV_INVOICE_GENERATED_SCREEN_TIMER_MS;
  if (timer) dispatch(RTVSliceAction.addRTVInvoiceGeneratedScreenTimerMs(timer));
  dispatch(PickingFlowSliceAction.addPickingConfig(body));
  dispatch(CommonSliceAction.addAppConfig(body));
  dispatch(PackagingFlowSliceAction.addPackagingPodConfig(body));
}

const ASK_AGAIN_AFTER_MS = 30_000;

/**
 * Fetches the store's switches and limits and hands each feature its own. Without an answer the old ones hold, and
 * are asked for again while the login lasts: after a start without network they are only the defaults.
 */
export const addInwardingConfig =
  (tid: string, storeId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const askAgain = () => {
      if (getState().Auth.tid === tid) dispatch(addInwardingConfig(tid, storeId));
    };
    const request = sendRequest<PodConfig>(
      {
        host: ServiceURL.SCM_API_GATEWAY,
        url: GET_INWARDING_POD_CONFIG,
        method: HTTPMethod.GET,
        headers: getTidHeaders(tid),
      },
      { retry: true },
    );
    await deliverAnswer(request, {
      dispatch,
      onSuccess: (body) => spreadPodConfig(dispatch, body, storeId),
      onError: (_message, { status }) => {
        if (status) BottomSnackBar(ERROR_TEXTS.FAILED_TO_INWARDING_POD_CONFIG);
        else setTimeout(askAgain, ASK_AGAIN_AFTER_MS);
      },
    });
  };
