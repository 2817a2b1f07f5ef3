import type { PackagingBag } from '@/orders/packaging/types';
import type { PickerOrderItem, PickerOrderVersion } from '@/orders/types';
import { DialogTypes, type V1PackagingItem } from '../types';

/** What the body of the summary shows of an order, and what it calls. */
export interface SummaryDetails {
  currentOrderId: string;
  vendorVerificationRequired: boolean;
  itemCount?: number;
  itemBill: number;
  packingCharges?: number;
  orderBill?: number;
  perishableItemCount: number;
  orderItems: readonly PickerOrderItem[];
  /** The bags that were scanned. */
  packagingItems: readonly PackagingBag[];
  canEdit: boolean;
  onEditPackaging: () => void;
  showConfirmBill: boolean;
  billImages: readonly string[];
  locationMappingVersion?: PickerOrderVersion | null;
  onAddBill: () => void;
  /** The bill was printed and its number is to be typed. */
  billGeneration: boolean;
  billGenerated: string;
  setBillGenerated: (text: string) => void;
  billGenerationFailed: boolean;
  markForDeliveryPopup: boolean;
  closeMarkOrderForDeliveryPopup: () => void;
  showV1Packaging: boolean;
  selectedV1Packaging: readonly V1PackagingItem[];
  openPickedV1PackagingDialog: (item?: V1PackagingItem) => void;
  updateV1PackagingAction: (item: V1PackagingItem, oldItem: V1PackagingItem) => void;
  deleteV1PackagingAction: (item: V1PackagingItem) => void;
}

/** The one next step of an order, as the action bar shows it. */
export interface OrderActionContent {
  /** The button's label, or the warning. */
  title: string;
  defaultColor?: string;
  disabled?: boolean;
  onPress?: () => void;
  /** A text in place of the button. */
  isWarning?: boolean;

  // Which button an order has that waits for its delivery partner. It is always enabled.
  showEnterOTP?: boolean;
  showBillConfirm?: boolean;
}

/** The dialog in the summary's sheet. With `isVisible` false it stays there, out of sight. */
export interface SummarySheet {
  type: DialogTypes;
  attributes: {
    isVisible: boolean;
    /** Where to place the order. */
    pigeonHoleNumber?: string;
    /** The packaging to replace. Absent when one is added. */
    selectedV1PackagingItem?: V1PackagingItem;
    isNewPackaging?: boolean;
  };
}

export const CLOSED_SHEET: SummarySheet = { type: DialogTypes.NONE, attributes: { isVisible: false } };

export type SetBottomSheet = (sheet: SummarySheet) => void;

/** What was typed into the bill confirmation. */
export interface BillState {
  billAmount: string;
  billNumber: string;
}

/** What the dialogs call. They only collect input. */
export interface DialogActions {
  billState: BillState;
  onChangeTextBill: (bill: BillState) => void;
  /** The worker has confirmed or rejected the bill, and the outcome isn't known yet. */
  isSettlingBill: boolean;
  confirmBill: () => void;
  rejectBill: () => void;
  confirmPickup: (otp: string) => void;
  onUpdateBillNumber: (billNumber: string) => void;
  isSavingBill: boolean;
  onCloseSheet: () => void;
  onPlaceOrderInPigeonHole: () => void;
  updateV1Packaging: (item: V1PackagingItem, oldItem?: V1PackagingItem) => void;
  unselectedV1PackagingItems: readonly V1PackagingItem[];
}
