import { ButtonText, ButtonType, ReusableButton } from '@/components/reusable/ReusableButton/ReusableButton';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { ActiveOrderItemState, type PickingItem } from '@/orders/types';
import { getOrderPrice } from '../confirmPickupRules';
import { itemCountByState } from '../pickingItemRules';
import { ORDER_PICKING_TEST_IDS } from '../testIds';
import { ORDER_PICKING_TEXTS } from '../texts';

interface OrderButtonProps {
  isPicker: boolean;
  itemList: readonly PickingItem[];
}

const { CONFIRM_ORDER_CTA, ORDER_CANCEL_CTA } = ORDER_PICKING_TEST_IDS.ORDER_CTA;

/** What the button tells everybody but the picker about the order, such as "2 / 3 Confirmed | ₹ 24.00". */
function getSummary(items: readonly PickingItem[]) {
  const confirmed = itemCountByState(items, ActiveOrderItemState.CONFIRMED);
  const removed = itemCountByState(items, ActiveOrderItemState.REMOVED);
  // The rupee sign stays with its number where the line breaks.
  const price = getOrderPrice(items).replace(' ', '\u00a0');
  return {
    title: `${confirmed} / ${items.length} Confirmed | ${price}`,
    subTitle: `${removed} Removed`,
  };
}

interface OrderButtonLook extends OrderButtonProps {
  label: string;
  color: string;
  onPress: () => void;
  testId: string;
}

const OrderButton = ({ isPicker, itemList, label, color, onPress, testId }: OrderButtonLook) =>
  isPicker ? (
    <ReusableButton enableShadow onPress={onPress} testId={testId} title={label} />
  ) : (
    <ReusableButton
      {...getSummary(itemList)}
      backgroundColor={color}
      buttonText={ButtonText.BT_3}
      buttonType={ButtonType.SUB_TEXT_WITH_RIGHT_LABEL}
      enableShadow
      onPress={onPress}
      rightLabelText={label}
      testId={testId}
    />
  );

export const ConfirmOrderButton = ({
  confirmOrder,
  ...props
}: OrderButtonProps & { confirmOrder: () => void }) => (
  <OrderButton
    {...props}
    color={COLOR_TOKENS.COMMS.POSITIVE}
    label={ORDER_PICKING_TEXTS.CONFIRM_ORDER}
    onPress={confirmOrder}
    testId={CONFIRM_ORDER_CTA}
  />
);

export const CancelOrderButton = ({
  onCancelOrder,
  ...props
}: OrderButtonProps & { onCancelOrder: () => void }) => (
  <OrderButton
    {...props}
    color={COLOR_TOKENS.COMMS.NEGATIVE}
    label={ORDER_PICKING_TEXTS.CANCEL_ORDER}
    onPress={onCancelOrder}
    testId={ORDER_CANCEL_CTA}
  />
);
