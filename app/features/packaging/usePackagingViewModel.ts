import { useCallback, useMemo, useRef, useState } from 'react';
import { LoggerUtil } from '@/core/logging/loggerUtil';
import { resetToPickerHome } from '@/core/navigation/navigationService';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useRequest } from '@/core/requests/useRequest';
import { askFor } from '@/core/session/shiftNeeds';
import { type RootState, store } from '@/core/store/store';
import { shallowEqualWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { GetJobDetails } from '@/orders/orderService';
import { isIceBoxBag, isPackagingItemGiftBag } from '@/orders/packaging/bagRules';
import { isGiftBagFlowSelector, packagingSelector } from '@/orders/packaging/orderPackagingService';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import { confirmPackaging } from './confirmPackagingService';
import {
  createPackagingOperations,
  isGiftBagOrderSelector,
  isNoBillOrderSelector,
  type PackagingOperations,
} from './packagingOperations';

function isPackedInGiftBagsOnly(state: RootState, orderId: string) {
  const bags = packagingSelector(state, orderId).packagingRecommendations ?? [];
  return isGiftBagFlowSelector(state, orderId) && bags.length > 0 && bags.every(isPackagingItemGiftBag);
}

/** Fetches the order's job, once a screen. After a failure it can be tried again. */
function useJobFetch(orderId: string, { storeJob }: PackagingOperations) {
  const [outcome, setOutcome] = useState({ orderId: '', isLoaded: false, apiError: '' });
  const loadedOrder = useRef<string>(undefined);

  const { run, isLoading } = useRequest(
    async (live, orderJobId: string) => {
      const fail = (apiError: string) => {
        LoggerUtil.logErrorMessage(apiError);
        live(() => setOutcome({ orderId, isLoaded: false, apiError }))();
      };
      const finish = live(() => {
        loadedOrder.current = orderJobId;
        setOutcome({ orderId, isLoaded: true, apiError: '' });
      });
      // The configuration decides which bags are packed, and whether a manager has to approve a missing one.
      await askFor('podConfig');
      await GetJobDetails(
        store.getState().Auth.tid,
        store.dispatch,
        ({ data: job }) => {
          if (!job) {
            fail(PACKAGING_TEXTS.ERROR_TEXTS.FAILED_TO_FETCH_PKG_DATA);
            return;
          }
          storeJob(job);
          finish();
        },
        fail,
        { orderJobId },
      );
    },
    { subject: orderId },
  );

  const isSettled = outcome.orderId === orderId;
  return {
    isLoading,
    isLoaded: isSettled && outcome.isLoaded,
    isError: isSettled && !outcome.isLoaded && !isLoading,
    fetchJobDetailsAPIError: isSettled ? outcome.apiError : '',
    fetchPackagingData: useCallback(
      async (orderJobId: string) => {
        if (loadedOrder.current !== orderJobId) await run(orderJobId);
      },
      [run],
    ),
  };
}

interface PackagingRoute {
  orderId?: string;
  /** The way back leads to the picker home, not to the screen below. */
  navigateToHomeOnBack?: boolean;
}

/** The packaging of one order, as the packaging screens read and change it. */
export function usePackagingViewModel({ orderId = '', navigateToHomeOnBack = false }: PackagingRoute) {
  const close = useClose();
  const { hasGiftBags, ...values } = useSelectorWrapper((state) => {
    const packaging = packagingSelector(state, orderId);
    return {
      storeId: state.Auth.storeId,
      smartPackagingEnabled: packaging.smartPackagingEnabled,
      packagingRecommendations: packaging.packagingRecommendations,
      packagingInventory: packaging.packagingInventory,
      packagingUIType: packaging.packagingUIType,
      isNoBillEnabled: isNoBillOrderSelector(state, orderId),
      totalUnits: packaging.totalUnits,
      isCurrentOrderSkipped: packaging.skipReusablePackaging?.[orderId] ?? false,
      isManagerApprovalFlowEnabled: state.Packaging.managerApprovalFlowEnabled,
      hasGiftBags: isGiftBagOrderSelector(state, orderId),
      hasOnlyGiftBags: isPackedInGiftBagsOnly(state, orderId),
    };
  }, shallowEqualWrapper());
  const { packagingRecommendations } = values;
  const operations = useMemo(() => createPackagingOperations(orderId), [orderId]);
  const { run: goBackToOrderScreenHandler, isLoading: isConfirming } = useRequest(
    (live, skipGiftBagStep?: boolean) => confirmPackaging(orderId, live, skipGiftBagStep),
    { subject: orderId },
  );

  return {
    ...values,
    ...operations,
    ...useJobFetch(orderId, operations),
    currentPackagingOrderId: orderId,
    isConfirming,
    goBackToOrderScreenHandler,
    isGiftBagOrder: useCallback(() => hasGiftBags, [hasGiftBags]),
    isOrderContainsIceBox: useCallback(
      () => (packagingRecommendations ?? []).some(isIceBoxBag),
      [packagingRecommendations],
    ),
    goBack: navigateToHomeOnBack ? resetToPickerHome : close,
  };
}

export type PackagingViewModel = ReturnType<typeof usePackagingViewModel>;
