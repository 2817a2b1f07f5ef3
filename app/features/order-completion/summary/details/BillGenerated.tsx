import { StyleSheet, Text, View } from 'react-native';
import { InputText } from '@/components/reusable/InputText';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { ORDER_SUMMARY_TEST_IDS } from '../../testIds';
import { ORDER_SUMMARY_TEXTS } from '../../texts';

interface BillGeneratedProps {
  billGenerated: string;
  setBillGenerated: (text: string) => void;
}

/** Here the worker types the end of the printed bill's number, which shows that he holds the bill. */
export const BillGenerated = ({ billGenerated, setBillGenerated }: BillGeneratedProps) => (
  <View testID={ORDER_SUMMARY_TEST_IDS.BILL_GENERATED}>
    <Text accessibilityRole="header" style={styles.title}>
      {ORDER_SUMMARY_TEXTS.BILL_GENERATED}
    </Text>
    <Text style={styles.label}>{ORDER_SUMMARY_TEXTS.BILL_NUMBER}</Text>
    <InputText
      placeholderHint={ORDER_SUMMARY_TEXTS.ENTER_BILL_NUMBER_LAST_FOUR}
      setVal={setBillGenerated}
      testId={ORDER_SUMMARY_TEST_IDS.BILL_GENERATED_INPUT}
      val={billGenerated}
    />
  </View>
);

const styles = StyleSheet.create({
  title: typographyStyles.titleXBlack,
  label: { ...typographyStyles.normalTextMedium, color: Colors.TEXT_GREY, marginBottom: 8, marginTop: 24 },
});
