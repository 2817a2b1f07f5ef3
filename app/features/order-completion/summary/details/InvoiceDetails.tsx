import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { format } from '@/core/utils/stringUtils';
import { ORDER_SUMMARY_TEST_IDS } from '../../testIds';
import { ORDER_SUMMARY_TEXTS } from '../../texts';
import { formatTotal } from '../orderSummaryRules';
import { PerishableBadge } from './PerishableBadge';

interface InvoiceDetailsProps {
  itemCount?: number;
  itemTotal: number;
  packagingTotal?: number;
  orderTotal?: number;
  perishableCount: number;
}

/** What the order costs. */
export const InvoiceDetails = ({
  itemCount = 0,
  itemTotal,
  packagingTotal = 0,
  orderTotal = 0,
  perishableCount,
}: InvoiceDetailsProps) => (
  <View style={styles.bill} testID={ORDER_SUMMARY_TEST_IDS.INVOICE_DETAILS}>
    <View style={styles.row}>
      <Text style={styles.text}>{format(ORDER_SUMMARY_TEXTS.TOTAL_ITEMS, itemCount)}</Text>
      <Text style={styles.text}>{formatTotal(itemTotal)}</Text>
    </View>
    {perishableCount > 0 && (
      <PerishableBadge text={format(ORDER_SUMMARY_TEXTS.PERISHABLE_ITEMS, perishableCount)} />
    )}
    <View style={styles.row}>
      <Text style={styles.text}>{ORDER_SUMMARY_TEXTS.PACKAGING_CHARGES}</Text>
      <Text style={styles.text}>{formatTotal(packagingTotal)}</Text>
    </View>
    <View style={styles.rule} />
    <View style={styles.row}>
      <Text style={styles.total}>{ORDER_SUMMARY_TEXTS.ORDER_TOTAL}</Text>
      <Text style={[styles.total, styles.orange]}>{formatTotal(orderTotal)}</Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  bill: { marginTop: 16 },
  row: { flexDirection: 'row', justifyContent: 'space-between', paddingVertical: 6 },
  text: { ...typographyStyles.normalTextMedium, color: Colors.DARK_GREY_TITLE },
  rule: { backgroundColor: Colors.DIVIDER_GREY, height: 1, marginVertical: 6 },
  total: typographyStyles.titleLarge,
  orange: { color: Colors.Orange },
});
