import { Text } from 'react-native';
import { getStoreName } from '../jobs/orderJobRules';
import { PICKING_TEXTS } from '../texts';
import { ItemsIcon, StoreIcon } from './icons';
import { styles } from './OrderCard.styles';
import { Chip, Chips, CodeText, IconLine, OrderCardFrame, ServiceRecovery } from './OrderCardParts';
import { type CardOrder, delayedOrderTimeStamp } from './orderCardRules';

interface Props<Order extends CardOrder> {
  item: Order;
  itemCountVerbiage: string;
  onItemPress: (order: Order) => void;
}

export const CafeOrderJobCard = <Order extends CardOrder>({
  item,
  itemCountVerbiage,
  onItemPress,
}: Props<Order>) => (
  <OrderCardFrame
    left={
      <>
        <IconLine Icon={StoreIcon} text={getStoreName(item)} />
        <IconLine Icon={ItemsIcon} text={itemCountVerbiage} />
      </>
    }
    onPress={() => onItemPress(item)}
    orderId={<CodeText endStyle={styles.orderIdEnd} style={styles.plainOrderId} text={item.orderJobId} />}
    right={
      <Chips order={item}>
        <Chip look="blue" text={PICKING_TEXTS.CAFE_ORDER_TEXT} />
        <ServiceRecovery order={item} />
      </Chips>
    }
  >
    <Text style={styles.time}>{delayedOrderTimeStamp(item)}</Text>
  </OrderCardFrame>
);
