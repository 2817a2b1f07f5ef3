import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { bodyFont, captionFont } from '@/components/theme/typography';
import { ORDER_PICKING_LIST_TEXTS } from '../texts';

const Total = ({ caption, value }: { caption: string; value: number | string }) => (
  <View style={styles.half}>
    <Text style={styles.caption}>{caption}</Text>
    <Text style={styles.value}>{value}</Text>
  </View>
);

/** What the order comes to, for those who look at it without picking it. */
export const OrderItemTotalBar = ({ totalItems, totalPrice }: { totalItems: number; totalPrice: string }) => (
  <View style={styles.bar}>
    <Total caption={ORDER_PICKING_LIST_TEXTS.TOTAL_ITEMS} value={totalItems} />
    <Total caption={ORDER_PICKING_LIST_TEXTS.TOTAL_PRICE} value={totalPrice} />
  </View>
);

const styles = StyleSheet.create({
  bar: { backgroundColor: Colors.WHITE, flexDirection: 'row', paddingVertical: 10 },
  half: { flex: 1, gap: 2, paddingHorizontal: 16 },
  caption: captionFont(undefined, 12),
  value: bodyFont(16),
});
