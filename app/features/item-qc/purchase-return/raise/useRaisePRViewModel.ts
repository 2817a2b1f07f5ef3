import { useMemo } from 'react';
import { useDispatchWrapper, useSelectorWrapper } from '@/core/store/storeHooks';
import { InwardingSliceAction } from '@/features/inwarding/inwardingSlice';
import {
  addInvoiceDetailsForPRUpload,
  clearInvoiceDetailsForPRUpload,
  clearPRUploadMetadataByJobID,
  updateInvoiceDetailsForPRUpload,
} from '../prUploadReducer';

export function useRaisePRViewModel() {
  const dispatch = useDispatchWrapper();
  const invoiceDetailsForPRUpload = useSelectorWrapper(({ Jobs }) => Jobs.PRUploadInvoiceDetails);
  const PRUploadSelectedJobDetails = useSelectorWrapper(({ Jobs }) => Jobs.PRUploadSelectedJobDetails);
  const actions = useMemo(
    () => ({
      addInvoiceDetails: (...details: Parameters<typeof addInvoiceDetailsForPRUpload>) =>
        dispatch(addInvoiceDetailsForPRUpload(...details)),
      updateInvoiceDetails: (jobId: string, isPRUploadSkipped = false) =>
        dispatch(updateInvoiceDetailsForPRUpload(jobId, isPRUploadSkipped)),
      clearInvoiceDetails: (jobId: string) => dispatch(clearInvoiceDetailsForPRUpload(jobId)),
      clearPRUploadMetadata: (jobId: string) => dispatch(clearPRUploadMetadataByJobID(jobId)),
      clearOutInwardingState: () => dispatch(InwardingSliceAction.clearInwardingState()),
    }),
    [dispatch],
  );
  return { invoiceDetailsForPRUpload, PRUploadSelectedJobDetails, dispatch, ...actions };
}
