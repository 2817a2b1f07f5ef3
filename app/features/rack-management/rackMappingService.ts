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
import { changeMapping, getRackLocationsBySkuIdV2, send } from '@/task-service/racks/rackLocationService';
import type {
  InventoryMovementRequest,
  InventoryMovementResponse,
  RemoveRackMappingRequest,
} from '@/task-service/racks/rackLocationTypes';
import { getSkuWithLocationAndDynamicShelfLifeFetailsDataFromBarcode } from '@/task-service/racks/skuLookupService';
import type { SkuInfo } from '@/task-service/racks/skuTypes';
import { countUnitsAt } from './movement/movementRules';
import { convertDynamicShelfLifeSkuToSkuInfo } from './rackManagementRules';

const postInventoryMovement = (tid: string, storeId: string, body: InventoryMovementRequest) =>
  send<unknown, InventoryMovementResponse>(
    tid,
    HTTPMethod.POST,
    `${POST_RACK_MANAGEMENT_INVENTORY_MOVEMENT}${encodeValue(storeId)}`,
    { body },
  );

/** How many units of the item the two bins of a movement hold. */
interface UnitsInBins {
  from: number;
  to: number;
}

/**
 * Moves batches out of a bin. `visit` identifies a visit of the screen; `before` is what both bins held when
 * they were last read. The same batches sent again keep their identifier. So they are moved only once, and
 * the answer still tells what stays behind.
 */
export function moveInventory(
  tid: string,
  storeId: string,
  visit: string,
  movement: Omit<InventoryMovementRequest, 'identifier'>,
  before: UnitsInBins,
) {
  const { skuId, inventoryMovementInfo: wanted } = movement;
  const { oldLocation: from = '', newLocation: to = '' } = wanted[0] ?? {};
  return sendChange<
    ApiResponse<unknown, InventoryMovementResponse>,
    { visit: string; body: InventoryMovementRequest; before: UnitsInBins }
  >({
    record: `${skuId} out of ${from}`,
    wanted: { visit, body: { ...movement, identifier: visit }, before },
    send: ({ body }) => postInventoryMovement(tid, storeId, body),
    async findOutcome(sent) {
      const answer = await getRackLocationsBySkuIdV2(tid, storeId, skuId, { retry: false });
      if (JSON.stringify(sent.body.inventoryMovementInfo) === JSON.stringify(wanted)) {
        return { answer, isDone: false, next: sent };
      }
      // Other batches need an identifier of their own, or the back end would take them for a repetition.
      const next = { visit, body: { ...movement, identifier: randomUUID() }, before };
      // A manager who has opened the screen anew has seen what was moved, and wants to move more.
      if (!isStatusSuccess(answer) || sent.visit !== visit) return { answer, isDone: false, next };
      const gone = sent.before.from - countUnitsAt(answer.data.data, from);
      const come = countUnitsAt(answer.data.data, to) - sent.before.to;
      // A movement changes both bins. If one is unchanged, nothing was moved.
      if (gone === 0 || come === 0) return { answer, isDone: false, next };
      if (gone === come && come > 0) {
        return { answer, isDone: true, booked: `${come} ${come === 1 ? 'unit' : 'units'}` };
      }
      // Others, such as pickers, have changed the bins too, so nobody knows whether the movement arrived.
      // Status 0 counts as a lost answer: the manager has to look.
      return { answer: { ...answer, status: 0, data: {} }, isDone: false };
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
