import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { ObjectNames } from '@/core/logging/analyticsVocabulary';
import { navigate, replaceCurrentScreen, useIsFocusedWrapper } from '@/core/navigation/navigationService';
import { useLeaveWhen } from '@/core/navigation/screenFocus';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose, useCloseScreen } from '@/core/navigation/useCloseScreen';
import { useRequest } from '@/core/requests/useRequest';
import { formatStoreDisplay } from '@/core/session/userRules';
import { useTimeout } from '@/core/utils/timerHooks';
import { batchOf } from '../replenishmentTaskAdapter';
import { REPLENISHMENT_FLOW_TEXTS } from '../texts';
import { EInventoryAdjustmentDeviationReason } from '../types';
import { useReplenishmentTask } from '../useReplenishmentTask';

/** What lies over the screen. */
export const EReplenishmentSourceScanningScreenModals = {
  UNSET: 'UNSET',
  UNKNOWN_LOCATION_SCANNED: 'UNKNOWN_LOCATION_SCANNED',
  UNKNOWN_ITEM_SCANNED: 'UNKNOWN_ITEM_SCANNED',
  ITEM_NOT_FOUND: 'ITEM_NOT_FOUND',
} as const;
export type Modal =
  (typeof EReplenishmentSourceScanningScreenModals)[keyof typeof EReplenishmentSourceScanningScreenModals];

const { UNSET, UNKNOWN_LOCATION_SCANNED, UNKNOWN_ITEM_SCANNED, ITEM_NOT_FOUND } =
  EReplenishmentSourceScanningScreenModals;

/** Keeps the rest of a location's label from being taken for an item. */
const PAUSE_AFTER_LOCATION_IN_MS = 100;

