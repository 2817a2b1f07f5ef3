import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { CircularProgressBar } from '@/components/reusable/widgets/CircularProgressBar';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily } from '@/components/theme/fonts';
import { captionFont, headerH5Font } from '@/components/theme/typography';
import { withoutNulls } from '@/core/utils/received';
import { INWARDING_TEXTS } from '../texts';
import { getCountToShowInTaskSummary, getProgressPercentageToShow } from './taskSummaryRules';

export interface TaskSummaryCardProps {
  /** The figures have not come yet: none is known, not even as 0. */
  isAwaited?: boolean;
  /** Counts the tasks done and those in progress instead of those that are left. */
  showTaskCompletedSummary?: boolean;
  completedTaskCount?: number | null;
  totalTaskCount?: number | null;
  inProgressTaskCount?: number | null;
  customTitleText?: string;
  showLpnSummary?: boolean;
  totalLpn?: number | null;
  startedLpnCount?: number | null;
  titleStyle?: StyleProp<TextStyle>;
  countStyle?: StyleProp<TextStyle>;
  blockStyle?: StyleProp<ViewStyle>;
}

/** How far a job is. */
export function TaskSummaryCard(props: TaskSummaryCardProps) {
  const {
    isAwaited = false,
    showTaskCompletedSummary = true,
    completedTaskCount = 0,
    totalTaskCount = 0,
    inProgressTaskCount = 0,
    customTitleText,
    showLpnSummary = false,
    totalLpn = 0,
    startedLpnCount = 0,
    titleStyle,
    countStyle,
    blockStyle,
  } = withoutNulls(props);
  const figures = [showTaskCompletedSummary, completedTaskCount, totalTaskCount] as const;
  const { TOTAL_ITEMS, REMAINING_FOR_PUTAWAY, TOTAL_LPN_COUNT, INPROGRESS_TASKS } = INWARDING_TEXTS;
  const title = customTitleText || (showTaskCompletedSummary ? TOTAL_ITEMS : REMAINING_FOR_PUTAWAY);
  const isCrowded = showLpnSummary && showTaskCompletedSummary;
  const block = (name: string, count: number, total?: number) => (
    <View style={blockStyle}>
      <Text numberOfLines={1} style={[styles.title, titleStyle]}>
        {name}
      </Text>
      <Text numberOfLines={1} style={[styles.count, isCrowded && styles.smallCount, countStyle]}>
        {isAwaited ? '–' : count}
        {total !== undefined && !isAwaited && <Text style={styles.total}>{` / ${total}`}</Text>}
      </Text>
    </View>
  );
  return (
    <View style={[styles.card, isCrowded && styles.crowded]}>
      <CircularProgressBar
        progressPercentage={isAwaited ? undefined : getProgressPercentageToShow(...figures)}
      />
      {showLpnSummary && block(TOTAL_LPN_COUNT, startedLpnCount, totalLpn)}
      {block(title, getCountToShowInTaskSummary(...figures), totalTaskCount)}
      {showTaskCompletedSummary && block(INPROGRESS_TASKS, inProgressTaskCount)}
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    backgroundColor: Colors.WHITE,
    flexDirection: 'row',
    gap: 16,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  // Three figures of three digits just fit beside the ring.
  crowded: { gap: 6, justifyContent: 'space-between', paddingHorizontal: 12 },
  title: captionFont(COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS, 12),
  count: { ...headerH5Font(COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS, FontFamily.Gilroy.Heavy), marginTop: 2 },
  smallCount: { fontSize: 15 },
  total: { color: COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS },
});
