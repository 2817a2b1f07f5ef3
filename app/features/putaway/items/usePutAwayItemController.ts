import { useCallback, useEffect, useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { logGTMEvent } from '@/core/logging/analyticsEvents';
import {
  EventNames,
  ObjectNames,
  ObjectValue,
  ScreenNamesForInstrumentation as Screens,
} from '@/core/logging/analyticsVocabulary';
import { useIsFocusedWrapper, useRouteWrapper } from '@/core/navigation/navigationService';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { handleAccessRefusal, isRequestFailed, isStatusSuccess } from '@/core/network/networkModule';
import { useRequest } from '@/core/requests/useRequest';
import { shallowEqualWrapper, useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { TEXTS } from '@/core/texts/texts';
import { useHardwareBackHandler } from '@/core/utils/timerHooks';
import {
  addPlacedItems,
  removeScannedItem,
  setLoaderInitialPrimaryLocation,
  setQuantityConfirmationValues,
} from '@/features/loader/loaderActions';
import { addSelectedSkuLocationByQRCodeForRackManagement } from '@/features/loader/racks/rackManagementActions';
import { getSkuWithLocationAndDynamicShelfLifeFetailsDataFromBarcode } from '@/features/loader/racks/skuLookupService';
import { calculateTotalUnitsForLocation } from '@/features/loader/tasks/taskRules';
import type { ScannedPutAwayItem } from '@/features/loader/tasks/taskTypes';
import { describeUnits } from '../putAwayEvents';
import { PutAwayItemScreenHelper } from '../putAwayItemScreenHelper';
import { toReported } from '../quantity/quantityRules';
import { rebuildPutAway } from '../rebuildPutAway';
import type { OnQuantityConfirmed } from '../types';

type Item = ScannedPutAwayItem;

/** What lies over the item list. The scanner is off meanwhile. */
export type Overlay =
  | { kind: 'quantity' | 'alreadyPlaced' | 'report'; item: Item }
  | { kind: 'variants'; items: Item[] }
  | { kind: 'wrongItem' };

const shallowEqual = shallowEqualWrapper();

export function usePutAwayItemController() {
  const close = useClose();
  const dispatch = useDispatchWrapper();
  const isFocused = useIsFocusedWrapper();
  const { locationId, isNewLocationScanned = false } =
    useRouteWrapper<typeof ScreenNames.PUTAWAY_ITEMS>().params;
  const tid = useSelectorWrapper(({ Auth }) => Auth.tid);
  const binItems = useSelectorWrapper(
    ({ Loader }) =>
      Loader.scannedItems.filter(({ primary_location }) => primary_location.location_id === locationId),
    shallowEqual,
  );
  const placedItems = useSelectorWrapper(({ Loader }) => Loader.placedItems);
  const ongoingTask = useSelectorWrapper(({ Loader }) => Loader.ongoingTask);
  const suggestedLocation = useSelectorWrapper(({ Loader }) => Loader.ongoingPutAwayInitialPrimaryLocation);
  const disableReportItemInPutaway = useSelectorWrapper(({ Loader }) => Loader.disableReportItemInPutaway);
  const taskId = ongoingTask?.task_id ?? '';

  const [overlay, setOverlay] = useState<Overlay | null>(null);
  const [openMenu, setOpenMenu] = useState(-1);
  const [hasHandledItem, setHasHandledItem] = useState(false);

  const log = (objectName: string, value: object, eventType: string = EventNames.IMPRESSION) =>
    logGTMEvent({
      screenName: Screens.PUT_AWAY_ITEMS,
      objectName,
      objectValue: value,
      context: taskId,
      eventType,
    });

  // biome-ignore lint/correctness/useExhaustiveDependencies: once each time the screen is opened
  useEffect(() => {
    if (!isFocused) return;
    logGTMEvent({
      screenName: Screens.ITEM_WISE_PUTAWAY_SCREEN,
      objectName: ObjectNames['ITEM-PUTAWAY'],
      objectValue: { location: locationId, items: binItems },
      eventType: EventNames.IMPRESSION,
    });
  }, [isFocused]);

  const isBinDone = hasHandledItem && binItems.length === 0;
  useEffect(() => {
    if (isBinDone && isFocused) close();
  }, [isBinDone, isFocused, close]);

  const openQuantity = (item: Item) => {
    logGTMEvent({
      screenName: Screens.ITEM_PUTAWAY_QTY_INPUT,
      objectName: ObjectNames.ITEM_QTY,
      objectValue: describeUnits(item, item.total_quantity),
      context: taskId,
      eventType: EventNames.IMPRESSION,
    });
    setOverlay({ kind: 'quantity', item });
  };

  const showOutcome = (skuIds: readonly string[], barcode: string) => {
    const isScanned = ({ copyFromSkuId }: Item) => skuIds.includes(copyFromSkuId);
    const [item, ...others] = binItems.filter(isScanned);
    const placed = placedItems.find(isScanned);
    if (item && others.length === 0) {
      openQuantity(item);
    } else if (item) {
      setOverlay({ kind: 'variants', items: [item, ...others] });
    } else if (placed) {
      const { sku_id, primary_location } = placed;
      log(ObjectNames['ITEM-ALREADY-PLACED'], {
        sku_id,
        barcode: placed.barcode,
        location_id: primary_location.location_id,
      });
      setOverlay({ kind: 'alreadyPlaced', item: placed });
    } else {
      log(ObjectNames['ITEM-NOT-IN-PUTAWAY'], { barcode, location_id: locationId });
      setOverlay({ kind: 'wrongItem' });
    }
  };

  const lookup = useRequest(
    async (live, barcode: string) => {
      const response = await getSkuWithLocationAndDynamicShelfLifeFetailsDataFromBarcode(tid, barcode);
      if (handleAccessRefusal(response, dispatch)) return;
      live(() => {
        if (isRequestFailed(response)) BottomSnackBar(ERROR_TEXTS.SOMETHING_WENT_WRONG);
        else {
          const skus = isStatusSuccess(response) ? response?.data.data?.skus : undefined;
          showOutcome(
            (skus ?? []).map(({ id }) => id),
            barcode,
          );
        }
      })();
    },
    { subject: taskId },
  );
  const scan = (text: string) => {
    const barcode = text.trim();
    if (barcode !== '' && !overlay) lookup.run(barcode);
  };

  const closeOverlay = useCallback(() => setOverlay(null), []);
  const finishItem = () => {
    setHasHandledItem(true);
    closeOverlay();
  };

  const place: OnQuantityConfirmed = (placed, alternates, safetyStock, reported) => {
    dispatch(addPlacedItems(placed));
    log(ObjectNames['ITEM-PLACED'], {
      sku_id: placed.sku_id,
      qty: placed.total_quantity,
      barcode: placed.barcode,
      location_id: placed.primary_location.location_id,
    });
    dispatch(
      setQuantityConfirmationValues(placed, alternates, safetyStock ?? undefined, reported ?? undefined),
    );
    finishItem();
  };

  const openReport = (itemKey?: string) => {
    const item = binItems.find(({ sku_id }) => sku_id === itemKey);
    if (!item) return;
    logGTMEvent({
      screenName: Screens.ITEM_PUTAWAY_LOWQTY_ERROR,
      objectName: ObjectNames['ITEM-LOWQTY-ERROR'],
      objectValue: ObjectValue['REPORT-ISSUE'],
      context: taskId,
    });
    setOverlay({ kind: 'report', item });
  };
  const report = (item: Item) => (reason?: string, isDamaged?: boolean) => {
    const entry = toReported(item, item.total_quantity ?? 0, reason, isDamaged);
    dispatch(removeScannedItem(entry.sku_id));
    dispatch(setQuantityConfirmationValues(entry, [], undefined, entry));
    finishItem();
  };

  const findVariant = (itemKey: string) => binItems.find(({ sku_id }) => sku_id === itemKey);
  const lookAtVariant = (itemKey: string) => {
    const item = findVariant(itemKey);
    if (item) log(ObjectNames['SELECT-VARIANT'], { sku_id: item.sku_id, barcode: item.barcode });
  };
  const chooseVariant = (itemKey: string) => {
    const item = findVariant(itemKey);
    if (!item) return;
    const { sku_id, barcode, total_quantity: qty } = item;
    log(ObjectNames['CONFIRM-VARIANT'], { sku_id, barcode, qty }, EventNames.CLICK);
    openQuantity(item);
  };

  const dismissWrongItem = () => {
    const { WRONG_ITEM_SCANNED, ITEM_NOT_PART_OF_PUTAWAY } = TEXTS.PUTAWAY_FLOW;
    logGTMEvent({
      screenName: Screens.PUT_AWAY_ITEMS,
      objectName: `${ObjectNames['SCAN-ERROR-DISMISS']}-${Screens.PUT_AWAY_ITEMS}`,
      objectValue: `TITLE: ${WRONG_ITEM_SCANNED} & DESC: ${ITEM_NOT_PART_OF_PUTAWAY}`,
    });
    closeOverlay();
  };

  const isConfirming = overlay?.kind === 'quantity';
  const leave = useCallback(() => {
    if (isConfirming) {
      closeOverlay();
      return true;
    }
    if (isNewLocationScanned && ongoingTask && suggestedLocation) {
      // The loader has thought better of the new location.
      const { getOngoingPutAwayTaskDetails } = PutAwayItemScreenHelper;
      dispatch(rebuildPutAway(getOngoingPutAwayTaskDetails(ongoingTask, suggestedLocation)));
      dispatch(addSelectedSkuLocationByQRCodeForRackManagement(null));
      dispatch(setLoaderInitialPrimaryLocation(null));
    }
    close();
    return true;
  }, [isConfirming, closeOverlay, isNewLocationScanned, ongoingTask, suggestedLocation, dispatch, close]);
  useHardwareBackHandler(leave);

  return {
    binItems,
    size: calculateTotalUnitsForLocation(binItems, locationId),
    ongoingTask,
    isNewLocationScanned,
    disableReportItemInPutaway,
    isScanning: overlay === null && isFocused,
    isLookingUp: lookup.isLoading,
    scan,
    overlay,
    closeOverlay,
    openMenu,
    setOpenMenu,
    place,
    openReport,
    report,
    lookAtVariant,
    chooseVariant,
    dismissWrongItem,
    leave,
  };
}
