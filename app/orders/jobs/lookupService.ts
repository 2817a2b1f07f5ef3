import { isRequestFailed } from '@/core/network/networkModule';
import type { OnBody, OnError } from '@/core/requests/deliverAnswer';
import type { AppDispatch, AppThunk } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { format } from '@/core/utils/stringUtils';
import {
  getSkuWithLocationAndDynamicShelfLifeFetailsDataFromBarcode,
  type SkuLookupOptions,
} from '@/task-service/racks/skuLookupService';
import type { DynamicShelfLifeSku } from '@/task-service/racks/skuTypes';
import { deliverPickerAnswer } from '../pickerRequest';

/** The SKUs that carry a scanned barcode; more than one for a product with variants. */
export const GetSKUDetailsByBarode = (
  dispatch: AppDispatch,
  tid: string,
  onSuccess: OnBody<{ skus?: DynamicShelfLifeSku[] | null }>,
  onError?: OnError,
  barcode = '',
  options?: SkuLookupOptions,
) =>
  deliverPickerAnswer(getSkuWithLocationAndDynamicShelfLifeFetailsDataFromBarcode(tid, barcode, options), {
    dispatch,
    onSuccess,
    onError,
    showToast: true,
  });

/** Looks up the SKUs that carry a barcode. `onSuccess` gets at least one: finding none is an error. */
export const findSkusByBarcode =
  (
    barcode: string,
    onSuccess: (skus: DynamicShelfLifeSku[]) => void,
    /** `hasFailed`: no answer came or the server failed, so the barcode may well be right. */
    onError: (message: string, hasFailed: boolean) => void,
  ): AppThunk<Promise<unknown>> =>
  (dispatch, getState) =>
    GetSKUDetailsByBarode(
      dispatch,
      getState().Auth.tid,
      ({ data }) => {
        if (data?.skus?.length) onSuccess(data.skus);
        else onError(format(ERROR_TEXTS.NO_SKU_RELATED_TO_BARCODE, barcode), false);
      },
      (message, answer) => onError(message, isRequestFailed(answer)),
      barcode,
    );
