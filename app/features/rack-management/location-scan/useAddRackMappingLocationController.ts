import { randomUUID } from 'expo-crypto';
import { useCallback, useState } from 'react';
import { ObjectNames, ScreenNamesForInstrumentation } from '@/core/logging/analyticsVocabulary';
import { createScreenEvents } from '@/core/logging/screenEvents';
import {
  replaceCurrentScreen,
  useIsFocusedWrapper,
  useRouteWrapper,
} from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { useClose } from '@/core/navigation/useCloseScreen';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { useRequest } from '@/core/requests/useRequest';
import { fetchAddRackMappingLocationsDataApi } from '@/task-service/racks/rackLocationService';
import {
  RackMgmtPageType as RackFlow,
  type RackLocationConfirmation,
  type RackQrError,
  type SkuLocationDetails,
} from '@/task-service/racks/rackLocationTypes';
import { getFormattedRackLocations, getSelectedLocationMapping } from '../rackManagementRules';
import { fetchRemoveRackMappingLocationsDataApi } from '../rackMappingService';
import { fetchLocationsWithQrCodeForRackMapping } from '../rackQrLookup';
import { useOutcome } from '../useOutcome';
import { useRackManagementViewModel } from '../useRackManagementViewModel';
import { useScanLookup } from '../useScanLookup';
import { findLabelFault, toLocationDetails } from './checkUnmappedLocation';
import { initCommonVerbiages, isScanPurpose, needsMoveFirst } from './scanPurposes';

const NO_CONFIRMATION: RackLocationConfirmation = {
  isVisible: false,
  pageType: RackFlow.RACK_MANAGEMENT_ADD_LOCATION,
  meta1: '',
  meta2: '',
};

/** What lies over the scan once a new location was confirmed. */
type CapacityStep = { isMoveNext: boolean } | null;
type PlacedStep = { capacity: number; rank: number } | null;

const ignore = () => undefined;

