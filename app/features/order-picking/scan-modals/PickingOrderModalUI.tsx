import { StyleSheet, View } from 'react-native';
import { ChooseVariant } from '@/components/reusable/ChooseVariant';
import { FullPageModal } from '@/components/reusable/FullPageModal';
import type { PickerOrderJob, PickingItem } from '@/orders/types';
import { IMEIScan } from '../imei/IMEIScan';
import { ManualEnterBarcode } from '../manual-entry/ManualEnterBarcode';
import { transformItemToIItemList } from '../pickingItemRules';
import { MultiQuantityInput } from './MultiQuantityInput';
import { ReviewScannedItem, type ReviewScannedItemProps } from './ReviewScannedItem';

interface PickingOrderModalUIProps {
  modalStateHandler: {
    showManualEnterModal: boolean;
    handleManualEnterModalClose: () => void;
    onItemSelectedFromList: (itemId: string) => void;
    itemList: readonly PickingItem[];
  };
  reviewScannedItemHandler: Omit<ReviewScannedItemProps, 'item'> & {
    showQuantityConfirmationModal: boolean;
    item: PickingItem | null;
  };
  variantPopupHandler: {
    variantPopupData: { show: boolean; itemList: readonly PickingItem[] };
    onChooseVariant: (index: number) => void;
    onResetVariant: () => void;
  };
  multiQuantityInputHandler: {
    multiQtyInputData: { show: boolean; item: PickingItem | null };
    onConfirmQuantityInput: () => void;
    orderJobId: string;
  };
  smartPhoneHandler: {
    smartPhoneFlowData: { show: boolean };
    onSubmitIMEI: (imeis: string[]) => void;
    onClose: () => void;
    isScanEnabled: boolean;
    isFocused: boolean;
    currentOrderJob?: PickerOrderJob;
  };
  isManagerRole: boolean;
}

/**
 * The pages over the picking screen on which an item is chosen, its units are counted and IMEIs are scanned;
 * one at a time.
 */
export function PickingOrderModalUI({
  modalStateHandler: { showManualEnterModal, handleManualEnterModalClose, onItemSelectedFromList, itemList },
  reviewScannedItemHandler: { showQuantityConfirmationModal, item, ...review },
  variantPopupHandler: { variantPopupData, onChooseVariant, onResetVariant },
  multiQuantityInputHandler: { multiQtyInputData, onConfirmQuantityInput, orderJobId },
  smartPhoneHandler: { smartPhoneFlowData, ...smartPhone },
  isManagerRole,
}: PickingOrderModalUIProps) {
  return (
    <>
      {showManualEnterModal && (
        <FullPageModal onClose={handleManualEnterModalClose} visible>
          <ManualEnterBarcode
            isManagerRole={isManagerRole}
            itemList={itemList}
            onClose={handleManualEnterModalClose}
            onSelectedTaskCTAClick={onItemSelectedFromList}
          />
        </FullPageModal>
      )}
      {showQuantityConfirmationModal && item && <ReviewScannedItem {...review} item={item} />}
      {variantPopupData.show && (
        <View style={StyleSheet.absoluteFill}>
          <ChooseVariant
            items={transformItemToIItemList(variantPopupData.itemList, isManagerRole)}
            onClose={onResetVariant}
            onSubmit={onChooseVariant}
            show
            showQuantity
          />
        </View>
      )}
      {multiQtyInputData.show && multiQtyInputData.item && (
        <MultiQuantityInput
          item={multiQtyInputData.item}
          onConfirm={onConfirmQuantityInput}
          orderJobId={orderJobId}
        />
      )}
      {smartPhoneFlowData.show && <IMEIScan {...smartPhone} />}
    </>
  );
}
