import { useCallback, useEffect, useState } from 'react';
import { useHardwareBackHandler } from '@/components/theme/timerHooks';
import { useIsFocusedWrapper, useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useRequest } from '@/core/requests/useRequest';
import { getOrderAction } from './actionLadder';
import { CLOSED_SHEET, type DialogActions } from './types';
import { useOrderSummaryViewModel } from './useOrderSummaryViewModel';
import { usePickedOrderSummaryController } from './usePickedOrderSummaryController';
import { useReadyOrderSummaryController } from './useReadyOrderSummaryController';

/** Whether the order came when its summary was opened. */
type Opening = 'RUNNING' | 'DONE' | 'FAILED';

export function useOrderSummaryController() {
  const close = useClose();
  const { params } = useRouteWrapper<typeof ScreenNames.ORDER_SUMMARY_SCREEN>();
  const order = useOrderSummaryViewModel(params);
  const { goBackHandler: leave } = order;
  const isFocused = useIsFocusedWrapper();
  const [opening, setOpening] = useState<Opening>('RUNNING');
  const [bottomSheet, setBottomSheet] = useState(CLOSED_SHEET);
  const [showLoader, setShowLoader] = useState(false);
  const onCloseBottomSheet = useCallback(
    () =>
      setBottomSheet(({ type, attributes }) => ({ type, attributes: { ...attributes, isVisible: false } })),
    [],
  );
  const picked = usePickedOrderSummaryController({ setBottomSheet, setShowLoader });
  const ready = useReadyOrderSummaryController({ setBottomSheet, onCloseBottomSheet });

  const { run: loadOrder } = useRequest(
    async (live) => {
      if (opening === 'DONE') {
        await order.fetchOrderDetailsFromAPI(params.updatePackaging ?? false);
        return;
      }
      setOpening('RUNNING');
      const isFetched = await order.fetchOrderDetails();
      live(setOpening)(isFetched ? 'DONE' : 'FAILED');
    },
    { latest: true },
  );
  useEffect(() => {
    if (isFocused) loadOrder();
  }, [isFocused, loadOrder]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: the worker is told once, when the order is there
  useEffect(() => {
    if (opening === 'DONE' && order.vendorVerificationRequired) picked.checkIfPackagingPicked();
  }, [opening]);

  const goBackHandler = useCallback(() => {
    leave(close);
    return true;
  }, [leave, close]);
  useHardwareBackHandler(goBackHandler);

  const dialogActions: DialogActions = {
    billState: ready.billState,
    onChangeTextBill: ready.onChangeTextBill,
    confirmBill: ready.onConfirmBillAction,
    rejectBill: ready.onRejectBillAction,
    confirmPickup: ready.confirmPickup,
    onUpdateBillNumber: picked.onUpdateBillNumber,
    onPlaceOrderInPigeonHole: picked.onPlaceOrderInPigeonHole,
    updateV1Packaging: picked.updateV1Packaging,
    unselectedV1PackagingItems: order.unselectedV1PackagingItems,
    onCloseSheet: () => setBottomSheet(CLOSED_SHEET),
  };

  return {
    ...order,
    goBackHandler,
    ...picked,
    onAddBill: ready.onAddBill,
    isOrderMissing: !order.currentOrder && opening === 'FAILED',
    loadOrder,
    showLoader,
    bottomSheet,
    onCloseBottomSheet,
    dialogActions,
    actionContents: () => getOrderAction({ ...order, ...picked }, { ...order, ...picked, ...ready }),
  };
}
