import { MOCK_ROUTE } from '@/core/config/constants';
import { GET_PICKER_METRICS } from '@/core/network/endpoints';
import { getRequestHeadersWithMock } from '@/core/network/requestHeaders';
import type { OnBody, OnError } from '@/core/requests/deliverAnswer';
import type { AppDispatch } from '@/core/store/store';
import { deliverPickerAnswer } from '@/orders/pickerRequest';
import { postToTaskService } from '@/task-service/tasks/taskServiceRequest';
import type {
  PodUserMetricRecord,
  PodUserMetricsRequest,
  PodUserMetricsResponse,
  PodUserMetricWindow,
} from './metricsTypes';

type Windows = Omit<PodUserMetricsResponse, 'data'>;
export type OnMetrics = OnBody<PodUserMetricRecord[], Windows>;

interface MockFlags {
  fetchMonthlyPerformanceMock: boolean;
  fetchMonthlyIncentiveMock?: boolean;
}

export const PickerMetricsAPI = (
  windowRequest: PodUserMetricsRequest,
  { fetchMonthlyPerformanceMock, fetchMonthlyIncentiveMock = false }: MockFlags,
) =>
  postToTaskService<PodUserMetricRecord[], Windows>(
    GET_PICKER_METRICS,
    windowRequest,
    getRequestHeadersWithMock(MOCK_ROUTE.PICKING, { fetchMonthlyPerformanceMock, fetchMonthlyIncentiveMock }),
  );

/** For the cards of the picker home, which fetch by themselves: a failure shows nothing. */
export const GetPickerMetrics = (
  dispatch: AppDispatch,
  windowRequest: PodUserMetricsRequest,
  onSuccess: OnMetrics,
  onError?: OnError,
) =>
  deliverPickerAnswer(PickerMetricsAPI(windowRequest, { fetchMonthlyPerformanceMock: false }), {
    dispatch,
    onSuccess,
    onError,
  });

export const GetPickerMonthlyMetrics = (
  dispatch: AppDispatch,
  windowRequest: PodUserMetricsRequest,
  onSuccess: OnMetrics,
  onError?: OnError,
  showToast = true,
) =>
  deliverPickerAnswer(PickerMetricsAPI(windowRequest, { fetchMonthlyPerformanceMock: true }), {
    dispatch,
    onSuccess,
    onError,
    showToast,
  });

export const GetPickerMonthlyIncentives = (
  dispatch: AppDispatch,
  windowRequest: PodUserMetricsRequest,
  onSuccess: (payoutData: PodUserMetricWindow[]) => void,
  onError?: OnError,
  showToast = true,
) =>
  deliverPickerAnswer(
    PickerMetricsAPI(windowRequest, { fetchMonthlyPerformanceMock: false, fetchMonthlyIncentiveMock: true }),
    { dispatch, onSuccess: ({ payoutData }) => onSuccess(payoutData ?? []), onError, showToast },
  );