export function useItemScanningScreenViewController() {
  const close = useClose();
  const { task, events, storeId, storeInfo, ...model } = useReplenishmentTask();
  const isFocused = useIsFocusedWrapper();
  const [modal, setModal] = useState<Modal>(UNSET);
  const [apiErrorMsg, setApiErrorMsg] = useState('');
  const [showItemDropdown, setShowItemDropdown] = useState(false);
  const [enablePinchToZoom, setEnablePinchToZoom] = useState(false);
  const [isPausing, setPausing] = useState(false);
  useTimeout(() => setPausing(false), isPausing && PAUSE_AFTER_LOCATION_IN_MS);

  // A new copy of the task starts again at the location. What was opened from the item's card closes.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when the item's card comes or goes
  useEffect(() => {
    setModal(UNSET);
    setShowItemDropdown(false);
    setEnablePinchToZoom(false);
  }, [task.isSourceLocationScanned]);

  const subject = task.getTaskId;
  const location = { locationId: task.getSourceLocationID, locationQrCode: task.getSourceLocationQrCode };
  const { expiryDate, skuId, qty } = batchOf(task);
  const batch = { locationId: task.getSourceLocationID, expiryDate, skuId, qty };

  const lookup = useRequest(
    (live, scannedBarcode: string) => {
      const refuse = (message: string) => {
        setApiErrorMsg(message);
        setModal(UNKNOWN_ITEM_SCANNED);
        events.logImpression(ObjectNames.WRONG_ITEM_SCAN, {
          scannedBarcode,
          ...location,
          expiryDate,
          skuId,
          qty,
          errMsg: message || REPLENISHMENT_FLOW_TEXTS.WRONG_ITEM_SCANNED,
        });
      };
      return model.getSkuDetailsByBarcode(
        scannedBarcode,
        live((skus) => {
          if (skus.some(({ id }) => id === skuId)) navigate(ScreenNames.REPLENISHMENT_SCREEN_4_INPUT_SCREEN);
          else refuse('');
        }),
        live((message, hasFailed) => (hasFailed ? BottomSnackBar(message) : refuse(message))),
      );
    },
    // The answer is dropped if the item was entered by hand meanwhile.
    { subject: `${subject} ${task.isSourceLocationScanned}` },
  );

  const notFound = useRequest(
    (live) =>
      model.onCompleteReplenishmentTask(
        EInventoryAdjustmentDeviationReason.INVENTORY_ADJUSTMENT_DEVIATION_REASON_NOT_FOUND,
        {
          onSuccess: live(() => {
            setModal(UNSET);
            close();
            model.clearTask();
          }),
          onError: live(() => setModal(UNSET)),
        },
      ),
    { subject },
  );

  // No way back while "item not found" is sent: the task would return as one whose units were moved.
  const onBack = useCloseScreen({ mustStay: notFound.isLoading });

  // Once the server has booked the movement there is nothing to pick up: only the task's completion is left.
  useLeaveWhen(task.isInventoryMoved && !notFound.isLoading, () =>
    replaceCurrentScreen(ScreenNames.REPLENISHMENT_SCREEN_5_DESTINATION_LOCATION_SCAN_SCREEN, {
      isCompleted: true,
    }),
  );

  function scanItem(text: string) {
    const scannedBarcode = text.trim();
    const details = { scannedBarcode, ...location, expiryDate, skuId, qty };
    events.logImpression(ObjectNames.SCAN_ITEM_PICKUP, details);
    lookup.run(scannedBarcode);
  }

  function scanLocation(scannedQrCode: string) {
    const details = { scannedQrCode, ...location };
    events.logImpression(ObjectNames.SCAN_LOCATION_REPLENISHMENT, details);
    if (task.matchSourceQrCode(scannedQrCode)) {
      model.setSourceLocationScanned();
      setPausing(true);
      return;
    }
    setModal(UNKNOWN_LOCATION_SCANNED);
    events.logImpression(ObjectNames.WRONG_SCAN_PICKUP_LOCATION, {
      ...details,
      errMsg: REPLENISHMENT_FLOW_TEXTS.WRONG_LOCATION_SCANNED,
    });
  }

  const isAlertOpen = modal === UNKNOWN_LOCATION_SCANNED || modal === UNKNOWN_ITEM_SCANNED;
  const isBusy = lookup.isLoading || notFound.isLoading;

  return {
    isFocused,
    enableScan: !isAlertOpen && !isBusy && !isPausing && !enablePinchToZoom,
    disableScan: task.isSourceItemScanned,
    isItemScanned: task.isSourceItemScanned,
    showItemForScanning: task.isSourceScanningStates,
    isLookingUp: lookup.isLoading,
    productName: task.getProductName,
    expiryDate,
    variant: task.getVariant,
    image: task.getImage,
    quantity: qty,
    locationId: task.getSourceLocationID,
    scannedInput: task.scannedQtyText,
    itemWithQty: task.getItemWithQty,
    trimTaskId: task.getTrimTaskId,
    headerSubTitle: task.isSourceScanningStates
      ? task.getTaskStartTime
      : formatStoreDisplay(storeId, storeInfo),
    modal,
    apiErrorMsg,
    showItemDropdown,
    loader: notFound.isLoading,
    enablePinchToZoom,
    setShowItemDropdown,
    setEnablePinchToZoom,

    onBack,
    onScan(text: string) {
      Keyboard.dismiss();
      // A worker who scans the item has found it, so the question whether it is missing closes.
      setModal(UNSET);
      if (task.isSourceLocationScanned) scanItem(text);
      else scanLocation(text);
    },
    closeModal() {
      // The popup stays while "item not found" is being sent, which can't be taken back.
      if (!notFound.isLoading) setModal(UNSET);
    },
    openEnterManualBarcodeFlow() {
      setShowItemDropdown(false);
      navigate(ScreenNames.REPLENISHMENT_SCREEN_3_ENTER_MANUAL_BARCODE_SCREEN);
      const details = { ...batch, barcodes: task.getBarcode };
      events.logClick(ObjectNames.ENTER_BARCODE_MANUALLY, details);
    },
    openItemNotFoundPopup() {
      setShowItemDropdown(false);
      setModal(ITEM_NOT_FOUND);
      events.logClick(ObjectNames.ITEM_NOT_FOUND, batch);
    },
    onItemNotFoundConfirm: () => notFound.run(),
    onUndoPress: model.undoTask,
    navigateToNextScreen() {
      navigate(ScreenNames.REPLENISHMENT_SCREEN_5_DESTINATION_LOCATION_SCAN_SCREEN);
      const details = { ...batch, qtyPicked: task.getQuantityPicked };
      events.logClick(ObjectNames.FINISH_PICKUP, details);
    },
  };
}
