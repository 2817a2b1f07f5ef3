import { useEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { ObjectNames } from '@/core/logging/analyticsVocabulary';
import { resetToPickerHome, useIsFocusedWrapper, useRouteWrapper } from '@/core/navigation/navigationService';
import { useLeaveWhen, useScreenTimeout } from '@/core/navigation/screenFocus';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { useClose, useCloseScreen } from '@/core/navigation/useCloseScreen';
import { useRequest } from '@/core/requests/useRequest';
import { formatStoreDisplay } from '@/core/session/userRules';
import { REPLENISHMENT_FLOW_CONSTANTS } from '../constants';
import { batchOf } from '../replenishmentTaskAdapter';
import { REPLENISHMENT_FLOW_TEXTS } from '../texts';
import { EInventoryAdjustmentDeviationReason, EReplenishmentTaskCompleteErrorStates } from '../types';
import { useReplenishmentTask } from '../useReplenishmentTask';

/** What lies over the screen. */
export const EReplenishmentDestinationScanningScreenModals = {
  UNSET: 'UNSET',
  UNKNOWN_LOCATION_SCANNED: 'UNKNOWN_LOCATION_SCANNED',
  CONFIRM_DESTINATION_LOCATION_HALF_CARD: 'CONFIRM_DESTINATION_LOCATION_HALF_CARD',
  SUCCESS_POPUP: 'SUCCESS_POPUP',
} as const;
type Modal =
  (typeof EReplenishmentDestinationScanningScreenModals)[keyof typeof EReplenishmentDestinationScanningScreenModals];

const { UNSET, UNKNOWN_LOCATION_SCANNED, CONFIRM_DESTINATION_LOCATION_HALF_CARD, SUCCESS_POPUP } =
  EReplenishmentDestinationScanningScreenModals;

const ALREADY_MOVED_TOAST_IN_MS = 3000;

export function useDestinationLocationScanScreenViewController() {
  const close = useClose();
  const { isCompleted = false } =
    useRouteWrapper<typeof ScreenNames.REPLENISHMENT_SCREEN_5_DESTINATION_LOCATION_SCAN_SCREEN>().params;
  const { task, events, storeId, storeInfo, replenishmentTask, ...model } = useReplenishmentTask();
  const isFocused = useIsFocusedWrapper();
  const [opened, setModal] = useState<Modal>(UNSET);

  // The active jobs can bring a changed copy of the task at any time. It lacks what the picker has done: he
  // starts again, unless the inventory is moved already.
  const isCompletedTask = task.isInventoryMoved && (isCompleted || !task.isSourceItemScanned);
  const mustStartAgain = !isCompletedTask && !task.isSourceItemScanned;
  const modal = isCompletedTask && opened !== SUCCESS_POPUP ? CONFIRM_DESTINATION_LOCATION_HALF_CARD : opened;

  useEffect(() => {
    if (isCompletedTask) {
      BottomSnackBar(REPLENISHMENT_FLOW_TEXTS.INVENTORY_ALREADY_MOVED_ERROR, ALREADY_MOVED_TOAST_IN_MS);
    }
  }, [isCompletedTask]);
  useScreenTimeout(
    () => {
      resetToPickerHome();
      model.clearTask();
    },
    modal === SUCCESS_POPUP && REPLENISHMENT_FLOW_CONSTANTS.SUCCESS_IMPRESSION_DURATION,
  );

  const completion = useRequest(
    (live) => {
      const callbacks = {
        onSuccess: live(() => setModal(SUCCESS_POPUP)),
        onError: live((reason?: EReplenishmentTaskCompleteErrorStates) => {
          if (reason === EReplenishmentTaskCompleteErrorStates.RESET_USER_FLOW) close();
        }),
      };
      return isCompletedTask
        ? model.onCompleteTask(replenishmentTask?.version ?? 0, callbacks)
        : model.onCompleteReplenishmentTask(
            EInventoryAdjustmentDeviationReason.INVENTORY_ADJUSTMENT_DEVIATION_REASON_INVALID,
            callbacks,
          );
    },
    { subject: task.getTaskId },
  );

  useLeaveWhen(mustStartAgain && !completion.isLoading && modal !== SUCCESS_POPUP, () => {
    // No message after a logout, which removes the task as well.
    if (replenishmentTask) BottomSnackBar(REPLENISHMENT_FLOW_TEXTS.TASK_HAS_CHANGED);
    close();
  });

  // A worker who left now would never learn how the task ended.
  const onBack = useCloseScreen({ mustStay: completion.isLoading });

  const locationId = task.getDestinationLocationID;
  const locationQrCode = task.getDestinationLocationQrCode;

  return {
    isFocused,
    enableScan: modal === UNSET,
    productName: task.getProductName,
    image: task.getImage,
    variant: task.getVariant,
    expiryDate: task.getExpiryDate,
    quantity: task.getQuantityPicked,
    userEnteredQty: task.getUserEnteredQty,
    headerSubTitle: formatStoreDisplay(storeId, storeInfo),
    locationId,
    modal,
    loader: completion.isLoading,
    isCompletedTask,

    onBack,
    closeModal: () => setModal(UNSET),
    onScan(text: string) {
      const details = { locationId, locationQrCode, ...batchOf(task) };
      if (task.matchDestinationQrCode(text)) {
        Keyboard.dismiss();
        setModal(CONFIRM_DESTINATION_LOCATION_HALF_CARD);
        events.logImpression(ObjectNames.SCAN_REPLENISHMENT_LOCATION, details);
        return;
      }
      setModal(UNKNOWN_LOCATION_SCANNED);
      events.logImpression(ObjectNames.WRONG_SCAN_REPLENISHMENT_LOCATION, {
        ...details,
        errMsg: REPLENISHMENT_FLOW_TEXTS.WRONG_LOCATION_SCANNED,
      });
    },
    onConfirm() {
      if (completion.isLoading || mustStartAgain) return;
      completion.run();
      events.logClick(ObjectNames.CONFIRM_REPLENISHMENT, {
        sourceLocationId: task.getSourceLocationID,
        sourceLocationQrCode: task.getSourceLocationQrCode,
        destinationLocationId: locationId,
        destinationLocationQrCode: locationQrCode,
        expiryDate: task.getExpiryDate,
        skuId: task.getSkuId,
        qtyPicked: task.getQuantityPicked,
      });
    },
  };
}