export function useAddRackMappingLocationController() {
  const close = useClose();
  const finish = useOutcome();
  const rack = useRackManagementViewModel();
  const { dispatch, tid, storeId, skuId, locations, setNextAction } = rack;
  const route = useRouteWrapper<typeof ScreenNames.RACK_MANAGEMENT_ADD_LOCATION_SCREEN>().params;
  const { fromLocationId = '', locationId = '', nextFlow } = route;
  const pageType = route.pageType || RackFlow.RACK_MANAGEMENT_ADD_LOCATION;
  const isFocused = useIsFocusedWrapper();

  const [isScanEnabled, setScanEnabled] = useState(true);
  const [isItemOpen, setItemOpen] = useState(false);
  const [scanError, setScanError] = useState<RackQrError | null>(null);
  const [selected, setSelected] = useState<SkuLocationDetails | null>(null);
  const [confirmation, setConfirmation] = useState(NO_CONFIRMATION);
  const [capacityStep, setCapacityStep] = useState<CapacityStep>(null);
  const [placedStep, setPlacedStep] = useState<PlacedStep>(null);

  const reset = useCallback(() => {
    setSelected(null);
    setScanEnabled(true);
    setScanError(null);
    setConfirmation(NO_CONFIRMATION);
    setCapacityStep(null);
  }, []);

  // Scanning

  const { logImpression } = createScreenEvents(
    ScreenNamesForInstrumentation.LOCATION_MANAGEMENT_SCREEN,
    pageType,
  );
  const logRefusal = (qrCodeScanned: string, { errMsg, errMsgTitle, errCode }: RackQrError) =>
    logImpression(ObjectNames.ADD_NEW_LOCATION_ERROR, {
      locationId: route.locationId,
      fromLocationId: route.fromLocationId,
      qrCodeScanned,
      skuId,
      err: errMsg,
      errMsgTitle,
      errCode,
    });

  const { lookUp, isLoading: isLookingUp } = useScanLookup((live, text) =>
    fetchLocationsWithQrCodeForRackMapping(
      pageType,
      tid,
      pageType === RackFlow.SCAN_CONFIRM_LOCATION_AND_ADD ? fromLocationId : locationId,
      text.trim(),
      storeId,
      skuId,
      dispatch,
      live(setScanEnabled),
      live((error: RackQrError) => {
        setScanError(error);
        logRefusal(text, error);
      }),
      live(setSelected),
      live(setConfirmation),
    ),
  );

  const checkUnmapped = (text: string) => {
    const mapping = getSelectedLocationMapping(locations, locationId);
    const errCode = findLabelFault(text, storeId, locationId);
    setScanEnabled(false);
    if (errCode) {
      setScanError({ errCode, locationQrCode: text, errMsg: '' });
      return;
    }
    setSelected(toLocationDetails(skuId, storeId, text, locationId, mapping));
    setConfirmation({
      isVisible: true,
      pageType,
      meta1: String(mapping?.physicalInventory ?? 'N/A'),
      meta2: mapping?.availableSpace ?? '',
    });
  };

  const scan = (text: string) => {
    if (!text.trim() || !isScanPurpose(pageType)) return;
    const isUnmapped =
      pageType === RackFlow.RACK_MANAGEMENT_SCAN_MOVE_INVENTORY &&
      !getSelectedLocationMapping(locations, locationId)?.locationMappingExists;
    if (isUnmapped) checkUnmapped(text);
    else lookUp(text);
  };

  // Adding and removing

  const selectedId = selected?.location.locationId ?? '';
  const openMovement = (uuid: string, destination: string) =>
    replaceCurrentScreen(ScreenNames.RACK_MANAGEMENT_SELECT_AND_MOVE_INVENTORY_SCREEN, {
      fromLocationId,
      locationId: destination,
      uuid,
    });

  const adding = useRequest(
    (live, capacity: number, rank: number, goOn?: () => void) =>
      fetchAddRackMappingLocationsDataApi(
        tid,
        dispatch,
        skuId,
        storeId,
        selected,
        capacity,
        rank,
        ignore,
        () => finish(live, { type: 'RACK_MANAGEMENT_LOCATION_ADDED', meta1: selectedId }, goOn),
        undefined,
        true,
        false,
      ),
    { subject: selected },
  );

  const removal = useRequest(
    (live) =>
      fetchRemoveRackMappingLocationsDataApi(tid, dispatch, skuId, storeId, selectedId, ignore, () =>
        finish(live, { type: 'RACK_MANAGEMENT_LOCATION_REMOVED', meta1: locationId }),
      ),
    { subject: selected },
  );

  // Steps

  const openDestinationChoice = () =>
    replaceCurrentScreen(ScreenNames.RACK_MANAGEMENT_SELECT_ITEM_LOCATION_SCREEN, { locationId: selectedId });

  const askForCapacity = (isMoveNext: boolean) => {
    setCapacityStep({ isMoveNext });
    setConfirmation((current) => ({ ...current, isVisible: false }));
  };

  const confirmLocation = () => {
    switch (confirmation.pageType) {
      case RackFlow.RACK_MANAGEMENT_ADD_LOCATION:
        return askForCapacity(false);
      case RackFlow.SCAN_CONFIRM_LOCATION_AND_ADD:
        return askForCapacity(true);
      case RackFlow.RACK_MANAGEMENT_SCAN_MOVE_INVENTORY:
        return openDestinationChoice();
      case RackFlow.SCAN_CONFIRM_LOCATION_AND_MOVE:
        return openMovement(randomUUID(), locationId);
      case RackFlow.RACK_MANAGEMENT_SCAN_REMOVE_LOCATION:
        if (!needsMoveFirst(pageType, nextFlow)) return removal.run();
        setNextAction({ type: 'NEXT_ACTION_RACK_MANAGEMENT_REMOVE_LOCATION', meta1: selectedId });
        return openDestinationChoice();
    }
  };

  const submitCapacity = (capacity: number, rank: number) => {
    if (!capacityStep?.isMoveNext) {
      setPlacedStep({ capacity, rank });
      return;
    }
    const uuid = randomUUID();
    adding.run(capacity, rank, () => openMovement(uuid, selectedId));
  };

  const backAction = () => {
    if (confirmation.isVisible || capacityStep) reset();
    else close();
    return true;
  };
  useHardwareBackHandler(backAction);

  return {
    scannedSku: rack.scannedSku,
    skuMetadata: rack.skuMetadata,
    storeSubTitle: rack.storeSubTitle,
    purpose: initCommonVerbiages(pageType, nextFlow),
    confirmationPurpose: initCommonVerbiages(confirmation.pageType, nextFlow),
    isScanning: isScanEnabled && isFocused,
    isLookingUp,
    scan,
    scanError,
    reset,
    isItemOpen,
    onItemCardChanged: (state: 'expand' | 'collapse') => {
      setItemOpen(state === 'expand');
      setScanEnabled(state === 'collapse');
    },
    selectedLocation: selected ? getFormattedRackLocations(selected.location) : '',
    isBusy: adding.isLoading || removal.isLoading,
    confirmation,
    confirmLocation,
    isCapacityAsked: capacityStep !== null,
    submitCapacity,
    placedStep,
    closePlacedStep: () => setPlacedStep(null),
    addPlaced: () => {
      if (placedStep) adding.run(placedStep.capacity, placedStep.rank);
    },
  };
}
