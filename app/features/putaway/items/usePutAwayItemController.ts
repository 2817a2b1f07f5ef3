import { useCallback, useEffect, useState } from 'react';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import {
  ObjectNames,
  ObjectValue,
  ScreenNamesForInstrumentation as Screens,
} from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useIsFocusedWrapper, useRouteWrapper } from '@/core/navigation/navigationService';
import { useLeaveWhen } from '@/core/navigation/screenFocus';
import type { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { isRequestFailed } from '@/core/network/networkModule';
import { deliverAnswer } from '@/core/requests/deliverAnswer';
import { useRequest } from '@/core/requests/useRequest';
import { shallowEqualWrapper, useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { TEXTS } from '@/core/texts/texts';
import { getSkuWithLocationAndDynamicShelfLifeFetailsDataFromBarcode } from '@/task-service/racks/skuLookupService';
import type { ScannedPutAwayItem } from '@/task-service/tasks/taskTypes';
import { returnToSuggestedLocation } from '../new-location/changeLocation';
import { createGeneralEvents, describeUnits } from '../putAwayEvents';
import { addPlacedItems, removeScannedItem, setQuantityConfirmationValues } from '../putAwayReducer';
import { calculateTotalUnitsForLocation } from '../putAwayRules';
import { toReported } from '../quantity/quantityRules';
import type { OnQuantityConfirmed } from '../types';

type Item = ScannedPutAwayItem;

/** What lies over the item list. The scanner is off meanwhile. */
export type Overlay =
  | { kind: 'quantity' | 'alreadyPlaced' | 'report'; item: Item }
  | { kind: 'variants'; items: Item[] }
  | { kind: 'wrongItem' };

const screenEvents = createGeneralEvents(Screens.PUT_AWAY_ITEMS);
const binEvents = createGeneralEvents(Screens.ITEM_WISE_PUTAWAY_SCREEN);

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
  const disableReportItemInPutaway = useSelectorWrapper(({ Loader }) => Loader.disableReportItemInPutaway);
  const taskId = ongoingTask?.task_id ?? '';

  const [overlay, setOverlay] = useState<Overlay | null>(null);
  const [openMenu, setOpenMenu] = useState(-1);
  const [hasHandledItem, setHasHandledItem] = useState(false);

  const events = createScreenEvents(Screens.PUT_AWAY_ITEMS, taskId);

  // biome-ignore lint/correctness/useExhaustiveDependencies: once each time the screen is opened
  useEffect(() => {
    if (isFocused)
      binEvents.logImpression(ObjectNames['ITEM-PUTAWAY'], { location: locationId, items: binItems });
  }, [isFocused]);

  useLeaveWhen(hasHandledItem && binItems.length === 0, close);

  const openQuantity = (item: Item) => {
    createScreenEvents(Screens.ITEM_PUTAWAY_QTY_INPUT, taskId).logImpression(
      ObjectNames.ITEM_QTY,
      describeUnits(item, item.total_quantity),
    );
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
      events.logImpression(ObjectNames['ITEM-ALREADY-PLACED'], {
        sku_id,
        barcode: placed.barcode,
        location_id: primary_location.location_id,
      });
      setOverlay({ kind: 'alreadyPlaced', item: placed });
    } else {
      events.logImpression(ObjectNames['ITEM-NOT-IN-PUTAWAY'], { barcode, location_id: locationId });
      setOverlay({ kind: 'wrongItem' });
    }
  };

  const lookup = useRequest(
    (live, barcode: string) =>
      deliverAnswer(getSkuWithLocationAndDynamicShelfLifeFetailsDataFromBarcode(tid, barcode), {
        dispatch,
        onSuccess: live(({ data }) =>
          showOutcome(
            (data?.skus ?? []).map(({ id }) => id),
            barcode,
          ),
        ),
        onError: live((_message, answer) => {
          if (isRequestFailed(answer)) BottomSnackBar(ERROR_TEXTS.SOMETHING_WENT_WRONG);
          else showOutcome([], barcode);
        }),
      }),
    { subject: taskId },
  );
  const scan = (text: string) => {
    const barcode = text.trim();
    if (barcode !== '' && !overlay) lookup.run(barcode);
  };

  const closeOverlay = useCallback(() => setOverlay(null), []);
  const finishItem = () => {
    setHasHandledItem(true);
    // The menu is known by its place in the list, where another item stands now.
    setOpenMenu(-1);
    closeOverlay();
  };

  const place: OnQuantityConfirmed = (placed, alternates, safetyStock, reported) => {
    dispatch(addPlacedItems(placed));
    events.logImpression(ObjectNames['ITEM-PLACED'], {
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
    createScreenEvents(Screens.ITEM_PUTAWAY_LOWQTY_ERROR, taskId).logClick(
      ObjectNames['ITEM-LOWQTY-ERROR'],
      ObjectValue['REPORT-ISSUE'],
    );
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
    if (item)
      events.logImpression(ObjectNames['SELECT-VARIANT'], { sku_id: item.sku_id, barcode: item.barcode });
  };
  const chooseVariant = (itemKey: string) => {
    const item = findVariant(itemKey);
    if (!item) return;
    const { sku_id, barcode, total_quantity: qty } = item;
    events.logClick(ObjectNames['CONFIRM-VARIANT'], { sku_id, barcode, qty });
    openQuantity(item);
  };

  const dismissWrongItem = () => {
    const { WRONG_ITEM_SCANNED, ITEM_NOT_PART_OF_PUTAWAY } = TEXTS.PUTAWAY_FLOW;
    screenEvents.logClick(
      `${ObjectNames['SCAN-ERROR-DISMISS']}-${Screens.PUT_AWAY_ITEMS}`,
      `TITLE: ${WRONG_ITEM_SCANNED} & DESC: ${ITEM_NOT_PART_OF_PUTAWAY}`,
    );
    closeOverlay();
  };

  const isConfirming = overlay?.kind === 'quantity';
  const leave = () => {
    if (isConfirming) {
      closeOverlay();
      return true;
    }
    if (isNewLocationScanned) dispatch(returnToSuggestedLocation());
    close();
    return true;
  };
  useHardwareBackHandler(leave);

  return {
    binItems,
    size: calculateTotalUnitsForLocation(binItems, locationId),
    ongoingTask,
    /** Only for the item whose bin the loader changed. Others may have been meant for this bin anyway. */
    isNewLocationOf: ({ overridePrimaryLocation }: Item) =>
      isNewLocationScanned && Boolean(overridePrimaryLocation),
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
