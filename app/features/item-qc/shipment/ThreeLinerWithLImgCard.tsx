import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage/CachedImage';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { SYMBOL_TEXTS } from '@/core/texts/texts';

interface ThreeLinerWithLImgCardProps {
  line1: string;
  line2?: string;
  /** A number of units. */
  line3: string;
  imgSource?: string;
  style?: StyleProp<ViewStyle>;
  testId?: string;
}

export const ThreeLinerWithLImgCard = ({
  line1,
  line2,
  line3,
  imgSource,
  style,
  testId,
}: ThreeLinerWithLImgCardProps) => (
  <View style={[styles.row, style]} testID={testId}>
    <CachedImage style={styles.image} url={imgSource} />
    <View style={styles.lines}>
      <Text style={styles.bold}>{line1}</Text>
      {Boolean(line2) && <Text style={styles.small}>{line2}</Text>}
      <Text style={styles.bold}>{`${SYMBOL_TEXTS.CROSS} ${line3}`}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  row: { alignItems: 'center', borderRadius: 8, flexDirection: 'row', gap: 14, padding: 10 },
  image: { borderRadius: 4, height: 54, width: 54 },
  lines: { flex: 1, gap: 4 },
  bold: typographyStyles.titleLarge,
  small: { ...typographyStyles.smallTextRegular, color: Colors.DARK_GREY_TITLE },
});
