import { ScrollView, View } from 'react-native';
import { ErrorView } from '@/components/reusable/ErrorView';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { Loader } from '@/components/reusable/Loader';
import { TEXTS } from '@/core/texts/texts';
import { getFormattedTime } from '@/core/utils/dateUtils';
import { ORDER_SUMMARY_TEST_IDS } from '../testIds';
import { ORDER_SUMMARY_TEXTS } from '../texts';
import { OrderSummaryDetailsContainer } from './details/OrderSummaryDetailsContainer';
import { DialogHandlerContainer } from './dialogs/DialogHandlerContainer';
import { OrderAction } from './OrderAction';
import { styles } from './OrderSummary.styles';
import { useOrderSummaryController } from './useOrderSummaryController';

interface OrderHeaderProps {
  orderId: string;
  subTitle?: string;
  onBack: () => void;
}

/** Orders are called out by the end of their id. */
const OrderHeader = ({ orderId, subTitle, onBack }: OrderHeaderProps) => (
  <HeaderBarCustom2
    action1Type={ActionType.BACK}
    action2Type={ActionType.CHILDREN}
    attachedTitleText={orderId.slice(-4)}
    attachedTitleTextStyle={styles.idEnd}
    onAction1={onBack}
    subTitle={subTitle}
    title={`Order #${orderId.slice(0, -4)}`}
  />
);

/** What an order holds and costs, and its one next step. */
export function OrderSummary() {
  const { currentOrder: order, currentOrderId, goBackHandler, ...summary } = useOrderSummaryController();
  if (summary.isOrderMissing) {
    return (
      <View style={styles.screen}>
        <OrderHeader onBack={goBackHandler} orderId={currentOrderId} />
        <ErrorView
          buttonTitle={TEXTS.RETRY}
          customWrapperStyle={styles.failure}
          onPress={summary.loadOrder}
          title={ORDER_SUMMARY_TEXTS.SOMETHING_WENT_WRONG}
        />
      </View>
    );
  }
  if (!order) return <Loader containerStyle={styles.loader} />;
  const nextStep = summary.actionContents();
  return (
    <>
      {summary.showLoader && <Loader containerStyle={styles.loader} />}
      {/* Stays mounted behind the loader, to keep the typed text and the scroll position. */}
      <View
        style={[styles.screen, summary.showLoader && styles.hidden]}
        testID={ORDER_SUMMARY_TEST_IDS.ORDER_SUMMARY_SCREEN}
      >
        <OrderHeader
          onBack={goBackHandler}
          orderId={order.orderJobId}
          subTitle={getFormattedTime(order.orderJobCreateTime)}
        />
        <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
          <OrderSummaryDetailsContainer
            {...summary.details}
            currentOrder={order}
            isNextStepDisabled={nextStep?.disabled}
          />
        </ScrollView>
        <OrderAction actions={nextStep} variant={order.state} />
        <DialogHandlerContainer
          {...summary.bottomSheet}
          actions={summary.dialogActions}
          onClose={summary.onCloseBottomSheet}
        />
      </View>
    </>
  );
}
