import { useCallback, useEffect, useMemo, useState } from 'react';
import { ObjectNames, ScreenNamesForInstrumentation as Screens } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import {
  navigateScreen,
  resetNavigation,
  useIsFocusedWrapper,
  useRouteWrapper,
} from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useCloseScreen } from '@/core/navigation/useCloseScreen';
import { useRequest } from '@/core/requests/useRequest';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { BUTTON_TEXTS, TEXTS } from '@/core/texts/texts';
import { isLabelOf } from '@/task-service/racks/rackLocationRules';
import { getTaskItems } from '@/task-service/tasks/taskRecords';
import { createGeneralEvents, createPutAwayEvents } from '../putAwayEvents';
import { calculateTotalUnitsForLocation, isEntryAt, toBins } from '../putAwayRules';
import type { ScannedItemLocationGroup } from '../types';
import { PutAwayModalType } from '../types';
import { completePutAway } from './completePutAway';
import { PutAwayScreenHelper } from './putAwayScreenHelper';
import { useSuggestedBinInventory } from './useSuggestedBinInventory';

interface Alert {
  title: string;
  description: string;
  ctaText: string;
}

const screenEvents = createGeneralEvents(Screens.PUT_AWAY);
const binListEvents = createGeneralEvents(Screens.PUTAWAY_ALL_LOCATION);

const NO_SHEET = { isVisible: false, kind: PutAwayModalType.NONE as PutAwayModalType };

const goHome = () => resetNavigation(ScreenNames.LOADER_JOBS_DRAWER_NAVIGATOR);

