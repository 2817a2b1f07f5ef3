import { ReviewApprovalReason, ReviewIssueType, ReviewState } from '@/core/texts/reviewVocabulary';
import { TEXTS } from '@/core/texts/texts';
import { isQrStickerPackaging, isSubBagTypeNormal, type MaybeBag } from '@/orders/packaging/bagRules';
import type { SkuInfo } from '@/task-service/racks/skuTypes';
import { sortByTime } from '@/task-service/tasks/sortRules';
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
  userScannedBarcode?.toLowerCase() === scanned.toLowerCase();

/** What the manager's reviews call a bag. */
export function getBagTitleName(bag: MaybeBag) {
  const { QR_STICKER, REUSABLE_BAG, ICE_BAG } = TEXTS.PACKAGING_REVIEWS_FLOW;
  if (isQrStickerPackaging(bag)) return QR_STICKER;
  return isSubBagTypeNormal(bag) ? REUSABLE_BAG : ICE_BAG;
}

export const convertItemReviewSkuToSkuInfo = ({ itemData }: ReviewSku): SkuInfo => ({
  sku_id: itemData.skuId,
  name: itemData.name ?? '',
  description: itemData.description,
  variant: itemData.variant ?? '',
  total_quantity: itemData.totalQuantity,
  expiry_date: itemData.expiryDate ?? '',
  barcode: itemData.barcode,
  images: itemData.images,
  price: itemData.price,
  perishable: itemData.perishable,
  primary_location: {
    location_id: itemData.primaryLocation?.locationId ?? '',
    location_qr_code: itemData.primaryLocation?.locationQrCode ?? '',
  },
});

export const sortItemForReviews = <Review extends { orderDetails?: { createdAt?: string | number } }>(
  reviews: readonly Review[],
  ascending: boolean,
): Review[] => sortByTime(reviews, (review) => review.orderDetails?.createdAt, ascending ? 1 : -1);

export interface ReviewCountByIssueType {
  imageUploadIssueCount: number;
  itemReviewCount: number;
  removePackagingIssueCount: number;
}

/** All counts but that of the given issue type are 0. */
export const getReviewCountBasedOnIssueType = (
  reviews: readonly unknown[],
  issueType: string | undefined,
): ReviewCountByIssueType => {
  const isImageUpload = issueType === ReviewIssueType.IMAGE_UPLOAD;
  const isPackaging = issueType === ReviewIssueType.REMOVE_PACKAGING_BAG;
  return {
    imageUploadIssueCount: isImageUpload ? reviews.length : 0,
    itemReviewCount: isImageUpload || isPackaging ? 0 : reviews.length,
    removePackagingIssueCount: isPackaging ? reviews.length : 0,
  };
};
