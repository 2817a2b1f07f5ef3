import type { ReviewState } from '@/core/texts/reviewVocabulary';

export const PackagingContainerType = {
  /** The compostable single-use bag. */
  NORMAL_CONTAINER: 'NORMAL_CONTAINER',
  /** A bag that the store tracks one by one. With the sub type `ICE_BOX` it is an ice bag. */
  REUSABLE_CONTAINER: 'REUSABLE_CONTAINER',
  GIFT_BAG: 'GIFT_BAG',
  QR_STICKER: 'QR_STICKER',
} as const;
export type PackagingContainerType = (typeof PackagingContainerType)[keyof typeof PackagingContainerType];

export const PackagingSubContainerType = { NORMAL: 'NORMAL', ICE_BOX: 'ICE_BOX' } as const;
export type PackagingSubContainerType =
  (typeof PackagingSubContainerType)[keyof typeof PackagingSubContainerType];

/** The mode of the packaging screen. */
export const PackagingUIType = {
  DEFAULT: 'DEFAULT',
  COMPOSTABLE: 'COMPOSTABLE',
  REUSABLE_V_1_2: 'REUSABLE_V_1_2',
} as const;
export type PackagingUIType = (typeof PackagingUIType)[keyof typeof PackagingUIType];

/** The app stores only INIT and CONFIRMED. REMOVED makes `updateItemInStorage` delete a scanned bag. */
export const IPackagingItemState = {
  CONFIRMED: 'CONFIRMED',
  REPLACED: 'REPLACED',
  REMOVED: 'REMOVED',
  INIT: 'INIT',
  REPORTED: 'REPORTED',
} as const;
export type IPackagingItemState = (typeof IPackagingItemState)[keyof typeof IPackagingItemState];

/** What an entry of the update-items request is about. */
export const EItemType = { SELLABLE_ITEM: 'SELLABLE_ITEM', PACKAGING_ITEM: 'PACKAGING_ITEM' } as const;
export type EItemType = (typeof EItemType)[keyof typeof EItemType];

export const ERROR_POPUP_TYPE = {
  ATLEAST_ONE_BAG_REQUIRED: 'ATLEAST_ONE_BAG_REQUIRED',
  WRONG_SCAN: 'WRONG_SCAN',
} as const;
export type ERROR_POPUP_TYPE = (typeof ERROR_POPUP_TYPE)[keyof typeof ERROR_POPUP_TYPE];

export const ESELECTEDT_BAGS = { ALL: 'ALL', PROCESSED: 'PROCESSED', UNPROCESSED: 'UNPROCESSED' } as const;
export type ESELECTEDT_BAGS = (typeof ESELECTEDT_BAGS)[keyof typeof ESELECTEDT_BAGS];

/** The printed QR code of one bag. */
export interface BagLpn {
  lpn?: string | null;
  locationId?: string | null;
}

/**
 * A bag or sticker that is recommended for an order or was scanned for it, or a kind that the store has.
 * Scanning never changes a recommended record: it appends a processed copy, and undoing the scan deletes that
 * copy.
 */
export interface PackagingBag {
  skuId?: string | null;
  spinId?: string | null;
  packagingContainerType?: PackagingContainerType | null;
  packagingContainerSubType?: PackagingSubContainerType | null;
  /** Material and size, such as "Bag-M". */
  packagingMaterialType?: string | null;
  /** A code that begins with one of these, in any letter case, belongs to a bag of this kind. */
  itemQrPrefixes?: string[] | null;
  quantity?: number | null;
  images?: string[] | null;
  locationId?: string | null;
  qrCode?: string | null;

  // Set by the app when the lists are prepared and as bags are scanned
  /** Identifies the record within its list. */
  id?: number | null;
  state?: IPackagingItemState | null;
  itemProcessed?: boolean | null;
  /** The scanned code, as received. */
  lpnDetailsList?: BagLpn[] | null;

  // The manager's review of a request to leave the bag out
  reviewState?: ReviewState | null;
  reason?: string | null;

  /** How many of them the store has. Only lists made for analytics tell it. */
  availableQuantity?: number | null;
}

/** A bag kind that was packed for an order, with the codes of its bags. */
export interface PickedPackaging {
  skuId: string;
  lpnDetailsList?: BagLpn[] | null;
}

export interface PackagingLists {
  packagingRecommendations?: PackagingBag[] | null;
  packagingInventory?: PackagingBag[] | null;
}

/** The packaging of one order, kept with its progress. */
export interface OrderPackagingDetails {
  packagingRecommendations?: PackagingBag[];
  packagingInventory?: PackagingBag[];
  /** Once true it stays true. */
  smartPackagingEnabled?: boolean;
  packagingUIType?: PackagingUIType;
  isNoBillEnabled?: boolean;
  /** Gift bags are packed for it. */
  hasGiftBags?: boolean;
  isPharmacyOrder?: boolean;
  totalUnits?: number;
  /** Bags of which nobody knows whether the back end counts them to the order: an answer is missing. */
  bagsInDoubt?: BagInDoubt[];
  /** True under the order's own id once it may be packed without reusable and ice bags. */
  skipReusablePackaging?: Record<string, boolean>;
}

export interface PackagingScanMatch {
  isDuplicateQrScanned: boolean;
  matchedItem?: PackagingBag;
  isItemFromInventory: boolean;
}

/** One entry of the request that records an order's bags. */
export interface PackagingUpdateItem {
  itemType: typeof EItemType.PACKAGING_ITEM;
  itemId?: string;
  isRemoved: false;
  pickedQty?: number;
  isAltAvl: false;
  altItemDetail: null;
  objectExpiryDate: '';
  locationId?: string;
  qrCode?: string;
  lpnDetailsList?: BagLpn[];
  packagingContainerType?: PackagingContainerType;
  packagingContainerSubType?: PackagingSubContainerType;
  spinId?: string;
}

export interface ReportBagUnavailableRequest {
  id: string;
  issueType: 'REMOVE_PACKAGING_BAG';
  skuId: string;
}

export interface PackagingSkuReview {
  skuId: string;
  reviewState: ReviewState;
  reason?: string | null;
}

/** Gives a tracked bag to an order. */
export interface AssetIssueRequest {
  lpn: string;
  spinId: string;
  orderId: string;
  packagingContainerType: string;
  packagingContainerSubType: string;
}

export interface BagInDoubt extends AssetIssueRequest {
  /** The order had the bag, and was to give it back. */
  isGivenBack?: boolean;
}

/** Gives a tracked bag back to the store. */
export interface AssetReturnRequest {
  lpn: string;
  spinId: string;
  storeId: string;
}

/** The manager's reviews of the bags that a picker wants to leave out. */
export interface PackagingReviewStatus {
  packagingSkus?: PackagingSkuReview[] | null;
}
