import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import type { PickerOrderJob } from '@/orders/types';
import { ORDER_SUMMARY_TEST_IDS } from '../../testIds';
import { ORDER_SUMMARY_TEXTS } from '../../texts';
import { EditIcon } from './drawings';

const { BILL_NO, BILL_NUMBER_MISSING, COLON, EDIT } = ORDER_SUMMARY_TEXTS;
const { ORDER_META, ORDER_META_WITHOUT_BILL_NO } = ORDER_SUMMARY_TEST_IDS;

interface OrderMetaProps {
  currentOrder: Pick<PickerOrderJob, 'billNo'>;
  onAddBill: () => void;
}

/** The number of the vendor's bill. */
export const OrderMeta = ({ currentOrder: { billNo }, onAddBill }: OrderMetaProps) => (
  <View style={styles.block} testID={billNo ? ORDER_META : ORDER_META_WITHOUT_BILL_NO}>
    <Text style={styles.text}>{billNo ? `${BILL_NO}${COLON} ${billNo}` : BILL_NUMBER_MISSING}</Text>
    <TouchableOpacity accessibilityRole="button" onPress={onAddBill} style={styles.button}>
      {Boolean(billNo) && <EditIcon color={Colors.SKY_BLUE} height={16} width={16} />}
      <Text style={styles.edit}>{EDIT}</Text>
    </TouchableOpacity>
  </View>
);

const styles = StyleSheet.create({
  block: { alignItems: 'flex-end', marginTop: 16 },
  text: { ...typographyStyles.normalTextMedium, color: Colors['BLACK-100'] },
  button: { alignItems: 'center', flexDirection: 'row', gap: 4, minHeight: 44 },
  edit: { ...typographyStyles.normalTextBold, color: Colors.SKY_BLUE },
});
