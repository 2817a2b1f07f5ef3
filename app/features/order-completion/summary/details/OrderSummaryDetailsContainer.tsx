import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PackagingBag } from '@/orders/packaging/types';
import { type PickerOrderItem, type PickerOrderJob, PickerOrderVersion } from '@/orders/types';
import { ORDER_SUMMARY_TEST_IDS } from '../../testIds';
import type { SummaryDetails } from '../types';
import { BillFailure } from './BillFailure';
import { BillGenerated } from './BillGenerated';
import { EditPackaging } from './EditPackaging';
import { InvoiceDetails } from './InvoiceDetails';
import { MarkForDeliveryPopup } from './MarkForDeliveryPopup';
import { OldPackaging } from './OldPackaging';
import { OrderMeta } from './OrderMeta';
import { OrderSummaryHeader } from './OrderSummaryHeader';
import { Divider, OrderTable } from './OrderTable';
import { ORDER_ITEM_COLUMNS, ORDER_PACKAGING_COLUMNS } from './orderColumns';
import { ShowConfirmBill } from './ShowConfirmBill';

export interface OrderSummaryDetailsProps extends SummaryDetails {
  currentOrder: PickerOrderJob;
  isNextStepDisabled?: boolean;
}

/** Memoised, since both tables may be long and typing into the summary would draw them again. */
const ItemTable = memo(({ items }: { items: readonly PickerOrderItem[] }) => (
  <OrderTable columns={ORDER_ITEM_COLUMNS} data={items} divider={Divider} />
));
const BagTable = memo(({ bags }: { bags: readonly PackagingBag[] }) => (
  <OrderTable columns={ORDER_PACKAGING_COLUMNS} data={bags} divider={Divider} />
));

function Details({ currentOrder, ...props }: OrderSummaryDetailsProps) {
  if (props.billGeneration) {
    return <BillGenerated billGenerated={props.billGenerated} setBillGenerated={props.setBillGenerated} />;
  }
  if (props.billGenerationFailed) return <BillFailure orderId={props.currentOrderId} />;
  // The next step waits for the bags, which nobody would see below a long list of items.
  const areBagsFirst = props.canEdit && props.isNextStepDisabled;
  const bags = (
    <>
      <BagTable bags={props.packagingItems} />
      {props.canEdit && <EditPackaging onPress={props.onEditPackaging} />}
    </>
  );
  return (
    <>
      <OrderSummaryHeader
        pigeonHoleNumber={currentOrder.pigeonHole?.pigeonHoleNumber}
        vendorVerificationRequired={props.vendorVerificationRequired}
      />
      {props.showV1Packaging && (
        <OldPackaging
          deleteV1PackagingAction={props.deleteV1PackagingAction}
          openPickedV1PackagingDialog={props.openPickedV1PackagingDialog}
          selectedV1Packaging={props.selectedV1Packaging}
          updateV1PackagingAction={props.updateV1PackagingAction}
        />
      )}
      <InvoiceDetails
        itemCount={props.itemCount}
        itemTotal={props.itemBill}
        orderTotal={props.orderBill}
        packagingTotal={props.packingCharges}
        perishableCount={props.perishableItemCount}
      />
      {areBagsFirst && bags}
      <ItemTable items={props.orderItems} />
      {!areBagsFirst && bags}
      {props.showConfirmBill && <ShowConfirmBill billImages={props.billImages} />}
      {props.locationMappingVersion !== PickerOrderVersion.V2 && (
        <OrderMeta currentOrder={currentOrder} onAddBill={props.onAddBill} />
      )}
      <MarkForDeliveryPopup
        isVisible={props.markForDeliveryPopup}
        onClose={props.closeMarkOrderForDeliveryPopup}
      />
    </>
  );
}

/** The scrolling body of the order summary. */
export const OrderSummaryDetailsContainer = (props: OrderSummaryDetailsProps) => (
  <View style={styles.body} testID={ORDER_SUMMARY_TEST_IDS.ORDER_SUMMARY_DETAILS_CONTAINER}>
    <Details {...props} />
  </View>
);

const styles = StyleSheet.create({ body: { flexGrow: 1, padding: 16 } });
