import { ItemDetailsCard } from '@/components/reusable/ItemDetailsCard';
import type { ReviewSku } from '../types';
import { styles } from './itemDecision.styles';

/** The item as the customer ordered it. */
export const ReviewSkuCard = ({ sku: { itemData } }: { sku: ReviewSku }) => (
  <ItemDetailsCard
    description={itemData.description}
    id={itemData.skuId}
    imgUrl={itemData.images}
    itemCount={itemData.totalQuantity}
    mfgDate={itemData.expiryDate}
    pricePerUnit={itemData.price}
    showQuantity
    style={styles.card}
    title={itemData.name}
    weight={itemData.variant}
  />
);
