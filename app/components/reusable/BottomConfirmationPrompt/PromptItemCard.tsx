import type { StyleProp, ViewStyle } from 'react-native';
import { isFreebieItem } from '@/features/loader/qc/qcRules';
import { getFormattedSkuId } from '@/features/loader/tasks/taskRules';
import type { LoaderTaskItem } from '@/features/loader/tasks/taskTypes';
import { ItemDetailsCard, type ItemDetailsCardProps } from '../ItemDetailsCard';
import { styles } from './BottomConfirmationPrompt.styles';

export interface PromptItemCardProps {
  item: LoaderTaskItem & { copyFromSkuId?: string };
  totalQtyLeft?: number | null;
  /** Shown in place of `totalQtyLeft`. */
  selectedQty?: number;
  /** Shows the chosen quantity together with the total. */
  showCapacity?: boolean;
  hideMfgDate?: boolean;
  hideFreebieTag?: boolean;
  itemInventory?: number;
  itemCardContainerStyle?: StyleProp<ViewStyle>;
  itemCardWrapperStyle?: StyleProp<ViewStyle>;
}

export const PromptItemCard = ({
  item,
  totalQtyLeft,
  selectedQty,
  showCapacity = false,
  hideMfgDate = false,
  hideFreebieTag = false,
  itemInventory,
  itemCardContainerStyle,
  itemCardWrapperStyle,
  ...cardProps
}: PromptItemCardProps & Omit<ItemDetailsCardProps, 'children'>) => (
  <ItemDetailsCard
    applyBorder
    description={getFormattedSkuId(item.copyFromSkuId || item.sku_id)}
    freebieTag={!hideFreebieTag && isFreebieItem(item)}
    id={item.sku_id}
    imgUrl={item.images}
    itemCount={quantityText(totalQtyLeft, selectedQty, showCapacity)}
    mfgDate={hideMfgDate ? '' : item.expiry_date}
    pricePerUnit={item.price}
    showQuantity
    style={[styles.card, itemCardContainerStyle]}
    title={item.name}
    totalQty={itemInventory}
    weight={item.variant}
    wrapper={itemCardWrapperStyle}
    {...cardProps}
  />
);

function quantityText(totalQtyLeft?: number | null, selectedQty?: number, showCapacity?: boolean) {
  if (selectedQty === undefined) return totalQtyLeft;
  return showCapacity ? `${selectedQty} (out of ${totalQtyLeft ?? 0})` : selectedQty;
}
