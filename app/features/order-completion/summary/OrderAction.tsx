import { StyleSheet, Text, View } from 'react-native';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';
import { OrderDataState } from '@/orders/types';
import { ORDER_SUMMARY_TEST_IDS as TEST_IDS } from '../testIds';
import { ORDER_SUMMARY_TEXTS } from '../texts';
import { expandToObject } from './expandToObject';
import type { OrderActionContent } from './types';

export const WarningAction = ({ title }: Pick<OrderActionContent, 'title'>) => (
  <Text accessibilityRole="alert" style={styles.warning}>
    {title}
  </Text>
);

export function GetPickedOrderAction({
  title,
  defaultColor,
  disabled,
  onPress,
  isWarning,
}: OrderActionContent) {
  if (isWarning) return <WarningAction title={title} />;
  return (
    <Button
      defaultColor={defaultColor}
      disabled={disabled}
      onPress={onPress}
      style={styles.button}
      testId={TEST_IDS.PICKED_ORDER_ACTION}
      textStyle={styles.title}
      title={title}
    />
  );
}

export function GetDeliveryReadyOrderActionButton({
  title,
  onPress,
  showEnterOTP,
  showBillConfirm,
}: OrderActionContent) {
  if (!showEnterOTP && !showBillConfirm) return null;
  const button = (testId?: string) => (
    <Button
      defaultColor={Colors.Orange}
      onPress={onPress}
      style={styles.button}
      testId={testId}
      textStyle={styles.title}
      title={title}
    />
  );
  if (!showEnterOTP) return button(TEST_IDS.GET_DELIVERY_READY_ORDER_ACTION_BUTTON_CONFIRM_BILL);
  return (
    <View testID={TEST_IDS.GET_DELIVERY_READY_ORDER_ACTION_BUTTON_SHOW_OTP}>
      <Text style={styles.alert}>{ORDER_SUMMARY_TEXTS.BUTTON_TEXTS.MESSAGE_FOR_OTP}</Text>
      {button()}
    </View>
  );
}

const actionsByState = expandToObject([
  { keys: [OrderDataState.PICKED], render: GetPickedOrderAction },
  {
    keys: [OrderDataState.BILL_CONFIRMATION_REQUESTED, OrderDataState.DELIVERY_READY],
    render: GetDeliveryReadyOrderActionButton,
  },
]);

interface OrderActionProps {
  /** The order's state. */
  variant?: string;
  actions?: OrderActionContent;
}

/** The strip at the foot of the order summary with the one next step. */
export function OrderAction({ variant = '', actions }: OrderActionProps) {
  const Action = actionsByState[variant];
  return <View>{Action && actions && <Action {...actions} />}</View>;
}

const styles = StyleSheet.create({
  button: { borderRadius: 0 },
  title: { fontFamily: Fonts.ExtraBold, fontSize: Fonts.Size.Large },
  warning: {
    ...typographyStyles.normalTextMedium,
    backgroundColor: Colors.YELLOW_F1C,
    borderRadius: 8,
    color: Colors.BLACK,
    lineHeight: 20,
    margin: 16,
    padding: 16,
    textAlign: 'center',
  },
  alert: {
    ...typographyStyles.normalTextBold,
    backgroundColor: Colors.DARK_RED,
    color: Colors.WHITE,
    paddingHorizontal: 16,
    paddingVertical: 8,
    textAlign: 'center',
  },
});
