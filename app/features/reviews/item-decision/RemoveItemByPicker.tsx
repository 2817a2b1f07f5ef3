import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { TEXTS } from '@/core/texts/texts';
import type { ReviewSku } from '../types';
import { styles } from './itemDecision.styles';
import { ReviewSkuCard } from './ReviewSkuCard';

/** An item that the picker wants to leave out of the order. */
export const RemoveItemByPicker = ({ item, buttons }: { item: ReviewSku; buttons: ReactNode }) => (
  <>
    <View style={styles.centred}>
      <Text accessibilityRole="header" style={styles.title}>
        {TEXTS.ITEM_REVIEWS_FLOW.ITEM_REMOVED_BY_PICKER}
      </Text>
      <View style={styles.frame}>
        <ReviewSkuCard sku={item} />
      </View>
    </View>
    <View style={styles.buttonsAtBottom}>{buttons}</View>
  </>
);
