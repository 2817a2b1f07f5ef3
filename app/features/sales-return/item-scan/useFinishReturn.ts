import { BottomSnackBar } from '@/components/theme/BottomSnackBar';
import { Colors } from '@/components/theme/colors';
import { NR_EVENT_NAMES } from '@/core/logging/monitorEventNames';
import { useRequest } from '@/core/requests/useRequest';
import { FINISH_SALES_RETURN, ObjectNames } from '../analytics';
import { recordReturnFailure } from '../salesReturnEvents';
import { TEXTS } from '../texts';
import { BOTTOM_HIDING_TIME_FOR_SR, type SalesReturnItem } from '../types';
import { useSREPickingModel } from '../useSREPickingModel';
import { createScanEvents } from './scanEvents';
import { useSalesReturnPickingModel } from './useSalesReturnPickingModel';

interface Return {
  orderId: string;
  /** Absent if the return has no job of its own and is recorded with the order. */
  returnJobId?: string;
  version: number | string;
  confirmed: SalesReturnItem[];
  onFinished: () => void;
}

const showFailure = (message: string) =>
  BottomSnackBar(message || TEXTS.SOMETHING_WENT_WRONG, BOTTOM_HIDING_TIME_FOR_SR, Colors.ERROR_RED);

/** Ends a return: hands in the scanned items with the order, or completes the return job. */
export function useFinishReturn({ orderId, returnJobId, version, confirmed, onFinished }: Return) {
  const { patchSalesReturn, mobile } = useSalesReturnPickingModel();
  const { completeSalesReturn, getJobsForSRE } = useSREPickingModel();
  const { logClick } = createScanEvents(orderId);
  const showSuccess = () => {
    BottomSnackBar(TEXTS.SALES_RETURN_SUCCESS_MESSAGE, BOTTOM_HIDING_TIME_FOR_SR, Colors.GREEN_10);
    onFinished();
  };

  const handIn = useRequest((live) => {
    const scannedItemList = confirmed.map(({ itemId, itemData }) => ({
      skuId: itemId,
      itemName: itemData.name,
      price: Number(itemData.storePrice) || 0,
      itemQty: itemData.quantity,
      variant: itemData.variant,
    }));
    return patchSalesReturn(
      orderId,
      () => {
        logClick(ObjectNames.SALES_RETURN_SUCCESS, { data: scannedItemList, mobile });
        live(showSuccess)();
        getJobsForSRE();
      },
      (message) => {
        recordReturnFailure(NR_EVENT_NAMES.SRE_OLD_FLOW_FINISH_JOB_FAILURE, {
          data: { scannedItemList, orderId },
        });
        live(showFailure)(message);
        // The return may have been recorded all the same.
        getJobsForSRE();
      },
      { scannedItemList },
    );
  });

  const complete = useRequest((live, jobId: string) => {
    const logEnd = (SR_completed: string, Error_message: string | null) =>
      logClick(ObjectNames.FINISH_SALES_RETURN, { scannedList: confirmed, SR_completed, Error_message });
    return completeSalesReturn(
      jobId,
      () => {
        logEnd(FINISH_SALES_RETURN.SUCCESS, null);
        live(showSuccess)();
      },
      (message) => {
        logEnd(FINISH_SALES_RETURN.FAILED, message);
        recordReturnFailure(NR_EVENT_NAMES.SRE_NEW_FLOW_FINISH_JOB_FAILURE, {
          data: { scannedItemList: confirmed, orderId, inwardingJobId: jobId, version },
        });
        live(showFailure)(message);
      },
      version,
    );
  });

  return {
    completeSalesReturnHandler: () => (returnJobId === undefined ? handIn.run() : complete.run(returnJobId)),
    isHandingIn: handIn.isLoading,
    isCompleting: complete.isLoading,
  };
}
