import type { ReviewIssueType, ReviewState } from '@/core/texts/reviewVocabulary';
import type { PackagingContainerType, PackagingSubContainerType } from '@/orders/packaging/types';

export interface ReviewOrderDetails {
  /** The review record's own id. */
  id: number | string;
  orderId: string;
  storeId?: string | null;
  pickerName?: string | null;
  createdAt: number | string;
  containsPerishableItems?: boolean | null;
}

export interface ReviewSku {
  skuId: string;
  issueType: ReviewIssueType;
  reviewState: ReviewState;
  reason?: string | null;
  /** For a barcode issue: what the picker scanned. */
  userScannedBarcode?: string | null;
  itemData: {
    skuId: string;
    name?: string | null;
    description?: string | null;
    variant?: string | null;
    totalQuantity?: number | null;
    expiryDate?: string | null;
    barcode?: string[] | null;
    images?: string[] | null;
    price?: number | null;
    perishable?: boolean | null;
    primaryLocation?: { locationId?: string | null; locationQrCode?: string | null } | null;
  };
}

export interface PackagingReviewSku {
  id: number | string;
  skuId: string;
  reviewState: ReviewState;
  reason?: string | null;
  itemData: {
    images?: string[] | null;
    quantity?: number | null;
    packagingContainerType?: PackagingContainerType | null;
    packagingContainerSubType?: PackagingSubContainerType | null;
  };
}

/** An order in one of the manager's review queues. Each queue fills only the field of its own kind. */
export interface ReviewOrder {
  /** Goes back unchanged with every decision. */
  orderDetails: ReviewOrderDetails;
  skus?: ReviewSku[] | null;
  packagingSkus?: PackagingReviewSku[] | null;
  imageUploadIssueDetails?: { status: ReviewState } | null;
}

/** Orders in each queue; a missing field counts as 0. */
export interface ReviewOrdersCount {
  count?: number | null;
  imageUploadIssueCount?: number | null;
  removePackagingIssueCount?: number | null;
}

type Decision = typeof ReviewState.APPROVED | typeof ReviewState.REJECTED;

export type ReviewDecisionRequest = { orderDetails: ReviewOrderDetails } & (
  | { sku: ReviewSku }
  | {
      imageUploadIssueDetails: { status: Decision };
      issueType: typeof ReviewIssueType.IMAGE_UPLOAD;
    }
  | {
      packagingSku: Pick<PackagingReviewSku, 'id' | 'skuId'> & { reason: string; reviewState: Decision };
      issueType: typeof ReviewIssueType.REMOVE_PACKAGING_BAG;
    }
);
