import { useRef, useState } from 'react';
import type { ScrollView } from 'react-native';
import { ErrorType } from '@/components/reusable/OKAlertModal';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { Defaults, ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { navigateScreen } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useFetchOnFocus } from '@/core/requests/useFetchOnFocus';
import { usePullToRefresh } from '@/core/requests/usePullToRefresh';
import { useRequest } from '@/core/requests/useRequest';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { withoutNulls } from '@/core/utils/received';
import {
  fetchLocationsWithSKUForRackMapping,
  fetchRackLocationsBySkuIdV2,
} from '@/task-service/racks/rackLocationService';
import {
  RackMgmtPageType as RackFlow,
  type RackNextAction,
  type SkuLocationMapping,
} from '@/task-service/racks/rackLocationTypes';
import { getKnownReason, RACK_TEXTS } from '../texts';
import { useRackManagementViewModel } from '../useRackManagementViewModel';

const { logClick } = createScreenEvents(
  ScreenNamesForInstrumentation.REVIEW_MAPPED_LOCATION_SCREEN,
  Defaults.CONTEXT,
);

const TOAST_IN_MS = 3000;
const NO_ACTION: RackNextAction = { type: null, meta1: '' };

interface RackAlert {
  type: ErrorType;
  title: string;
  body: string;
}

/** Adding a location, moving its units and removing it begin here. Each goes on with a scan. */
export function useReviewMappedLocationController() {
  const rack = useRackManagementViewModel();
  const { dispatch, tid, storeId, skuId, locations, nextAction, setNextAction } = rack;
  const list = useRef<ScrollView>(null);
  const [alert, setAlert] = useState<RackAlert>();
  const [checkedLocation, setCheckedLocation] = useState('');

  const { isLoading: isReading, fetch: readLocations } = useFetchOnFocus(
    async (_live, reason) => {
      if (!skuId) return {};
      const action = reason === 'refresh' ? NO_ACTION : undefined;
      return dispatch(fetchLocationsWithSKUForRackMapping(tid, storeId, skuId, action, true));
    },
    { hasRetry: true },
  );
  const { isRefreshing, refresh } = usePullToRefresh(() => readLocations('refresh'));

  const showReason = (reason: string) => {
    const known = getKnownReason(reason);
    if (known) setAlert({ type: ErrorType.ERROR, ...known });
    else if (reason) setAlert({ type: ErrorType.OTHERS, title: 'Error', body: reason });
    else BottomSnackBar(ERROR_TEXTS.SOMETHING_WENT_WRONG, TOAST_IN_MS);
  };

  const handleRackAction = (flow: RackFlow, locationId = '', meta = '', isAnotherPending = false) => {
    logClick(ObjectNames.LOCATION_MNGMNT_BTN, { flow, locationId, meta, scannedSkuLocations: locations });
    if (isAnotherPending) {
      BottomSnackBar(ERROR_TEXTS.PLEASE_WAIT, TOAST_IN_MS);
      return;
    }
    setNextAction(NO_ACTION);
    const openScan = (params: { locationId?: string; nextFlow?: string } = {}) =>
      navigateScreen(ScreenNames.RACK_MANAGEMENT_ADD_LOCATION_SCREEN, { pageType: flow, ...params });
    if (flow === RackFlow.ERROR_MODAL) showReason(meta);
    else if (flow === RackFlow.RACK_MANAGEMENT_ADD_LOCATION) openScan();
    else if (flow === RackFlow.RACK_MANAGEMENT_SCAN_MOVE_INVENTORY) openScan({ locationId });
    else if (flow === RackFlow.RACK_MANAGEMENT_SCAN_REMOVE_LOCATION) openScan({ locationId, nextFlow: meta });
  };

  const decideRemoval = (locationId: string, mapping?: SkuLocationMapping) => {
    const { allowed, reason, movementBeforeRemovalRequired } = withoutNulls(mapping?.removeLocationConstruct);
    if (!mapping) handleRackAction(RackFlow.ERROR_MODAL, locationId, ERROR_TEXTS.SOMETHING_WENT_WRONG);
    else if (!allowed) handleRackAction(RackFlow.ERROR_MODAL, locationId, reason);
    else {
      const nextFlow = movementBeforeRemovalRequired ? RackFlow.RACK_MANAGEMENT_SCAN_MOVE_INVENTORY : '';
      handleRackAction(RackFlow.RACK_MANAGEMENT_SCAN_REMOVE_LOCATION, locationId, nextFlow);
    }
  };

  // The list may be stale, so the location is read again before it is removed.
  const removalCheck = useRequest((live, locationId: string) =>
    fetchRackLocationsBySkuIdV2(
      dispatch,
      live(({ data }) => decideRemoval(locationId, data?.locationDetails?.locationMappings?.[0])),
      live((message) =>
        handleRackAction(RackFlow.ERROR_MODAL, locationId, message || ERROR_TEXTS.SOMETHING_WENT_WRONG),
      ),
      tid,
      storeId,
      skuId,
      locationId,
    ),
  );
  const isChecking = removalCheck.isLoading;
  const locationDetails = locations?.locationDetails;

  return {
    scannedSku: rack.scannedSku,
    skuMetadata: rack.skuMetadata,
    locationDetails,
    nextAction,
    list,
    scrollToTop: () => list.current?.scrollTo({ y: 0, animated: true }),
    isReading,
    // Locations that were not read yet must not be shown as "0 locations".
    areLocationsUnknown: skuId !== '' && !locationDetails && (isReading || rack.haveLocationsFailed),
    retry: () => readLocations('visit'),
    isRefreshing,
    refresh,
    alert,
    closeAlert: () => setAlert(undefined),
    addLocation: () => handleRackAction(RackFlow.RACK_MANAGEMENT_ADD_LOCATION, '', '', isChecking),
    moveInventory: ({ locationId, moveInventoryConstruct }: SkuLocationMapping) => {
      if (moveInventoryConstruct?.allowed) {
        handleRackAction(RackFlow.RACK_MANAGEMENT_SCAN_MOVE_INVENTORY, locationId, '', isChecking);
      } else {
        handleRackAction(
          RackFlow.ERROR_MODAL,
          locationId,
          moveInventoryConstruct?.reason ?? undefined,
          isChecking,
        );
      }
    },
    removeLocation: ({ locationId }: SkuLocationMapping) => {
      if (isChecking) {
        BottomSnackBar(ERROR_TEXTS.PLEASE_WAIT, TOAST_IN_MS);
        return;
      }
      setCheckedLocation(locationId);
      removalCheck.run(locationId);
    },
    checkedLocation: isChecking ? checkedLocation : undefined,
    alertButton: RACK_TEXTS.continue,
  };
}
