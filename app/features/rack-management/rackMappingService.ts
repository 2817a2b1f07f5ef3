import { randomUUID } from 'expo-crypto';
import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { encodeValue } from '@/core/network/address';
import { POST_RACK_MANAGEMENT_INVENTORY_MOVEMENT } from '@/core/network/endpoints';
import { isRequestFailed } from '@/core/network/networkModule';
import { HTTPMethod } from '@/core/network/networkTypes';
import { deliverAnswer, type OnError } from '@/core/requests/deliverAnswer';
import type { AppDispatch } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { changeMapping, send } from '@/task-service/racks/rackLocationService';
import type {
  InventoryMovementRequest,
  InventoryMovementResponse,
  RemoveRackMappingRequest,
} from '@/task-service/racks/rackLocationTypes';
import { getSkuWithLocationAndDynamicShelfLifeFetailsDataFromBarcode } from '@/task-service/racks/skuLookupService';
import type { SkuInfo } from '@/task-service/racks/skuTypes';
import { convertDynamicShelfLifeSkuToSkuInfo } from './rackManagementRules';

/** Sent once: a movement that got no answer may have happened. */
export const postInventoryMovement = (tid: string, storeId: string, body: InventoryMovementRequest) =>
  send<unknown, InventoryMovementResponse>(
    tid,
    HTTPMethod.POST,
    `${POST_RACK_MANAGEMENT_INVENTORY_MOVEMENT}${encodeValue(storeId)}`,
    { body },
  );

/**
 * Moves batches, as often as the worker tries. A try that got no answer may have moved them: the same batches keep their
 * identifier and are moved once. Others are another movement, which the back end must not take for the first.
 */
export function createMovement(identifier: string) {
  let current = identifier;
  let unanswered: string | undefined;
  return async (tid: string, storeId: string, movement: Omit<InventoryMovementRequest, 'identifier'>) => {
    const content = JSON.stringify(movement);
    if (unanswered && unanswered !== content) {
      current = randomUUID();
      unanswered = undefined;
    }
    const answer = await postInventoryMovement(tid, storeId, { ...movement, identifier: current });
    if (isRequestFailed(answer)) unanswered = content;
    return answer;
  };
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
      onError: (_message, { status }) => {
        if (!status) BottomSnackBar(ERROR_TEXTS.FAILED_TO_REMOVE_RACK_LOCATION);
        onError?.();
      },
      showToast: true,
    },
  );
