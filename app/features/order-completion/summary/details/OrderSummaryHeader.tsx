import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';
import { ORDER_SUMMARY_TEST_IDS } from '../../testIds';
import { ORDER_SUMMARY_TEXTS } from '../../texts';

interface OrderSummaryHeaderProps {
  pigeonHoleNumber?: string | number | null;
  vendorVerificationRequired: boolean;
}

export const OrderSummaryHeader = ({
  pigeonHoleNumber,
  vendorVerificationRequired,
}: OrderSummaryHeaderProps) => (
  <View testID={ORDER_SUMMARY_TEST_IDS.ORDER_SUMMARY_HEADER}>
    <View style={styles.row}>
      <Text accessibilityRole="header" style={styles.title}>
        {ORDER_SUMMARY_TEXTS.ORDER_SUMMARY}
      </Text>
      {Boolean(pigeonHoleNumber) && (
        <Text style={styles.badge}>
          {ORDER_SUMMARY_TEXTS.PIGEON_HOLE + ORDER_SUMMARY_TEXTS.COLON}
          <Text style={styles.number}>{pigeonHoleNumber}</Text>
        </Text>
      )}
    </View>
    {vendorVerificationRequired && (
      <Text style={[styles.badge, styles.recovery]} testID={ORDER_SUMMARY_TEST_IDS.SERVICE_RECOVERY_ALERTS}>
        {ORDER_SUMMARY_TEXTS.SERVICE_RECOVERY}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  title: typographyStyles.titleXBlack,
  badge: {
    ...typographyStyles.normalTextMedium,
    backgroundColor: Colors.YELLOW,
    borderRadius: 4,
    color: Colors['BLACK-100'],
    overflow: 'hidden',
    paddingHorizontal: 8,
    paddingVertical: 4,
  },
  number: { fontFamily: Fonts.ExtraBold },
  recovery: { alignSelf: 'flex-start', marginTop: 8 },
});
