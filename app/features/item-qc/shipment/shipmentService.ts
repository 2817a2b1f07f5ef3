import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { deliverAnswer } from '@/core/requests/deliverAnswer';
import type { AppThunk } from '@/core/store/store';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import type { ProcuredSkuDetails } from '@/task-service/racks/skuTypes';
import { getTaskItems } from '@/task-service/tasks/taskRecords';
import type { LoaderTask, LoaderTaskItem } from '@/task-service/tasks/taskTypes';
import { getEditableFields } from '../qcRules';
import { getMRPLookupForExpiry, getProcuredSkuDetails } from '../skuDetailsService';

const LOOKUP_TOAST_MS = 3000;

/** Asks how many units of the task's item the purchase order allows. */
export const fetchProcuredDetails =
  (task: LoaderTask, onDetails: (details?: ProcuredSkuDetails | null) => void): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const skuId = getTaskItems(task)[0]?.sku_id ?? '';
    const { tid } = getState().Auth;
    await deliverAnswer(getProcuredSkuDetails(tid, task.po_number ?? '', skuId, task.invoice_id ?? ''), {
      dispatch,
      needsData: true,
      onSuccess: ({ data }) => onDetails(data),
      onError: (message) => BottomSnackBar(message),
      failureText: ERROR_TEXTS.FAILED_TO_GET_PROCURED_SKU_DETAILS,
    });
  };

/** Asks for the MRPs of a batch's date. After a failure, the worker is told and `onMrps` gets `[]`. */
export const lookUpMrps =
  (batch: LoaderTaskItem, onMrps: (mrps: number[]) => void): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { sku_id, expiry_date, sp_type } = batch;
    if (!expiry_date || !sp_type) return;
    const failureText = getEditableFields(batch).is_expiry_date_editable
      ? ERROR_TEXTS.OOPS_SOMETHING_WENT_WRONG_MRP
      : ERROR_TEXTS.OOPS_SOMETHING_WENT_WRONG_TRY_AGAIN;
    const { tid, storeId } = getState().Auth;
    BottomSnackBar(ERROR_TEXTS.FETCHING_MRP, LOOKUP_TOAST_MS);
    const answer = await deliverAnswer(getMRPLookupForExpiry(tid, storeId, sku_id, expiry_date, sp_type), {
      dispatch,
      needsData: true,
      onSuccess: ({ data }) => {
        if (!data?.mrp?.length) BottomSnackBar(failureText);
      },
      onError: (message) => BottomSnackBar(message),
      failureText,
    });
    // Not in a callback: none runs after HTTP 403, and the form would wait for the MRPs for ever.
    onMrps(answer ? (answer.data?.mrp ?? []) : []);
  };
