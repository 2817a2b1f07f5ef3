import { useCallback } from 'react';
import { Text, TouchableOpacity, View } from 'react-native';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { RecyclingList } from '@/components/reusable/RecyclerFlatList/RecyclingList';
import { TEXTS } from '@/core/texts/texts';
import { RefreshControl } from '@/platform/RefreshControl';
import type { ReviewSku } from '../types';
import { styles } from './itemDecision.styles';
import { ReviewSkuCard } from './ReviewSkuCard';
import { usePickItemForReviewController } from './usePickItemForReviewController';

const keyOf = ({ skuId }: ReviewSku) => skuId;

/** What a picker reported in one order. */
export function PickItemForReviewScreen() {
  const { orderJobId, skus, isRefreshing, refresh, openSku, goBack } = usePickItemForReviewController();
  const renderSku = useCallback(
    ({ item }: { item: ReviewSku }) => (
      <TouchableOpacity accessibilityRole="button" onPress={() => openSku(item)}>
        <ReviewSkuCard sku={item} />
      </TouchableOpacity>
    ),
    [openSku],
  );
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2
        action1Type={ActionType.BACK}
        onAction1={goBack}
        subTitle={orderJobId || ' '}
        title={TEXTS.ITEM_REVIEWS_FLOW.PICK_ITEM_REVIEW_CAPITAL}
      />
      <Text style={styles.caption}>{TEXTS.ITEMS_TO_BE_REVIEWED}</Text>
      {skus.length > 0 && (
        <RecyclingList
          contentContainerStyle={[styles.frame, styles.listContent]}
          data={skus}
          keyExtractor={keyOf}
          refreshControl={<RefreshControl onRefresh={refresh} refreshing={isRefreshing} />}
          renderItem={renderSku}
          style={styles.list}
        />
      )}
    </View>
  );
}
