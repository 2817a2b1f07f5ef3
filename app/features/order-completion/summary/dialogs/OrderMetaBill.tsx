import { useState } from 'react';
import { Text, View } from 'react-native';
import { HeldForm } from '@/components/reusable/HeldForm';
import { InputText } from '@/components/reusable/InputText';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { ORDER_SUMMARY_TEST_IDS as TEST_IDS } from '../../testIds';
import { ORDER_SUMMARY_TEXTS } from '../../texts';
import type { DialogActions } from '../types';
import { styles } from './dialogs.styles';

const { ADD_NEW_BILL_NUMBER, BILL_NUMBER, BUTTON_TEXTS } = ORDER_SUMMARY_TEXTS;

/** Here the worker enters a new number for the vendor's bill. */
export function OrderMetaBill({
  onCloseSheet,
  onUpdateBillNumber,
  isSavingBill,
}: Pick<DialogActions, 'onCloseSheet' | 'onUpdateBillNumber' | 'isSavingBill'>) {
  const [billNumber, setBillNumber] = useState('');
  return (
    <View style={styles.dialog} testID={TEST_IDS.ORDER_META_BILL}>
      <Text accessibilityRole="header" style={styles.title}>
        {BILL_NUMBER}
      </Text>
      <HeldForm isSending={isSavingBill}>
        <InputText
          placeholderHint={ADD_NEW_BILL_NUMBER}
          setVal={setBillNumber}
          testId={TEST_IDS.ORDER_META_BILL_INPUT}
          val={billNumber}
        />
      </HeldForm>
      <View style={styles.buttons}>
        <Button
          defaultColor={Colors.GRAY_80}
          onPress={onCloseSheet}
          style={styles.button}
          title={BUTTON_TEXTS.GO_BACK}
        />
        <Button
          defaultColor={Colors.Orange}
          isLoading={isSavingBill}
          onPress={() => onUpdateBillNumber(billNumber)}
          style={styles.button}
          title={BUTTON_TEXTS.SAVE_BILL}
        />
      </View>
    </View>
  );
}
