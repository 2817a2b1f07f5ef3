import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';
import { ORDER_SUMMARY_TEST_IDS } from '../../testIds';
import { ORDER_SUMMARY_TEXTS } from '../../texts';
import { getBillID } from '../billRules';
import { FailedBill } from './drawings';

/** Without a printed bill the worker labels the order by hand. */
export const BillFailure = ({ orderId }: { orderId: string }) => (
  <View style={styles.failure} testID={ORDER_SUMMARY_TEST_IDS.BILL_FAILURE}>
    <FailedBill />
    <Text accessibilityRole="header" style={styles.title}>
      {ORDER_SUMMARY_TEXTS.UNABLE_TO_FETCH_BILL}
    </Text>
    <Text style={styles.text}>{ORDER_SUMMARY_TEXTS.USE_A_STICKY_NOTE_AND_LABEL_IT_AS}</Text>
    <Text style={styles.label}>{getBillID(orderId)}</Text>
  </View>
);

const styles = StyleSheet.create({
  failure: { alignItems: 'center', flex: 1, justifyContent: 'center' },
  title: { ...typographyStyles.titleXBlack, marginTop: 24, textAlign: 'center' },
  text: { ...typographyStyles.largeTextMedium, color: Colors.TEXT_GREY, marginTop: 8, textAlign: 'center' },
  label: { color: Colors.Orange, fontFamily: Fonts.ExtraBold, fontSize: Fonts.Size.SIZE_48, marginTop: 8 },
});
