import type { InwardingScreenParams } from '@/core/navigation/routeParams';
import { useInwardingLoaderViewModel } from './useInwardingLoaderViewModel';
import { useLpnSummary } from './useLpnSummary';

/** What events say of the delivery that a loader has opened. */
export function useDeliveryDetails({
  jobId,
  orderGroupId,
  title,
  subtitle,
}: Pick<InwardingScreenParams, 'jobId' | 'orderGroupId' | 'title' | 'subtitle'>) {
  const { taskSummary } = useInwardingLoaderViewModel();
  const lpnSummary = useLpnSummary(jobId);
  return { taskSummary, lpnSummary, jobId, orderGroupId, manifest_no: title, invoice_date: subtitle };
}
