import { ReviewApprovalReason, ReviewState } from '@/core/texts/reviewVocabulary';
import type { ReviewOrder, ReviewSku } from './types';

const isPending = ({ reviewState }: { reviewState: ReviewState }) => reviewState === ReviewState.PENDING;

export const getPendingSkus = (order?: ReviewOrder) => order?.skus?.filter(isPending) ?? [];
export const getPendingBags = (order?: ReviewOrder) => order?.packagingSkus?.filter(isPending) ?? [];

/** How a manager settles an item: against the picker, after scanning it himself, or without anything to scan. */
export type ItemVerdict = 'rejected' | 'scanned' | 'unscanned';

/** The item as it goes back with the decision. */
export function decideSku(sku: ReviewSku, verdict: ItemVerdict, reason: string): ReviewSku {
  if (verdict === 'rejected') return { ...sku, reviewState: ReviewState.REJECTED };
  return {
    ...sku,
    reviewState: ReviewState.APPROVED,
    reason: verdict === 'scanned' ? reason || sku.reason : ReviewApprovalReason.MISSING_BARCODE,
  };
}

/** Whether a scan is the barcode that the picker reported. */
export const isReportedBarcode = ({ userScannedBarcode }: ReviewSku, scanned: string) =>
  Boolean(userScannedBarcode) && userScannedBarcode?.toLowerCase() === scanned.toLowerCase();
