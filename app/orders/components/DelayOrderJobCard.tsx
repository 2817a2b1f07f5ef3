import { useState } from 'react';
import { Text } from 'react-native';
import { useIsFocusedWrapper } from '@/core/navigation/navigationService';
import { formatAMPM } from '@/core/utils/dateUtils';
import { useInterval } from '@/core/utils/timerHooks';
import { getAssignedTime, getNameForDelayedOrder } from '../jobs/orderJobRules';
import { PICKING_TEXTS } from '../texts';
import { ItemsIcon } from './icons';
import { styles } from './OrderCard.styles';
import { Chip, Chips, CodeText, IconLine, OrderCardFrame } from './OrderCardParts';
import { type CardOrder, delayedOrderTimeStamp, getPastMinutes } from './orderCardRules';

const REFRESH_MS = 10_000;

/** Redraws itself on a timer: the card is drawn again only when its order changes, not as time passes. */
function PastMinutes({ since }: { since: number }) {
  const isFocused = useIsFocusedWrapper();
  const [, setText] = useState('');
  useInterval(() => setText(getPastMinutes(since)), isFocused && REFRESH_MS);
  return <Chip look="orange" text={getPastMinutes(since)} />;
}

interface Props<Order extends CardOrder> {
  item: Order;
  itemCountVerbiage: string;
  onItemPress: (order: Order) => void;
}

export function DelayOrderJobCard<Order extends CardOrder>({
  item,
  itemCountVerbiage,
  onItemPress,
}: Props<Order>) {
  const assignedAt = getAssignedTime(item);
  return (
    <OrderCardFrame
      left={
        <>
          <Text style={styles.line}>
            {`${PICKING_TEXTS.PICKER}: `}
            <Text style={styles.strong}>{getNameForDelayedOrder(item)}</Text>
          </Text>
          <IconLine Icon={ItemsIcon} text={itemCountVerbiage} />
        </>
      }
      onPress={() => onItemPress(item)}
      orderId={<CodeText endStyle={styles.orderIdEnd} style={styles.plainOrderId} text={item.orderJobId} />}
      right={
        <>
          <Chips order={item}>{assignedAt > 0 && <PastMinutes since={assignedAt} />}</Chips>
          {assignedAt > 0 && (
            <Text style={styles.time}>{`${PICKING_TEXTS.ASSIGNED_AT}: ${formatAMPM(assignedAt)}`}</Text>
          )}
        </>
      }
      style={styles.late}
    >
      <Text style={styles.time}>{delayedOrderTimeStamp(item)}</Text>
    </OrderCardFrame>
  );
}
