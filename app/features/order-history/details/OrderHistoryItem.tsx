import { ScrollView, Text, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { Loader } from '@/components/reusable/Loader';
import { format } from '@/core/utils/stringUtils';
import { ORDER_HISTORY_TEXTS } from '../texts';
import { OrderDetails } from './OrderDetails';
import { styles } from './OrderHistoryItem.styles';
import { OrderHistoryItemCard } from './OrderHistoryItemCard';
import { useOrderHistoryDetailsController } from './useOrderHistoryDetailsController';

/** One past order. */
export function OrderHistoryItem() {
  const { id, order, goBack, ...bill } = useOrderHistoryDetailsController();
  if (!order) return <Loader />;
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2 action1Type={ActionType.BACK} hideShadow onAction1={goBack} title={id} />
      <ScrollView keyboardShouldPersistTaps="handled">
        <View style={styles.strip}>
          <Text style={styles.stripText}>
            {format(ORDER_HISTORY_TEXTS.TOTAL_NO_OF_ITEMS, order.totalItems)}
          </Text>
          <Text style={styles.stripText}>{order.creationDate}</Text>
        </View>
        {order.items.map((item) => (
          <OrderHistoryItemCard item={item} key={item.itemId} />
        ))}
        <OrderDetails
          billNumber={bill.billNumber}
          isAdding={bill.isAdding}
          knownBillNumber={bill.knownBillNumber}
          setBillNumber={bill.setBillNumber}
          submitAddInvoice={bill.submitAddInvoice}
          order={order}
        />
      </ScrollView>
    </View>
  );
}
