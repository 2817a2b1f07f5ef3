import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { createAnswerOrder } from '@/core/requests/answerOrder';
import type { OnError } from '@/core/requests/deliverAnswer';
import { fetchForShift } from '@/core/session/shiftNeeds';
import { type RootState, store } from '@/core/store/store';
import { shallowEqualWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { PickingFlowSliceAction } from '@/orders/pickingSlice';
import { fetchActiveJobs } from './activeJobsService';
import {
  GET_CURRENT_DAY_PAYOUT_METRICS,
  GET_CURRENT_DAY_PAYOUT_METRICS_V2,
  GET_SIX_MONTHS_INCENTIVES,
  GET_SIX_MONTHS_PAYOUT_METRICS,
  transformPickerHomescreenIncentives,
  transformPickerHomescreenMetrics,
  transformPickerMonthlyIncentives,
  transformPickerMonthlyIncentivesPayout,
  transformPickerMonthlyMetrics,
} from './performance/metricsRules';
import {
  GetPickerMetrics,
  GetPickerMonthlyIncentives,
  GetPickerMonthlyMetrics,
  type OnMetrics,
} from './performance/metricsService';
import type { PodUserMetricWindow } from './performance/metricsTypes';
import { PickerHomeAction } from './pickerHomeSlice';
import { outdateStoreDetails, UpdateStoreStatus } from './storeStatusService';

const selectValues = ({ Auth, Picking, FirebaseRemoteConfig }: RootState) => ({
  storeId: Auth.storeId,
  tid: Auth.tid,
  user: Auth.user,
  isActiveJobsLoading: Picking.isActiveJobsLoading,
  activeJobs: Picking.activeJobs,
  jobGroups: Picking.jobGroups,
  userInfo: Picking.updatedUserInfo,
  isStoreOpen: Picking.isStoreOpen,
  pickerMetrics: Picking.pickerMetrics,
  pickerIncentives: Picking.pickerIncentives,
  pickerMonthlyPerformanceMetrics: Picking.pickerMonthlyPerformanceMetrics,
  pickerMonthlyIncentiveMetrics: Picking.pickerMonthlyIncentiveMetrics,
  pickerMonthlyIncentivePayoutMetrics: Picking.pickerMonthlyIncentivePayoutMetrics,
  loginHoursImpressionShown: Picking.loginHoursImpressionShown,
  orderProgramUnlockedImpressionShown: Picking.orderProgramUnlockedImpressionShown,
  acknowledgedOrderJobId: Picking.acknowledgedOrderJobId,
  authorizedToPerformStoreActions: Picking.authorizedToPerformStoreActions,
  storeStatus: Picking.storeStatus,
  gigV3Enabled: Picking.gigV3Enabled,
  gigV4Enabled: Picking.gigV4Enabled,
  ongoingPickingJobs: Picking.ongoingPickingJobs,
  firebaseConfig: FirebaseRemoteConfig.firebaseConfig,
});

const { GIG_INCENTIVE, GIG_PERFORMANCE } = ScreenNamesForInstrumentation;
const { dispatch } = store;
const metricAnswers = createAnswerOrder();
const monthlyMetricAnswers = createAnswerOrder();
const monthlyIncentiveAnswers = createAnswerOrder();

/** Closes the store if the worker saw it open, else opens it. Its state may have changed since. */
function updateStoreStatus(isStoreOpen: boolean) {
  const { Auth } = store.getState();
  const onSuccess = () => {
    outdateStoreDetails();
    dispatch(PickingFlowSliceAction.addStoreStatus(!isStoreOpen));
  };
  const onError: OnError = (message) => {
    BottomSnackBar(message);
    // A request that failed may have been carried out all the same.
    fetchForShift('storeDetails');
  };
  return UpdateStoreStatus(dispatch, Auth.tid, Auth.storeId, isStoreOpen, onSuccess, onError);
}

function fetchPickerMetrics() {
  const { gigV3Enabled } = store.getState().Picking;
  const windows = gigV3Enabled ? GET_CURRENT_DAY_PAYOUT_METRICS_V2 : GET_CURRENT_DAY_PAYOUT_METRICS;
  const isNewest = metricAnswers.begin();
  return GetPickerMetrics(dispatch, windows, ({ data, metricData, payoutData }) => {
    if (!isNewest()) return;
    const metrics = transformPickerHomescreenMetrics(data ?? [], metricData ?? [], gigV3Enabled);
    if (metrics) dispatch(PickerHomeAction.addPickerMetrics(metrics));
    const incentives = transformPickerHomescreenIncentives(payoutData ?? []);
    if (incentives) dispatch(PickerHomeAction.addPickerIncentives(incentives));
  });
}

function fetchPickerMonthlyMetrics(isPoll = false) {
  const isNewest = monthlyMetricAnswers.begin();
  const onSuccess: OnMetrics = ({ data, aggregatedData }) => {
    if (!data || !isNewest()) return;
    const transformedMetrics = transformPickerMonthlyMetrics(data, aggregatedData);

    dispatch(PickerHomeAction.addPickerMonthlyPerformanceMetrics(transformedMetrics));
    createScreenEvents(GIG_PERFORMANCE, '').logClick(GIG_PERFORMANCE, {
      performanceData: data,
      transformedMetrics,
    });
  };
  return GetPickerMonthlyMetrics(dispatch, GET_SIX_MONTHS_PAYOUT_METRICS, onSuccess, undefined, !isPoll);
}

function fetchPickerMonthlyIncentives(isPoll = false) {
  const isNewest = monthlyIncentiveAnswers.begin();
  const onSuccess = (incentivesData: PodUserMetricWindow[]) => {
    if (!isNewest()) return;
    const transformedIncentives = transformPickerMonthlyIncentives(incentivesData);
    const transformedPayout = transformPickerMonthlyIncentivesPayout(incentivesData);
    dispatch(PickerHomeAction.addPickerMonthlyIncentiveMetrics(transformedIncentives));
    dispatch(PickerHomeAction.addPickerMonthlyIncentivePayoutMetrics(transformedPayout));
    createScreenEvents(GIG_INCENTIVE, '').logImpression(GIG_INCENTIVE, {
      incentivesData,
      transformedIncentives,
      transformedPayout,
    });
  };
  return GetPickerMonthlyIncentives(dispatch, GET_SIX_MONTHS_INCENTIVES, onSuccess, undefined, !isPoll);
}

export const addAckOrderJobId = (orderJobId: string) =>
  void dispatch(PickerHomeAction.addAcknowledgedOrderJobId(orderJobId));

/** Each fetch gives the promise that settles when its request has ended. */
const operations = {
  fetchActiveJobs: (options?: Parameters<typeof fetchActiveJobs>[0]) => dispatch(fetchActiveJobs(options)),
  fetchStoreStatus: () => fetchForShift('storeDetails'),
  updateStoreStatus,
  fetchPickerMetrics,
  fetchPickerMonthlyMetrics,
  fetchPickerMonthlyIncentives,
  setLoginHoursImpressionShown: (isShown: boolean) =>
    void dispatch(PickerHomeAction.setLoginHoursImpressionShown(isShown)),
  setOrderProgramUnlockedImpressionShown: (isShown: boolean) =>
    void dispatch(PickerHomeAction.setOrderProgramUnlockedImpressionShown(isShown)),
};

type PickingValues = ReturnType<typeof selectValues>;

/**
 * What the picker home, the order listing and the performance screens read and do. The operations never
 * change. The caller names the values it needs, and is drawn again only when one of these changes.
 */
export function usePickingViewModel<Name extends keyof PickingValues>(...names: Name[]) {
  const values = useSelectorWrapper((state) => {
    const all = selectValues(state);

    return Object.fromEntries(names.map((name) => [name, all[name]])) as Pick<PickingValues, Name>;
  }, shallowEqualWrapper());
  return { ...values, ...operations };
}
