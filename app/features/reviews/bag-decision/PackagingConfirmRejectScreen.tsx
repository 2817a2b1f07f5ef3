import { useCallback } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { AwaitedData } from '@/components/reusable/AwaitedData';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { Colors } from '@/components/theme/colors';
import { TEXTS } from '@/core/texts/texts';
import { RefreshControl } from '@/platform/RefreshControl';
import type { PackagingReviewSku } from '../types';
import { Crouton } from './Crouton';
import { ReviewCompletionNudge } from './ReviewCompletionNudge';
import { ReviewItemCard } from './ReviewItemCard';
import { ReviewPopup } from './ReviewPopup';
import { usePackagingConfirmRejectController } from './usePackagingConfirmRejectController';

const getPickerFirstName = (name?: string | null) => name?.split(' ')[0] ?? '';

/** Where a manager decides which bags an order may do without. */
export function PackagingConfirmRejectScreen() {
  const { bags, nudge, handleCTA, ...order } = usePackagingConfirmRejectController();
  const renderBag = useCallback(
    ({ item }: { item: PackagingReviewSku }) => <ReviewItemCard handleCTA={handleCTA} item={item} />,
    [handleCTA],
  );
  if (nudge) {
    return (
      <View style={styles.screen}>
        <ReviewCompletionNudge isApproval={nudge.isApproval} onClose={order.handleReviewNudgeClose} />
      </View>
    );
  }
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        onAction1={order.handleBack}
        subTitle={`Picker: ${getPickerFirstName(order.pickerName)} • Order Id: ${order.orderJobId}`}
        title={TEXTS.PACKAGING_REVIEWS_FLOW.PACKAGING_REMOVAL}
      />
      <Crouton title={TEXTS.PACKAGING_REVIEWS_FLOW.HURRY_CROUTON_TITLE} />
      {order.isWaiting && (
        <View style={styles.waiting}>
          <AwaitedData tryAgain={order.tryAgain} />
        </View>
      )}
      {bags.length > 0 && (
        <FlatList
          contentContainerStyle={styles.list}
          data={bags}
          keyExtractor={({ id }) => String(id)}
          maxToRenderPerBatch={5}
          refreshControl={<RefreshControl onRefresh={order.refresh} refreshing={order.isRefreshing} />}
          renderItem={renderBag}
          windowSize={5}
        />
      )}
      <ReviewPopup
        handleConfirm={order.handleConfirm}
        handleDecline={order.handleDecline}
        isLoading={order.isLoading}
        popUpData={order.popUpData}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.DarkBlue, flex: 1 },
  waiting: { flex: 1, justifyContent: 'center' },
  list: { padding: 16, paddingBottom: 0 },
});
