import { useCallback, useEffect, useState } from 'react';
import {
  navigateScreen,
  setNavigationParams,
  toggleDrawer,
  useIsFocusedWrapper,
  useRouteWrapper,
} from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import {
  clearRackManagementState,
  fetchLocationsWithSKUForRackMapping,
} from '@/task-service/racks/rackLocationService';
import { addSelectedSkuForRackManagement } from '@/task-service/racks/rackManagementReducer';
import type { SkuInfo } from '@/task-service/racks/skuTypes';
import { fetchSkuWithBarcodeForRackMapping } from '../rackMappingService';
import { useRackManagementViewModel } from '../useRackManagementViewModel';
import { useScanLookup } from '../useScanLookup';

const NO_SKUS: SkuInfo[] = [];

const openReview = () => navigateScreen(ScreenNames.RACK_MANAGEMENT_REVIEW_LOCATION_SCREEN);

export function useMapItemsToBinController() {
  const { dispatch, tid, storeId, storeSubTitle } = useRackManagementViewModel();
  const isFocused = useIsFocusedWrapper();
  const { openSidebar } =
    useRouteWrapper<typeof ScreenNames.RACK_MANAGEMENT_MAP_ITEMS_TO_BIN_SCREEN>().params;

  const [isScanEnabled, setScanEnabled] = useState(true);
  const [isChoosing, setChoosing] = useState(false);
  const [candidates, setCandidates] = useState(NO_SKUS);
  const [chosenSku, setChosenSku] = useState<SkuInfo>();
  const [unmatchedBarcode, setUnmatchedBarcode] = useState('');
  const [lookupError, setLookupError] = useState('');

  const resetScanState = useCallback(() => {
    setCandidates(NO_SKUS);
    setChoosing(false);
    setChosenSku(undefined);
    setUnmatchedBarcode('');
    setLookupError('');
    setScanEnabled(true);
  }, []);

  useEffect(() => {
    if (!isFocused) return;
    dispatch(clearRackManagementState());
    resetScanState();
  }, [isFocused, dispatch, resetScanState]);

  useEffect(() => {
    if (!isFocused || !openSidebar) return;
    toggleDrawer();
    setNavigationParams({ openSidebar: false });
  }, [isFocused, openSidebar]);

  const onSkuSelected = (sku: SkuInfo) => {
    setChosenSku(sku);
    dispatch(addSelectedSkuForRackManagement(sku));
    dispatch(fetchLocationsWithSKUForRackMapping(tid, storeId, sku.sku_id));
  };

  const { lookUp, isLoading: isLookingUp } = useScanLookup(
    (live, barcode) =>
      fetchSkuWithBarcodeForRackMapping(
        tid,
        barcode,
        dispatch,
        live(setCandidates),
        live(setScanEnabled),
        live(setChoosing),
        live(onSkuSelected),
        live(setUnmatchedBarcode),
        live(setLookupError),
      ),
    // The subject: leaving the screen drops a running lookup, which else would open something on return.
    isFocused,
  );

  const scan = (text: string) => {
    const barcode = text.trim();
    if (barcode) lookUp(barcode);
  };

  const selectVariant = (skuId: string) => {
    setChoosing(false);
    const sku = candidates.find(({ sku_id }) => sku_id === skuId);
    if (sku) onSkuSelected(sku);
    setScanEnabled(true);
    setCandidates(NO_SKUS);
  };

  return {
    storeSubTitle,
    isScanning: isScanEnabled && isFocused,
    isLookingUp,
    scan,
    isChoosing,
    candidates,
    selectVariant,
    chosenSku,
    openReview,
    unmatchedBarcode,
    lookupError,
    resetScanState,
  };
}
