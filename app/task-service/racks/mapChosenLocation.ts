import type { AppThunk } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { TEXTS } from '@/core/texts/texts';
import { fetchAddRackMappingLocationsDataApi } from './rackLocationService';
import { addSelectedSkuLocationByQRCodeForRackManagement } from './rackManagementReducer';
import { lookUp, pairWithSku } from './rackQrChecks';

interface ChosenLocation {
  skuId: string;
  locationId?: string | null;
  qrCode?: string | null;
  /** Whether the SKU's locations are fetched anew after the mapping. */
  readAgain: boolean;
}

/** After HTTP 401 and 403 there is no error to tell. */
interface MappingOutcome {
  isMapped: boolean;
  error?: string;
}

/**
 * Maps the SKU to the location that a loader chose. The server refuses to map it twice, so the scan's lookup
 * counts for one attempt only. Any later attempt first asks whether the SKU is mapped there.
 */
export const mapChosenLocation =
  ({ skuId, locationId, qrCode, readAgain }: ChosenLocation): AppThunk<Promise<MappingOutcome>> =>
  async (dispatch, getState) => {
    const { Auth, Loader, RackManagementFlow } = getState();
    const { tid, storeId } = Auth;
    const outcome: MappingOutcome = { isMapped: false };

    let details = RackManagementFlow.selectedSkuLocationByQRCode;
    dispatch(addSelectedSkuLocationByQRCodeForRackManagement(null));
    if (!details || details.skuId !== skuId || details.location.locationId !== locationId) {
      const lookup = await lookUp(tid, storeId, qrCode ?? '', dispatch, (message) => {
        outcome.error = message || ERROR_TEXTS.FAILED_TO_FETCH_RACK_LOCATIONS_FOR_QR_CODE;
      });
      if (!lookup) return outcome;
      if (!lookup.storeLocation) return { ...outcome, error: TEXTS.STORE_MAP_FLOW.UNKNOWN_LOCATION_SCANNED };
      const found = pairWithSku(lookup, skuId, storeId, Loader.putAwayDefaultCapacity);
      if (found.isMapped) return { isMapped: true };
      details = found.details;
    }

    await fetchAddRackMappingLocationsDataApi(
      tid,
      dispatch,
      skuId,
      storeId,
      details,
      details.location.capacity || Loader.putAwayDefaultCapacity,
      details.location.rank,
      () => undefined,
      () => {
        outcome.isMapped = true;
      },
      (message) => {
        outcome.error = message;
      },
      false,
      readAgain,
    );
    return outcome;
  };
