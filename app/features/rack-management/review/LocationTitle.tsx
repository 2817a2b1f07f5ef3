import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';

interface LocationTitleProps {
  locationCount: number;
  inventoryCount: string;
}

export const LocationTitle = ({ locationCount, inventoryCount }: LocationTitleProps) => (
  <View style={styles.row}>
    <Text style={[styles.text, styles.bold]}>{`${locationCount} locations`}</Text>
    <Text style={styles.text}>
      {'Inventory: '}
      <Text style={styles.bold}>{inventoryCount}</Text>
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: 16, paddingVertical: 16 },
  text: { ...typographyStyles.normalTextMedium, color: Colors.WHITE, fontFamily: Fonts.Regular },
  bold: { fontFamily: Fonts.Bold },
});
