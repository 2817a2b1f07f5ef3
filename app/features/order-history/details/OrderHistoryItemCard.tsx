import { Text, View } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { ItemPlaceholder } from '@/components/theme/illustrations';
import { format } from '@/core/utils/stringUtils';
import type { PickerOrderItem } from '@/orders/types';
import { PLACHOLDER_IMAGE_SIZE } from '../constants';
import { getItemImageURL } from '../orderHistoryRules';
import { ORDER_HISTORY_TEXTS } from '../texts';
import { styles } from './OrderHistoryItem.styles';

export function OrderHistoryItemCard({ item }: { item: PickerOrderItem }) {
  const imageId = item.imageIds?.[0];
  return (
    <View style={styles.item}>
      <View style={styles.picture}>
        {imageId ? (
          <CachedImage style={styles.image} url={getItemImageURL(imageId)} />
        ) : (
          <ItemPlaceholder height={PLACHOLDER_IMAGE_SIZE} width={PLACHOLDER_IMAGE_SIZE} />
        )}
      </View>
      <View style={styles.itemTexts}>
        <Text style={styles.itemName}>{item.name}</Text>
        {item.variant ? <Text style={styles.itemLine}>{item.variant}</Text> : null}
        {item.description ? <Text style={styles.itemLine}>{item.description}</Text> : null}
        <Text style={styles.itemLine}>
          {ORDER_HISTORY_TEXTS.CARD_PRICE_LABEL}
          <Text style={styles.itemPrice}>
            {format(ORDER_HISTORY_TEXTS.CARD_PRICE, item.storePrice ?? '')}
          </Text>
        </Text>
      </View>
      <Text style={styles.quantity}>{format(ORDER_HISTORY_TEXTS.ITEM_QUANTITY, item.quantity ?? '')}</Text>
    </View>
  );
}
