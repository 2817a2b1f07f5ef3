import type { PickerStoreStatus } from '@/orders/types';
import { oneOf, record } from '../checks';
import { type Domain, refusal, route, success } from '../domain';
import { PICKER, pickerHeaders } from '../protocol';
import { STORE } from '../store/stores';

const noSuchStore = (id: string) => refusal(`There is no store ${id}`, 1, 404);

export const storeStatus: Domain<PickerStoreStatus> = {
  opening: () => ({
    store_status: 'ON',
    categories: [{ id: 1 }],
    storeConfig: {
      autoAcknowledgementEnabled: false,
      autoAssignmentEnabled: false,
      cancellationEnabled: true,
      imageCaptureEnabled: false,
      cumulativeImageSizeThresholdKB: 2000,
      managerInterventionEnabled: true,
    },
  }),

  happenings: {
    'Photos of picked orders: asked for or not': (pod) => {
      const { storeConfig } = pod.state.storeStatus;
      if (storeConfig) storeConfig.imageCaptureEnabled = !storeConfig.imageCaptureEnabled;
      return undefined;
    },
  },

  routes: [
    route('GET', `${PICKER}/api/v1/zuno-picker/store/{storeId}/details`, {
      headers: pickerHeaders,
      answer: ({ pod, params }) =>
        params.storeId === STORE.id ? success(pod.state.storeStatus) : noSuchStore(params.storeId),
    }),

    route('POST', `${PICKER}/api/v1/zuno-picker/{storeId}/on-off`, {
      headers: pickerHeaders,
      body: record({ action: oneOf('ON', 'OFF') }),
      answer: ({ pod, params, body }) => {
        if (params.storeId !== STORE.id) return noSuchStore(params.storeId);
        pod.state.storeStatus.store_status = body.action;
        return success();
      },
    }),
  ],
};
