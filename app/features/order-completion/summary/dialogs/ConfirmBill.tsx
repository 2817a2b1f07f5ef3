import { Keyboard, Text, View } from 'react-native';
import { HeldForm } from '@/components/reusable/HeldForm';
import { InputText } from '@/components/reusable/InputText';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { ORDER_SUMMARY_TEST_IDS as TEST_IDS } from '../../testIds';
import { ORDER_SUMMARY_TEXTS } from '../../texts';
import type { DialogActions } from '../types';
import { styles } from './dialogs.styles';

const { BILL_AMOUNT, BILL_NUMBER, BUTTON_TEXTS, COLON, CONFIRM_BILL_PROMPT } = ORDER_SUMMARY_TEXTS;

interface BillFieldProps {
  label: string;
  value: string;
  onChange: (text: string) => void;
  testId: string;
  /** For a field that takes numbers only. */
  decimals?: number;
}

const BillField = ({ label, value, onChange, testId, decimals }: BillFieldProps) => (
  <View style={styles.row}>
    <Text style={styles.label}>{`${label}${COLON}`}</Text>
    <View style={styles.field}>
      <InputText
        decimals={decimals}
        keyboardType="numeric"
        placeholderHint={label}
        setVal={onChange}
        testId={testId}
        val={value}
      />
    </View>
  </View>
);

type ConfirmBillProps = Pick<
  DialogActions,
  'billState' | 'onChangeTextBill' | 'isSettlingBill' | 'confirmBill' | 'rejectBill'
>;

/** Settles the vendor's bill with the delivery partner. */
export function ConfirmBill({
  billState: { billAmount = '', billNumber = '' },
  onChangeTextBill,
  isSettlingBill,
  confirmBill,
  rejectBill,
}: ConfirmBillProps) {
  const withoutKeyboard = (action: () => void) => () => {
    Keyboard.dismiss();
    action();
  };
  return (
    <View style={styles.dialog} testID={TEST_IDS.CONFIRM_BILL}>
      <Text accessibilityRole="header" style={styles.title}>
        {CONFIRM_BILL_PROMPT}
      </Text>
      <HeldForm isSending={isSettlingBill} style={styles.rows}>
        <BillField
          decimals={2}
          label={BILL_AMOUNT}
          onChange={(amount) => onChangeTextBill({ billAmount: amount, billNumber })}
          testId={TEST_IDS.CONFIRM_BILL_AMOUNT}
          value={billAmount}
        />
        <BillField
          label={BILL_NUMBER}
          onChange={(number) => onChangeTextBill({ billAmount, billNumber: number })}
          testId={TEST_IDS.CONFIRM_BILL_NUMBER}
          value={billNumber}
        />
      </HeldForm>
      <View style={styles.buttons}>
        <Button
          defaultColor={Colors.GRAY_80}
          disabled={isSettlingBill}
          onPress={withoutKeyboard(rejectBill)}
          style={styles.button}
          title={BUTTON_TEXTS.REJECT_BILL}
        />
        <Button
          defaultColor={Colors.Orange}
          disabled={isSettlingBill}
          isLoading={isSettlingBill}
          onPress={withoutKeyboard(confirmBill)}
          style={styles.button}
          title={BUTTON_TEXTS.CONFIRM_BILL}
        />
      </View>
    </View>
  );
}
