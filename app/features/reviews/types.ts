import type { ReviewIssueType, ReviewState } from '@/core/texts/reviewVocabulary';
import type { PackagingContainerType, PackagingSubContainerType } from '@/features/packaging/types';

export interface ReviewOrderDetails {
  /** The review record's own id. */
  id: number | string;
  orderId: string;
  storeId?: string;
  pickerName?: string;
  createdAt: number | string;
  containsPerishableItems?: boolean;
}

export interface ReviewSku {
  skuId: string;
  issueType: ReviewIssueType;
  reviewState: ReviewState;
  reason?: string;
  /** For a barcode issue: what the picker scanned. */
  userScannedBarcode?: string;
  itemData: {
    skuId: string;
    name?: string;
    description?: string;
    variant?: string;
    totalQuantity?: number;
    expiryDate?: string;
    barcode?: string[];
    images?: string[];
    price?: number;
    perishable?: boolean;
    primaryLocation?: { locationId?: string; locationQrCode?: string };
  };
}

export interface PackagingReviewSku {
  id: number | string;
  skuId: string;
  reviewState: ReviewState;
  reason?: string;
  itemData: {
    images?: string[];
    quantity?: number;
    packagingContainerType?: PackagingContainerType;
    packagingContainerSubType?: PackagingSubContainerType;
  };
}

/** One order with reviews. A queue's answer fills the list or record of its own kind. */
export interface ReviewOrder {
  /** Goes back unchanged with every decision. */
  orderDetails: ReviewOrderDetails;
  skus?: ReviewSku[];
  packagingSkus?: PackagingReviewSku[];
  imageUploadIssueDetails?: { status: ReviewState };
}

/** Orders in each queue; a missing field counts as 0. */
export interface ReviewOrdersCount {
  count?: number;
  imageUploadIssueCount?: number;
  removePackagingIssueCount?: number;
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
