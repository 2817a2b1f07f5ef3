import { useState } from 'react';
import type { PickingItem } from '@/orders/types';
import { findByBarcodeTail } from './barcodeTailRules';
import { ManualQRCode } from './ManualQRCode';

interface ManualEnterBarcodeProps {
  itemList: readonly PickingItem[];
  onSelectedTaskCTAClick: (itemId: string) => void;
  onClose: () => void;
  isManagerRole: boolean;
}

/** Finds an item by the last digits of its barcode, for a label that can't be scanned. */
export function ManualEnterBarcode({ itemList, onSelectedTaskCTAClick, ...props }: ManualEnterBarcodeProps) {
  const [filteredItems, setFilteredItems] = useState<readonly PickingItem[]>([]);
  const updateFilteredItemsBySearch = (text: string) => setFilteredItems(findByBarcodeTail(itemList, text));
  const handleSelectItem = (itemId: string) => {
    setFilteredItems([]);
    onSelectedTaskCTAClick(itemId);
  };
  return (
    <ManualQRCode
      {...props}
      filteredItems={filteredItems}
      onInputHandler={updateFilteredItemsBySearch}
      onSelectedTaskCTAClick={handleSelectItem}
      showQuantity
    />
  );
}
