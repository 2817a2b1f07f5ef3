import { FlatList, StyleSheet, Text, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { Loader } from '@/components/reusable/Loader';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { useClearOfToast } from '@/components/theme/toastPlace';
import { typographyStyles } from '@/components/theme/typography';
import { TEXTS } from '@/core/texts/texts';
import { format } from '@/core/utils/stringUtils';
import { RefreshControl } from '@/platform/RefreshControl';
import { DE_ID_LABEL, ITEM_CARD_HEIGHT_HANDLER_FLOW } from '../constants';
import type { HandoverOrder } from '../types';
import { OrderRow } from './OrderRow';
import { ReportPrompt } from './ReportPrompt';
import { useOrderDetailsController } from './useOrderDetailsController';

const {
  CONFIRM_PICKUP,
  ISSUE_WITH_THE_BAG,
  ISSUE_WITH_THE_ORDER,
  ORDER_PICKUP,
  ORDERS_TO_BE_PICKED,
  REPORT_ISSUE,
} = TEXTS.HANDOVER_FLOW;

const keyOf = ({ order_job_id }: HandoverOrder) => order_job_id;
const getItemLayout = (_orders: unknown, index: number) => ({
  index,
  length: ITEM_CARD_HEIGHT_HANDLER_FLOW,
  offset: ITEM_CARD_HEIGHT_HANDLER_FLOW * index,
});
const renderOrder = ({ item }: { item: HandoverOrder }) => <OrderRow isNoBill={false} order={item} />;
const renderNoBillOrder = ({ item }: { item: HandoverOrder }) => <OrderRow isNoBill order={item} />;

/** The orders that a delivery executive takes: each is scanned, then all are handed over. */
export function OrderDetailsScreen() {
  const details = useOrderDetailsController();
  const clearOfToast = useClearOfToast();
  const { orders, firstOrder, isNoBill, isSomeUnscanned } = details;
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        attachedTitleText={firstOrder?.de_id ? format(DE_ID_LABEL, firstOrder.de_id) : undefined}
        attachedTitleTextStyle={styles.executive}
        onAction1={details.close}
        title={ORDER_PICKUP}
        titleStyle={styles.title}
      />
      <View style={styles.body}>
        {isSomeUnscanned && (
          <Text accessibilityRole="header" style={styles.heading}>
            {ORDERS_TO_BE_PICKED}
          </Text>
        )}
        <FlatList
          contentContainerStyle={styles.orders}
          data={orders}
          getItemLayout={getItemLayout}
          initialNumToRender={4}
          keyExtractor={keyOf}
          maxToRenderPerBatch={6}
          // Never removed, only disabled: without it the list would be mounted anew and jump to its top.
          refreshControl={
            <RefreshControl
              enabled={!isNoBill}
              onRefresh={details.refresh}
              refreshing={details.isRefreshing}
            />
          }
          renderItem={isNoBill ? renderNoBillOrder : renderOrder}
          style={styles.list}
        />
        <View style={styles.footer}>
          {details.canReport && (
            <View ref={clearOfToast}>
              <Text style={styles.question}>
                {isNoBill ? ISSUE_WITH_THE_BAG : ISSUE_WITH_THE_ORDER}
                <Text accessibilityRole="button" onPress={details.openReport} style={styles.report}>
                  {REPORT_ISSUE}
                </Text>
              </Text>
            </View>
          )}
          <Button
            defaultColor={Colors.Orange}
            disabled={!details.canConfirm}
            disabledColor={Colors.LIGHT_GREY_DISABLED}
            isLoading={details.isConfirming}
            loaderColor={Colors.DARK_GREY_TITLE}
            onPress={details.confirm}
            style={styles.confirm}
            textStyle={!details.canConfirm && styles.lockedCaption}
            title={CONFIRM_PICKUP}
          />
        </View>
        {/* Lies over the list instead of replacing it, so that the list keeps its scroll position. */}
        {details.isLoading && <Loader containerStyle={StyleSheet.absoluteFill} />}
      </View>
      {details.reportedOrder && (
        <ReportPrompt
          isNoBill={isNoBill}
          order={details.reportedOrder}
          closeReport={details.closeReport}
          isReporting={details.isReporting}
          issueIndex={details.issueIndex}
          issues={details.issues}
          report={details.report}
          selectIssue={details.selectIssue}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  title: { flex: 1 },
  body: { flex: 1 },
  executive: { fontSize: Fonts.Size.Large },
  heading: { ...typographyStyles.boldWhiteTitle, paddingHorizontal: 16, paddingVertical: 12 },
  list: { flex: 1 },
  orders: { paddingBottom: 8, paddingHorizontal: 16, paddingTop: 8 },
  footer: { alignItems: 'center', gap: 12, paddingVertical: 16 },
  question: { ...typographyStyles.normalTextMedium, color: Colors.WHITE, paddingVertical: 8 },
  report: { color: Colors.RM_ORANGE, fontFamily: Fonts.Bold },
  confirm: { width: '90%' },
  lockedCaption: { color: Colors.DARK_GREY_TITLE },
});
