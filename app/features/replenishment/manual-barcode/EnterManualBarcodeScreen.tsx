import { Colors } from '@/components/theme/colors';
import { LightStatusBar } from '@/components/theme/LightStatusBar';
import { BatchDateType } from '@/core/texts/skuVocabulary';
import type { BasicSkuDetails } from '../types';
import { EnterManualCode } from './EnterManualCode';
import { useEnterManualBarcodeScreenViewController } from './useEnterManualBarcodeScreenViewController';

const renderSku = ({ name, image, variant, expiryDate }: BasicSkuDetails, isSelected: boolean) => (
  <EnterManualCode.ItemCard
    date={{ date: expiryDate, dateType: BatchDateType.EXPIRY }}
    imageUrl={image}
    isSelected={isSelected}
    title={name}
    variant={variant}
  />
);

/** For an item whose barcode can't be scanned. */
export function EnterManualBarcodeScreen() {
  const { sku, filterFunction, onBack, onConfirm } = useEnterManualBarcodeScreenViewController();
  return (
    <>
      <LightStatusBar color={Colors.WHITE} />
      <EnterManualCode.Root
        filterFunction={filterFunction}
        handleClose={onBack}
        list={sku}
        onConfirm={onConfirm}
        renderProp={renderSku}
      />
    </>
  );
}
