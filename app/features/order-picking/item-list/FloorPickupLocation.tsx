import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont } from '@/components/theme/typography';
import type { FloorInfo } from '@/core/utils/floorUtils';
import { ORDER_PICKING_TEXTS } from '../texts';

/** The floors on which the order's items lie. */
export const FloorPickupLocation = ({ floors }: { floors: readonly FloorInfo[] }) => (
  <View style={styles.row}>
    <Text style={styles.heading}>{ORDER_PICKING_TEXTS.ITEM_PICKED_FLOORS}</Text>
    {floors.map(({ label, bgColor }) => (
      <View key={label} style={[styles.floor, { backgroundColor: bgColor }]}>
        <Text style={styles.label}>{label}</Text>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap', gap: 8, paddingTop: 12 },
  heading: bodyFont(FontSizeDLS.BODY_B1.SIZE, Colors.WHITE),
  floor: { borderRadius: 4, paddingHorizontal: 8, paddingVertical: 3 },
  label: bodyFont(FontSizeDLS.ALL_CAPS.SIZE, Colors.WHITE),
});
