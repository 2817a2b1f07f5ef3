import { recordNREvent } from '@/core/logging/monitorEvents';
import { store } from '@/core/store/store';
import { withoutNulls } from '@/core/utils/received';
import type { PickerOrderItem, PickingItem } from '@/orders/types';
import { PICKING_NR_EVENT_NAMES, PickingObjectNames } from '../analytics';
import { logFEFOEvent } from '../batchScanService';
import { createPickingEvents, skuOf } from '../pickingEvents';
import { ScanStateAction } from '../scanStateSlice';
import { EBottomSheetType, EFEFONudgeType } from '../types';
import { closeBottomSheet, setBottomSheetData } from '../usePickerGlobalModel';
import type { ScanContext } from './scanContext';

const NOTICE_IN_MS = 3000;

const { dispatch } = store;

/** The notices that a scan was not taken, and why. Each switches scanning off until it is closed. */
export function createScanNotices({ orderJobId, order, change }: ScanContext) {
  const { logImpression } = createPickingEvents(orderJobId);
  let closing: ReturnType<typeof setTimeout> | undefined;

  const toggleBottomSheet = () => {
    clearTimeout(closing);
    closeBottomSheet();
    order.setScanEnabled(true);
  };

  return {
    toggleBottomSheet,

    showWrongBarcodePopup(barcode: string, errorMessage?: string, errorMessageDesc?: string) {
      order.setScanEnabled(false);
      dispatch(
        ScanStateAction.setBarcodeIssueConfig({
          isPopupVisible: true,
          isBarcodeIssueMode: false,
          errorMessage,
          errorMessageDesc,
        }),
      );
      logImpression(PickingObjectNames.IMPRESSION_ITEM_NOT_PART_OF_ORDER, { barcode });
      recordNREvent({
        eventName: PICKING_NR_EVENT_NAMES.ITEM_NOT_PART_OF_ORDER,
        data: { barcode, orderJobId },
      });
    },

    showItemAlreadyPicked(item: PickingItem) {
      order.setScanEnabled(false);
      logImpression(PickingObjectNames.IMPRESSION_ITEM_ALREADY_PICKED, skuOf(item));
      setBottomSheetData({ data: item.itemData, type: EBottomSheetType.ITEM_ALREADY_PICKED });
      clearTimeout(closing);
      closing = setTimeout(toggleBottomSheet, NOTICE_IN_MS);
    },

    /** With an item: one of its newer batches was scanned. Without: an expired unit. */
    showFefoNudge(barcode: string, nudgeType: EFEFONudgeType, itemData?: PickerOrderItem) {
      order.setScanEnabled(false);
      recordNREvent({
        eventName: PICKING_NR_EVENT_NAMES.FEFO_SCAN,
        data: { type: nudgeType, orderJobId, barcode },
      });
      logFEFOEvent({ barcode, nudgeType, itemData, orderJobId });
      const { maxExpDate = '', maxPkgDate = '' } = withoutNulls(itemData);
      change({ nudgeData: { nudgeType, data: itemData && { maxExpDate, maxPkgDate } } });
    },

    toggleFEFONudge() {
      change({ nudgeData: null });
      order.setScanEnabled(true);
    },

    /** Call it when the screen is left. Otherwise the timer would close a sheet of the next screen. */
    dispose: () => clearTimeout(closing),
  };
}

/** The nudge towards an older batch: with its packaging date if the item asks for that, else without. */
export const getBatchNudge = ({ nudgeType }: PickerOrderItem): EFEFONudgeType =>
  nudgeType === EFEFONudgeType.NEW_BATCH_NUDGE_WITH_PACKAGING_DATE
    ? nudgeType
    : EFEFONudgeType.NEW_BATCH_NUDGE_WITHOUT_PACKAGING_DATE;