export function usePutAwayController() {
  const dispatch = useDispatchWrapper();
  const isFocused = useIsFocusedWrapper();
  const { totalUnit } = useRouteWrapper<typeof ScreenNames.PUTAWAY>().params;
  const ongoingTask = useSelectorWrapper(({ Loader }) => Loader.ongoingTask);
  const scannedItems = useSelectorWrapper(({ Loader }) => Loader.scannedItems);
  const placedItems = useSelectorWrapper(({ Loader }) => Loader.placedItems);
  const skippedItems = useSelectorWrapper(({ Loader }) => Loader.skippedItems);
  const canOverride = useSelectorWrapper(({ Loader }) => Loader.enabledForPutawayLocationOverride);
  const bins = useMemo(() => toBins(placedItems, scannedItems), [placedItems, scannedItems]);

  const [alert, setAlert] = useState<Alert | null>(null);
  const [sheet, setSheet] = useState(NO_SHEET);
  const [placedGroups, setPlacedGroups] = useState<ScannedItemLocationGroup[]>([]);
  const [isPromptOpen, setPromptOpen] = useState(false);

  // Only the task's first item can get another bin: while it waits, and before any other item is placed.
  const firstItem = getTaskItems(ongoingTask)[0];
  const canAddLocation = PutAwayScreenHelper.shouldShowNewLocationCTA(
    // If the suggested bin has no label to scan, the loader can only go on with another one.
    canOverride || !firstItem?.primary_location?.location_qr_code,
    placedItems,
    scannedItems.filter(isEntryAt(0)),
  );
  const inventoryCount = useSuggestedBinInventory(ongoingTask, canAddLocation);

  useEffect(() => {
    if (!isFocused) return;
    const active = scannedItems.filter(({ isPlacedItem }) => isPlacedItem).length;
    screenEvents.logImpression(ObjectNames['SCAN-LOCATION-TO-UNLOCK']);
    binListEvents.logImpression(ObjectNames['ALL-LOCATION-PUTAWAY'], {
      active_location_items: active,
      greyed_location_items: scannedItems.length - active,
    });
  }, [isFocused, scannedItems]);

  const dismissAlert = () => {
    screenEvents.logClick(`${ObjectNames['SCAN-ERROR-DISMISS']}-${Screens.PUT_AWAY}`, alert?.description);
    setAlert(null);
  };

  const scan = (text: string) => {
    const [first] = scannedItems;
    if (!first) return;
    const labels = getTaskItems(ongoingTask)
      .flatMap((item) => [item.primary_location, ...(item.alternate_location ?? [])])
      .map((bin) => bin?.location_qr_code);
    const match = scannedItems.find(
      ({ primary_location: bin }) =>
        // Units that are placed in a bin without an id would be lost.
        bin.location_id && isLabelOf(bin.location_qr_code, text, labels),
    );
    const { logImpression } = createScreenEvents(Screens.PUT_AWAY, ongoingTask?.task_id ?? '');
    if (match) {
      const locationId = match.primary_location.location_id;
      logImpression(ObjectNames['SCANNED-PLACE'], { location_id: locationId, location_text: text });
      // The question about another bin must be gone when the loader returns: once units are placed, another
      // bin would begin the put-away anew without them.
      setPromptOpen(false);
      navigateScreen(ScreenNames.PUTAWAY_ITEMS, {
        locationId,
        totalUnit: calculateTotalUnitsForLocation(scannedItems, locationId),
      });
      return;
    }
    const description = PutAwayScreenHelper.getUnknownLocationScannedErrorText(
      first.primary_location.location_id,
    );
    logImpression(ObjectNames['WRONG-SCAN-LOCATION'], {
      barcode: first.barcode,
      location_id: text,
      errMsg: description,
    });
    setAlert({
      title: TEXTS.PUTAWAY_FLOW.UNKNOWN_LOCATION_SCANNED,
      description,
      ctaText: BUTTON_TEXTS.SCAN_NEW_LOCATION,
    });
  };

  const openSheet = useCallback((kind: PutAwayModalType) => {
    setSheet(({ isVisible }) => ({ isVisible: !isVisible, kind }));
  }, []);
  const closeSheet = () => {
    setSheet(({ kind }) => ({ isVisible: false, kind }));
  };
  const viewPlacedItems = useCallback(
    (groups: ScannedItemLocationGroup[]) => {
      setPlacedGroups(groups);
      openSheet(PutAwayModalType.VIEW_PLACED_ITEM);
    },
    [openSheet],
  );
  const viewSkippedItems = () => {
    openSheet(PutAwayModalType.SKIPPED);
    binListEvents.logImpression(ObjectNames['ITEM-LOST'], skippedItems);
  };

  const openNewLocation = () => {
    if (firstItem) navigateScreen(ScreenNames.PUTAWAY_ADD_NEW_LOCATION, { skuId: firstItem.sku_id });
    setPromptOpen(false);
  };
  const addLocation = () => {
    const { logClick } = createPutAwayEvents(Screens.PUT_AWAY, ongoingTask);
    logClick(ObjectNames['PUTAWAY-ADD-NEW-LOCATION']);
    if (Number(inventoryCount) > 0) {
      logClick(ObjectNames['PUTAWAY-ADD-NEW-LOCATION-CONFIRMATION-PROMPT'], {
        inventoryCount,
        openHalfCard: true,
      });
      setPromptOpen(true);
    } else {
      openNewLocation();
    }
  };

  // The task can't be the request's `subject`: completing takes it out of hand. That would cancel a `goHome`
  // that still waits because another screen lies on top.
  const completion = useRequest((live) =>
    dispatch(
      completePutAway(
        live(goHome),
        live(() =>
          setAlert({
            title: TEXTS.PUTAWAY_FLOW.NEW_LOCATION_MAPPING_FAILED,
            description: '',
            ctaText: BUTTON_TEXTS.TRY_AGAIN,
          }),
        ),
      ),
    ),
  );

  return {
    totalUnit,
    bins,
    nextBin: scannedItems[0]?.primary_location.location_id,
    skippedItems,
    isDone: scannedItems.length === 0,
    close: useCloseScreen({ mustStay: completion.isLoading }),
    isScanning: isFocused && !alert && !sheet.isVisible,
    scan,
    alert,
    dismissAlert,
    sheet,
    placedGroups,
    closeSheet,
    viewPlacedItems,
    viewSkippedItems,
    canAddLocation,
    addLocation,
    firstItem,
    inventoryCount,
    isPromptOpen,
    closePrompt: useCallback(() => setPromptOpen(false), []),
    openNewLocation,
    complete: completion.run,
    isCompleting: completion.isLoading,
  };
}
