import { memo } from 'react';
import { Text, TouchableOpacity, View } from 'react-native';
import { TaskCard } from '@/components/reusable/TaskCard';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { ClockIcon, ColdIcon } from '@/components/theme/icons';
import { ReviewState } from '@/core/texts/reviewVocabulary';
import { TEXTS } from '@/core/texts/texts';
import { formatEpochTimestamp } from '@/core/utils/dateUtils';
import type { ReviewOrder } from '../types';
import { styles } from './ReviewQueue.styles';

const { ACCEPT_REQUEST_ACTION, REJECT_REQUEST_ACTION } = TEXTS.IMAGE_UPLOAD_FLOW;

type OnDecide = (order: ReviewOrder, decision: ReviewState) => void;

function Decisions({ order, onDecide }: { order: ReviewOrder; onDecide: OnDecide }) {
  return (
    <View style={styles.decisions}>
      <TouchableOpacity
        accessibilityRole="button"
        onPress={() => onDecide(order, ReviewState.REJECTED)}
        style={[styles.decision, styles.reject]}
      >
        <Text style={styles.decisionText}>{REJECT_REQUEST_ACTION}</Text>
      </TouchableOpacity>
      <TouchableOpacity
        accessibilityRole="button"
        onPress={() => onDecide(order, ReviewState.APPROVED)}
        style={[styles.decision, styles.accept]}
      >
        <Text style={styles.decisionText}>{ACCEPT_REQUEST_ACTION}</Text>
      </TouchableOpacity>
    </View>
  );
}

interface Props {
  order: ReviewOrder;
  label: string;
  onPress?: (order: ReviewOrder) => void;
  /** Puts the buttons for the decision on the card itself. */
  onDecide?: OnDecide;
  hideStatus?: boolean;
}

/** An order whose picker waits for the manager. */
export const ReviewCard = memo(function ReviewCard({ order, label, onPress, onDecide, hideStatus }: Props) {
  const { id, orderId, pickerName, createdAt, containsPerishableItems } = order.orderDetails;
  return (
    <TaskCard
      actionButtonCustomUI={onDecide && <Decisions onDecide={onDecide} order={order} />}
      hasImageUploadIssue={onDecide && Boolean(order.imageUploadIssueDetails?.status)}
      id={String(id)}
      leftBottomText={pickerName}
      leftMiddleText={orderId}
      leftTopText={label}
      leftTopTextBgColor={COLOR_TOKENS.SECONDARY.BRICK_3}
      leftTopTextStyle={styles.label}
      onClick={() => onPress?.(order)}
      rightBottomTextCustomUI={
        !hideStatus && (
          <View style={styles.line}>
            <ClockIcon color={Colors.Orange} height={14} width={14} />
            <Text style={styles.status}>{TEXTS.ITEM_REVIEWS_FLOW.IN_PROGRESS}</Text>
          </View>
        )
      }
      rightTopTextCustomUI={
        <View style={styles.corner}>
          {containsPerishableItems && !hideStatus && (
            <View style={styles.line}>
              <ColdIcon color={Colors.SKY_BLUE} height={12} width={12} />
              <Text style={styles.cold}>{TEXTS.COLD_ITEMS}</Text>
            </View>
          )}
          <Text style={styles.time}>{formatEpochTimestamp(createdAt)}</Text>
        </View>
      }
    />
  );
});
