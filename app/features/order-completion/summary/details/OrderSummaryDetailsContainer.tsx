import { View } from 'react-native';
import type { PackagingBag } from '@/features/packaging/types';
import type { PickerOrderItem, PickerOrderJob, PickerOrderVersion } from '@/features/picking-home/types';
import { ORDER_SUMMARY_TEST_IDS } from '../../testIds';
import type { V1PackagingItem } from '../../types';

export interface OrderSummaryDetailsProps {
  currentOrder: PickerOrderJob;
  currentOrderId: string;
  vendorVerificationRequired: boolean;
  itemCount?: number;
  itemBill: number;
  packingCharges?: number;
  orderBill?: number;
  perishableItemCount: number;
  orderItems: readonly PickerOrderItem[];
  /** the bags that were scanned */
  packagingItems: readonly PackagingBag[];
  canEdit: boolean;
  onEditPackaging: () => void;
  showConfirmBill: boolean;
  billImages: readonly string[];
  locationMappingVersion?: PickerOrderVersion;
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

/** The scrolling body of the order summary. To come: its parts. */
export const OrderSummaryDetailsContainer = (_: OrderSummaryDetailsProps) => (
  <View testID={ORDER_SUMMARY_TEST_IDS.ORDER_SUMMARY_DETAILS_CONTAINER} />
);
