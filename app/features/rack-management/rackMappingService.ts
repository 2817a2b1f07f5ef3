import { randomUUID } from 'expo-crypto';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { encodeValue } from '@/core/network/address';
import { POST_RACK_MANAGEMENT_INVENTORY_MOVEMENT } from '@/core/network/endpoints';
import { isRequestFailed, isStatusSuccess } from '@/core/network/networkModule';
import { type ApiResponse, HTTPMethod } from '@/core/network/networkTypes';
import { deliverAnswer, type OnError } from '@/core/requests/deliverAnswer';
import { sendChange } from '@/core/requests/sendChange';
import type { AppDispatch } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { sumOver } from '@/core/utils/sumOver';
import { changeMapping, getRackLocationsBySkuIdV2, send } from '@/task-service/racks/rackLocationService';
import type {
  InventoryMovementRequest,
  InventoryMovementResponse,
  RemoveRackMappingRequest,
} from '@/task-service/racks/rackLocationTypes';
import { getSkuWithLocationAndDynamicShelfLifeFetailsDataFromBarcode } from '@/task-service/racks/skuLookupService';
import type { SkuInfo } from '@/task-service/racks/skuTypes';
import { convertDynamicShelfLifeSkuToSkuInfo } from './rackManagementRules';

const postInventoryMovement = (tid: string, storeId: string, body: InventoryMovementRequest) =>
  send<unknown, InventoryMovementResponse>(
    tid,
    HTTPMethod.POST,
    `${POST_RACK_MANAGEMENT_INVENTORY_MOVEMENT}${encodeValue(storeId)}`,
    { body },
  );

/**
 * Moves batches out of a bin. `visit` identifies what is sent from one visit of the screen. The same batches sent again
 * keep their identifier, so that they are moved once, and the answer tells what stays behind.
 */
export function moveInventory(
  tid: string,
  storeId: string,
  visit: string,
  movement: Omit<InventoryMovementRequest, 'identifier'>,
) {
  const { skuId, inventoryMovementInfo: wanted } = movement;
  const from = wanted[0]?.oldLocation ?? '';
  return sendChange<
    ApiResponse<unknown, InventoryMovementResponse>,
    { visit: string; body: InventoryMovementRequest }
  >({
    record: `${skuId} out of ${from}`,
    wanted: { visit, body: { ...movement, identifier: visit } },
    send: ({ body }) => postInventoryMovement(tid, storeId, body),
    async findOutcome(sent) {
      const answer = await getRackLocationsBySkuIdV2(tid, storeId, skuId, { retry: false });
      const earlier = sent.body.inventoryMovementInfo;
      if (JSON.stringify(earlier) === JSON.stringify(wanted)) return { answer, isDone: false, next: sent };
      // The back end must not take other batches for the first.
      const next = { visit, body: { ...movement, identifier: randomUUID() } };
      const findBatch = (bin: string, expiry: string) =>
        answer.data.data?.locationDetails?.locationMappings
          ?.find(({ locationId }) => locationId === bin)
          ?.batches?.find((batch) => batch.expiry === expiry);
      // Pickers change batches too, but nothing comes to the other bin by that.
      const isMoved = earlier.every(
        ({ oldLocation, newLocation, oldExpiry, version }) =>
          findBatch(oldLocation, oldExpiry)?.version !== version && findBatch(newLocation, oldExpiry),
      );
      const moved = sumOver(
        earlier,
        (one) => one.quantityToBeMoved - (findBatch(from, one.oldExpiry)?.units ?? 0),
      );
      // Whoever has opened the screen anew has seen what was moved.
      const isDone = isStatusSuccess(answer) && isMoved && sent.visit === visit;
      return { answer, isDone, booked: `${moved} ${moved === 1 ? 'unit' : 'units'}`, next };
    },
  });
}

export function removeRackLocation(tid: string, storeId: string, skuId: string, locationId: string) {
  const body: RemoveRackMappingRequest = {
    skuId,
    locationId,
    storeId: String(storeId),
    flow: 'ChangeLocationWorkflow',
  };
  return changeMapping(tid, body);
}

export const fetchSkuWithBarcodeForRackMapping = (
  tid: string,
  barcode: string,
  dispatch: AppDispatch,
  onSkus: (skus: SkuInfo[]) => void,
  setScanEnabled: (isEnabled: boolean) => void,
  setShowVariants: (isShown: boolean) => void,
  onSingleSku: (sku: SkuInfo) => void,
  onNoSku: (barcode: string) => void,
  onError?: OnError,
) =>
  deliverAnswer(getSkuWithLocationAndDynamicShelfLifeFetailsDataFromBarcode(tid, barcode), {
    dispatch,
    onSuccess: ({ data }) => {
      setScanEnabled(false);
      const skus = (data?.skus ?? []).map(convertDynamicShelfLifeSkuToSkuInfo);
      const [first] = skus;
      if (!first) {
        onNoSku(barcode);
        return;
      }
      onSkus(skus);
      if (skus.length === 1) onSingleSku(first);
      else setShowVariants(true);
    },
    onError: (message, answer) => {
      if (isRequestFailed(answer)) {
        BottomSnackBar(message || ERROR_TEXTS.SOMETHING_WENT_WRONG);
        return;
      }
      setScanEnabled(false);
      onSkus([]);
      onNoSku(barcode);
      onError?.(message, answer);
    },
    failureText: '',
  });

export const fetchRemoveRackMappingLocationsDataApi = (
  tid: string,
  dispatch: AppDispatch,
  skuId: string,
  storeId: string,
  locationId: string,
  setLoading: (isLoading: boolean) => void,
  onSuccess: () => void,
  onError?: () => void,
) =>
  deliverAnswer(
    removeRackLocation(tid, storeId, skuId, locationId).finally(() => setLoading(false)),
    {
      dispatch,
      onSuccess: () => onSuccess(),
      onError: () => onError?.(),
      showToast: ERROR_TEXTS.FAILED_TO_REMOVE_RACK_LOCATION,
    },
  );
