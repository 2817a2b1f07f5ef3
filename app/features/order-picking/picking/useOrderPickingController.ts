import { useEffect, useMemo, useSyncExternalStore } from 'react';
import { DEFAULT_POLL_TIMER } from '@/core/config/timings';
import { useIsFocusedWrapper } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import { isRoleManager, isRolePicker } from '@/core/session/userRules';
import { useLeaveGoneOrder } from '@/orders/jobs/useLeaveGoneOrder';
import { PickerOrderVersion } from '@/orders/types';
import { determineOrderAction, isOrderInInitialState, shouldStartFetchInterval } from '../confirmPickupRules';
import { useItemWithManagerReviewModel } from '../reviews/useItemWithManagerReviewModel';
import { useOrderPickingModel } from '../useOrderPickingModel';
import { usePickerGlobalModel } from '../usePickerGlobalModel';
import { createScanLoop } from './scanLoop';

/** Does nothing: the IMEI capture can't be closed before its numbers are captured. */
const stay = () => undefined;

interface PickingRoute {
  name: string;
  params: { orderJobId?: string };
}

/** The picking of one order: its items, its scans, and what they open. */
export function useOrderPickingController({ name, params: { orderJobId = '' } }: PickingRoute) {
  const model = useOrderPickingModel(orderJobId);
  const { barcodeIssueConfig, items: itemList, reviewItems } = useItemWithManagerReviewModel(orderJobId);
  const { bottomSheetData, isLoading } = usePickerGlobalModel();
  const isFocused = useIsFocusedWrapper();
  const loop = useMemo(() => createScanLoop(orderJobId), [orderJobId]);
  const scan = useSyncExternalStore(loop.subscribe, loop.getState);

  const { currentOrderJob, isScanEnabled, storeStatus, user } = model;

  useEffect(() => {
    if (name === ScreenNames.ORDER_ITEMS_PICKING && orderJobId) return loop.start();
  }, [loop, name, orderJobId]);
  useEffect(() => loop.listen(isFocused && isScanEnabled), [loop, isFocused, isScanEnabled]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a change of the items may complete or end the count
  useEffect(() => loop.checkCount(), [loop, itemList]);

  const isPickerRole = isRolePicker(user);
  const isReviewAwaited = shouldStartFetchInterval(
    isFocused,
    isLoading,
    bottomSheetData,
    reviewItems,
    itemList,
  );
  // Fetched at least once: items may have been reported before a restart, or on another handheld.
  useFetchOnFocus(async () => (isPickerRole ? model.fetchManagerReviewStatus() : {}), {
    subject: orderJobId,
    pollEvery: isReviewAwaited && DEFAULT_POLL_TIMER,
    isKept: true,
  });

  useLeaveGoneOrder(orderJobId, { leave: useClose(), isBusy: isLoading });

  const selectedItem = loop.getSelectedItem();
  const storeConfig = storeStatus?.storeConfig;
  const orderAction = useMemo(
    () => determineOrderAction(currentOrderJob, itemList, storeConfig, user),
    [currentOrderJob, itemList, storeConfig, user],
  );

  return {
    orderJobId,
    currentOrderJob,
    itemList,
    reviewItems,
    storeStatus,
    storeFloorConfig: model.storeFloorConfig,
    bottomSheetData,
    barcodeIssueConfig,
    isLoading,
    isScanEnabled,
    isFocused,
    orderAction,
    nudgeData: scan.nudgeData,
    isCurrentOrderInInitialState: isOrderInInitialState(currentOrderJob?.state),
    isPickerRole,
    isManagerRole: isRoleManager(user),
    isEbmFlowDisabled: model.isEbmFlowDisabled,
    isLocationMappingVersioV2: currentOrderJob?.locationMappingVersion === PickerOrderVersion.V2,
    disableBarcodeReportFlow: currentOrderJob?.metadata?.externalPharmaOrder === true,
    onBarcodeScan: loop.onBarcodeScan,
    resetScanState: loop.resetScanState,
    manualQRCodeModalHandler: loop.manualQRCodeModalHandler,
    onZoomImageHandler: loop.onZoomImageHandler,
    toggleBottomSheet: loop.toggleBottomSheet,
    toggleFEFONudge: loop.toggleFEFONudge,
    onUndoScanHandler: model.onUndoItemUpdate,
    onConfirmItemForNonPicker: model.onConfirmItemForNonPicker,
    onRemoveItemForNonPicker: model.onRemoveItemForNonPicker,
    onUndoItemForNonPicker: model.onUndoItemForNonPicker,

    reviewScannedItemHandler: {
      showQuantityConfirmationModal: scan.showQuantityConfirmation,
      onClose: loop.handleCloseReviewScanItem,
      scannedQuantity: scan.quantityForQtyConfirmation,
      item: selectedItem,
      onZoomImageHandler: loop.onZoomImageHandler,
    },
    variantPopupHandler: {
      variantPopupData: scan.variantPopupData,
      onChooseVariant: loop.onChooseVariant,
      onResetVariant: loop.onResetVariant,
    },
    multiQuantityInputHandler: {
      multiQtyInputData: { ...scan.multiQtyInputData, item: selectedItem },
      onConfirmQuantityInput: loop.onConfirmQuantityInput,
      orderJobId,
    },
    modalStateHandler: {
      showManualEnterModal: scan.showManualEnterModal,
      handleManualEnterModalClose: loop.handleManualEnterModalClose,
      onItemSelectedFromList: loop.onItemSelectedFromList,
      itemList,
    },
    smartPhoneHandler: {
      smartPhoneFlowData: scan.smartPhoneFlowData,
      onSubmitIMEI: loop.onSubmitIMEI,
      onClose: stay,
      isScanEnabled,
      isFocused,
      currentOrderJob,
    },
  };
}
