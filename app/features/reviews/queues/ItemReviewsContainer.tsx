import { useCallback } from 'react';
import { ActivityIndicator, Text, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { ReviewIssueType } from '@/core/texts/reviewVocabulary';
import { TEXTS } from '@/core/texts/texts';
import type { ReviewOrder } from '../types';
import { ReviewCard } from './ReviewCard';
import { ReviewQueue } from './ReviewQueue';
import { styles } from './ReviewQueue.styles';
import { useItemReviewsController } from './useItemReviewsController';

/** The queue of reported items, or that of photos which can't be taken. */
function ItemReviewsContainer({ issueType }: { issueType?: typeof ReviewIssueType.IMAGE_UPLOAD }) {
  const { openOrder, decide, isDeciding, ...queue } = useItemReviewsController(issueType);
  const renderOrder = useCallback(
    ({ item }: { item: ReviewOrder }) =>
      issueType ? (
        <ReviewCard
          label={TEXTS.IMAGE_UPLOAD_FLOW.IMAGE_UPLOAD_ISSUE_REVIEW}
          onDecide={decide}
          order={item}
        />
      ) : (
        <ReviewCard label={TEXTS.ITEM_REVIEWS_FLOW.PICK_ITEM_REVIEW} onPress={openOrder} order={item} />
      ),
    [issueType, openOrder, decide],
  );
  return (
    <>
      <ReviewQueue
        isRefreshing={queue.isRefreshing}
        isWaiting={queue.isWaiting}
        orders={queue.orders}
        refresh={queue.refresh}
        renderOrder={renderOrder}
        title={
          issueType ? TEXTS.IMAGE_UPLOAD_FLOW.IMAGE_UPLOAD_ISSUES_TITLE : TEXTS.ITEM_REVIEWS_FLOW.ITEM_REVIEWS
        }
        tryAgain={queue.tryAgain}
      />
      {isDeciding && (
        <View style={styles.overlay}>
          <ActivityIndicator color={Colors.Orange} size="large" />
          <Text style={styles.overlayText}>{TEXTS.REVIEW_REQUEST_IN_PROGRESS}</Text>
        </View>
      )}
    </>
  );
}

export const ItemReviewsHomeScreen = () => <ItemReviewsContainer />;

export const ImageUploadIssuesHomeScreen = () => (
  <ItemReviewsContainer issueType={ReviewIssueType.IMAGE_UPLOAD} />
);
