import { memo, type ReactNode, useState } from 'react';
import { type StyleProp, Text, type TextStyle, TouchableOpacity, View, type ViewStyle } from 'react-native';
import type { TimeLeft } from '@/core/utils/dateUtils';
import { ExpiryStaticTimer } from './ExpiryStaticTimer';
import { styles } from './TaskCard.styles';

/** The part of the badge that needs no room: it lies over the card's margin, or is see-through. */
const BADGE_OVERLAP = 36;

export interface TaskCardProps {
  id: string;
  onClick?: (id: string) => void;
  leftTopText?: string;
  leftTopTextBgColor?: string;
  leftTopTextStyle?: StyleProp<TextStyle>;
  leftMiddleText?: string;
  leftMiddleTextCustomUI?: ReactNode;
  leftBottomText?: string | null;
  /** Read as a flag: anything truthy makes `leftBottomText` bold and black. */
  leftBottomTextStyle?: unknown;
  rightTopText?: string;
  rightTopTextCustomUI?: ReactNode;
  rightBottomText?: string;
  rightBottomTextCustomUI?: ReactNode;
  hasImageUploadIssue?: boolean;
  /** Under the content, only with `hasImageUploadIssue`. */
  actionButtonCustomUI?: ReactNode;
  prExpiryTimer?: TimeLeft;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A card of fixed height for the lists of jobs, tasks and reviews. */
export const TaskCard = memo(function TaskCard(props: TaskCardProps) {
  const { id, onClick, hasImageUploadIssue, prExpiryTimer } = props;
  const [badgeWidth, setBadgeWidth] = useState(0);
  return (
    <View style={[styles.card, hasImageUploadIssue && styles.tallCard, props.containerStyle]}>
      <TouchableOpacity
        accessibilityRole="button"
        activeOpacity={hasImageUploadIssue ? 1 : 0.2}
        onPress={() => onClick?.(id)}
        style={styles.touchable}
        testID="taskcard"
      >
        <View style={styles.content}>
          <View style={[styles.label, { backgroundColor: props.leftTopTextBgColor }]}>
            <Text numberOfLines={1} style={[styles.labelText, props.leftTopTextStyle]}>
              {props.leftTopText || ' '}
            </Text>
          </View>
          {props.leftMiddleTextCustomUI ?? (
            <Text numberOfLines={1} style={styles.middleText}>
              {props.leftMiddleText || ' '}
            </Text>
          )}
          <View
            style={[
              styles.bottomLine,
              prExpiryTimer && { marginRight: Math.max(badgeWidth - BADGE_OVERLAP, 0) },
            ]}
          >
            <Text
              numberOfLines={1}
              style={[
                styles.leftBottom,
                props.leftBottomTextStyle ? styles.strongBottomText : styles.bottomText,
              ]}
            >
              {props.leftBottomText || ' '}
            </Text>
            {props.rightBottomTextCustomUI ?? (
              <Text style={styles.bottomText}>{props.rightBottomText || ' '}</Text>
            )}
          </View>
          <View style={styles.rightTop}>
            {props.rightTopTextCustomUI ?? <Text style={styles.labelText}>{props.rightTopText || ' '}</Text>}
          </View>
        </View>
        {hasImageUploadIssue && props.actionButtonCustomUI}
      </TouchableOpacity>
      {prExpiryTimer && <ExpiryStaticTimer onWidth={setBadgeWidth} prExpiryTimer={prExpiryTimer} />}
    </View>
  );
});
