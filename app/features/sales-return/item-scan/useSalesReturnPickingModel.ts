import { useMemo } from 'react';
import type { OnBody, OnError } from '@/core/requests/deliverAnswer';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { findSkusByBarcode } from '@/orders/jobs/lookupService';
import type { DynamicShelfLifeSku } from '@/task-service/racks/skuTypes';
import { parsefirebaseConfig } from '../salesReturnRules';
import { PatchSalesReturn, type ReturnReport } from '../salesReturnService';

/** What the scanning needs for a return without a job of its own, which is recorded with the order. */
export function useSalesReturnPickingModel() {
  const dispatch = useDispatchWrapper();
  const tid = useSelectorWrapper((state) => state.Auth.tid);
  const mobile = useSelectorWrapper((state) => state.Auth.user?.mobile || '-');
  const config = useSelectorWrapper((state) => state.FirebaseRemoteConfig.webviewConfig);
  const throttle = useMemo(() => parsefirebaseConfig(config), [config]);
  const requests = useMemo(
    () => ({
      getSkuDetailsByBarcode: (
        barcode: string,
        onSuccess: (skus: DynamicShelfLifeSku[]) => void,
        onError: (message: string) => void,
      ) => dispatch(findSkusByBarcode(barcode, onSuccess, onError)),
      patchSalesReturn: (orderId: string, onSuccess: OnBody, onError: OnError, body: ReturnReport) =>
        PatchSalesReturn(dispatch, tid, onSuccess, onError, orderId, body),
    }),
    [dispatch, tid],
  );
  return { mobile, ...throttle, ...requests };
}
