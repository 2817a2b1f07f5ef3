import type { StyleProp, ViewStyle } from 'react-native';
import type { SkuItemType } from '@/core/texts/skuVocabulary';
import { getFormattedSkuId, isFreebieItem } from '@/core/utils/skuUtils';
import { ItemDetailsCard, type ItemDetailsCardProps } from '../ItemDetailsCard';
import { styles } from './BottomConfirmationPrompt.styles';

/** What the card reads of a task's item. */
interface PromptItem {
  sku_id: string;
  copyFromSkuId?: string;
  name?: ItemDetailsCardProps['title'];
  images?: ItemDetailsCardProps['imgUrl'];
  variant?: ItemDetailsCardProps['weight'];
  price?: ItemDetailsCardProps['pricePerUnit'];
  expiry_date?: ItemDetailsCardProps['mfgDate'];
  item_type?: SkuItemType | null;
}

export interface PromptItemCardProps {
  item: PromptItem;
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
