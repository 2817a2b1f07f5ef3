import { useState } from 'react';
import { Text, View } from 'react-native';
import { format } from '@/core/utils/stringUtils';
import type { OrderHistoryDetailsAdapter } from '../OrderHistoryDetailsAdapter';
import { ORDER_HISTORY_TEXTS } from '../texts';
import { BillNumberPopup } from './BillNumberPopup';
import { OrderAttachments } from './OrderAttachments';
import { styles } from './OrderHistoryItem.styles';

const Row = ({ label, value }: { label: string; value: string }) => (
  <View style={styles.row}>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.value}>{value}</Text>
  </View>
);

const toPrice = (amount: number) => format(ORDER_HISTORY_TEXTS.CARD_PRICE, amount.toFixed(2));

interface Props {
  order: OrderHistoryDetailsAdapter;
  knownBillNumber: string | null;
  billNumber: string;
  setBillNumber: (text: string) => void;
  submitAddInvoice: () => void;
  isAdding: boolean;
}

/** The order's bill, and what is attached to it. */
export function OrderDetails({ order, knownBillNumber, ...bill }: Props) {
  const [isPopupOpen, setIsPopupOpen] = useState(false);
  return (
    <View style={styles.bill}>
      <Row
        label={format(ORDER_HISTORY_TEXTS.TOTAL_ITEMS, order.totalItems)}
        value={toPrice(order.itemBill)}
      />
      <Row label={ORDER_HISTORY_TEXTS.PACKAGING_CHARGE} value={toPrice(order.packagingCharge)} />
      <Row label={ORDER_HISTORY_TEXTS.TOTAL_BILL} value={toPrice(order.orderBill)} />
      {knownBillNumber !== null ? (
        <Row label={ORDER_HISTORY_TEXTS.BILL_NUMBER} value={` ${knownBillNumber}`} />
      ) : (
        <>
          <Text accessibilityRole="button" onPress={() => setIsPopupOpen(true)} style={styles.link}>
            {ORDER_HISTORY_TEXTS.MISSING_BILL_CTA}
          </Text>
          <BillNumberPopup {...bill} isOpen={isPopupOpen} onClose={() => setIsPopupOpen(false)} />
        </>
      )}
      {order.attachments.length > 0 && <OrderAttachments attachments={order.attachments} />}
    </View>
  );
}
