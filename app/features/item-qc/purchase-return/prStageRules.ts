import type { FinanceDetails } from '@/task-service/jobs/jobTypes';
import { PurchaseReturnStatus } from '@/task-service/tasks/taskVocabulary';

/** How far the back end is with a purchase return. Only `waiting` changes by itself. */
export type PRStage = 'waiting' | 'failed' | 'notRequired' | 'overThreshold' | 'printable';

export function getPRStage(finance?: FinanceDetails | null): PRStage {
  switch (finance?.purchase_return_status) {
    case PurchaseReturnStatus.PURCHASE_RETURN_STATUS_FAILED:
      return 'failed';
    case PurchaseReturnStatus.PURCHASE_RETURN_STATUS_NOT_REQUIRED:
      return 'notRequired';
    case PurchaseReturnStatus.PURCHASE_RETURN_STATUS_EXCEED_THRESHOLD_VALUE:
      return 'overThreshold';
    default:
      return finance?.purchase_return_invoice_link ? 'printable' : 'waiting';
  }
}
