import { StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { typographyStyles } from '@/components/theme/typography';
import { ORDER_SUMMARY_TEST_IDS } from '../../testIds';
import { ORDER_SUMMARY_TEXTS } from '../../texts';

/** The delivery executive's photos of the vendor's bill. */
export const ShowConfirmBill = ({ billImages }: { billImages: readonly string[] }) => (
  <View style={styles.photos} testID={ORDER_SUMMARY_TEST_IDS.SHOW_CONFIRM_BILL}>
    <Text accessibilityRole="header" style={styles.title}>
      {ORDER_SUMMARY_TEXTS.BILL_IMAGES}
    </Text>
    {billImages.map((address) => (
      <CachedImage key={address} resizeMode="contain" style={styles.photo} url={address} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  photos: { gap: 12, marginTop: 24 },
  title: typographyStyles.titleXBlack,
  photo: { height: 200, width: 200 },
});
