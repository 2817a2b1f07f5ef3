import type { ReactElement } from 'react';
import { Text, View } from 'react-native';
import { AwaitedData } from '@/components/reusable/AwaitedData';
import { ActionType, HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { RecyclingList } from '@/components/reusable/RecyclerFlatList/RecyclingList';
import { ReviewBadge } from '@/components/reusable/ReviewBadge';
import { toggleDrawer } from '@/core/navigation/navigationService';
import { TEXTS } from '@/core/texts/texts';
import { RefreshControl } from '@/platform/RefreshControl';
import type { ReviewOrder } from '../types';
import { styles } from './ReviewQueue.styles';

const keyOf = ({ orderDetails }: ReviewOrder) => String(orderDetails.id);

interface Props {
  title: string;
  sectionTitle?: string;
  orders: ReviewOrder[];
  isWaiting: boolean;
  tryAgain?: () => void;
  isRefreshing: boolean;
  refresh: () => void;
  renderOrder: (row: { item: ReviewOrder }) => ReactElement;
}

/** The page of one queue. */
export function ReviewQueue({ title, sectionTitle, orders, isWaiting, ...list }: Props) {
  return (
    <View style={styles.screen}>
      <HeaderBarCustom2 action1Type={ActionType.HAMBURGER} onAction1={toggleDrawer} title={title} />
      <ReviewBadge />
      {isWaiting ? (
        <View style={styles.waiting}>
          <AwaitedData tryAgain={list.tryAgain} />
        </View>
      ) : (
        <>
          {sectionTitle && (
            <View style={styles.section}>
              <Text accessibilityRole="header" style={styles.sectionTitle}>
                {sectionTitle}
              </Text>
              <View style={styles.rule} />
            </View>
          )}
          <RecyclingList
            contentContainerStyle={styles.list}
            data={orders}
            keyExtractor={keyOf}
            ListEmptyComponent={<Text style={styles.empty}>{TEXTS.NO_UPCOMING_TASKS_FOUND}</Text>}
            refreshControl={<RefreshControl onRefresh={list.refresh} refreshing={list.isRefreshing} />}
            renderItem={list.renderOrder}
            showsVerticalScrollIndicator={false}
          />
        </>
      )}
    </View>
  );
}
