import { memo } from 'react';
import { Text } from 'react-native';
import { useSelectorWrapper } from '@/core/store/storeHooks';
import { getItemInfoVerbiage } from '../jobs/orderItemRules';
import {
  checkIfCafeOrder,
  checkIfDelayedJob,
  checkIfOrderCancelled,
  getStoreNameHistory,
  isUpcomingOrder,
  shouldShowReturnEligibleFlag,
} from '../jobs/orderJobRules';
import { PICKING_TEXTS } from '../texts';
import { type OrderJobGroup, OrderStateDesc } from '../types';
import { CafeOrderJobCard } from './CafeOrderJobCard';
import { DelayOrderJobCard } from './DelayOrderJobCard';
import { ItemsIcon, StoreIcon } from './icons';
import { styles } from './OrderCard.styles';
import { Chip, Chips, CodeText, IconLine, OrderCardFrame, ServiceRecovery } from './OrderCardParts';
import {
  type CardOrder,
  getItemCountVerbiage,
  getOrderStateDisplayText,
  getOrderTimeStamp,
  isTomorrowStyleOnOrderStateDisplayText,
} from './orderCardRules';

interface Props<Order extends CardOrder> {
  item: Order;
  /** The group that the list shows. Late and cafe orders have special cards, but only in their own groups. */
  jobGroup?: Partial<OrderJobGroup>;
  onItemPress: (order: Order) => void;
  /** The code of a past order's first bag, such as "Bag QR Code: RUB-000001". */
  packagingQr?: string;
  isOrderHistoryData?: boolean;
}

function getStateLook(order: CardOrder) {
  if (checkIfOrderCancelled(order)) return 'red';
  return isTomorrowStyleOnOrderStateDisplayText(order) ? 'green' : 'orange';
}

function ReturnEligible({ order }: { order: CardOrder }) {
  const isShown = useSelectorWrapper(({ Auth }) => shouldShowReturnEligibleFlag(order, Auth.userRole));
  return isShown && <Chip look="orange" text={PICKING_TEXTS.RETURN_ELIGIBLE} />;
}

function PlainCard<Order extends CardOrder>({
  item,
  itemCountVerbiage,
  onItemPress,
  packagingQr,
}: Pick<Props<Order>, 'item' | 'onItemPress' | 'packagingQr'> & { itemCountVerbiage: string }) {
  return (
    <OrderCardFrame
      left={
        <>
          {isUpcomingOrder(item) ? (
            <Text style={styles.line}>{getItemInfoVerbiage(item)}</Text>
          ) : (
            <IconLine Icon={StoreIcon} text={getStoreNameHistory(item)} />
          )}
          <IconLine Icon={ItemsIcon} text={itemCountVerbiage} />
        </>
      }
      onPress={() => onItemPress(item)}
      orderId={<Text style={styles.orderId}>{item.orderJobId}</Text>}
      right={
        <>
          <Chips order={item}>
            <Chip look={getStateLook(item)} text={getOrderStateDisplayText(item)} />
            <ReturnEligible order={item} />
            <ServiceRecovery order={item} />
          </Chips>
          <Text style={styles.time}>{getOrderTimeStamp(item)}</Text>
        </>
      }
    >
      {packagingQr ? (
        <CodeText endStyle={styles.strong} style={styles.packagingQr} text={packagingQr} />
      ) : null}
    </OrderCardFrame>
  );
}

function Card<Order extends CardOrder>({ jobGroup, isOrderHistoryData = false, ...card }: Props<Order>) {
  const { item } = card;
  const itemCountVerbiage = getItemCountVerbiage(item, isOrderHistoryData);
  if (jobGroup?.jobStateDesc === OrderStateDesc.CAFE_ORDERS_DESC && checkIfCafeOrder(item)) {
    return <CafeOrderJobCard {...card} itemCountVerbiage={itemCountVerbiage} />;
  }
  if (jobGroup?.jobStateDesc === OrderStateDesc.DELAY_STATE_DESC && checkIfDelayedJob(item)) {
    return <DelayOrderJobCard {...card} itemCountVerbiage={itemCountVerbiage} />;
  }
  return <PlainCard {...card} itemCountVerbiage={itemCountVerbiage} />;
}

/** An order in a list. */
export const OrderJobCard = memo(Card) as typeof Card;
