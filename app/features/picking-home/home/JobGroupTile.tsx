import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { Tab } from '@/components/reusable/widgets/Tab';
import { Tag } from '@/components/reusable/widgets/Tag';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily } from '@/components/theme/fonts';
import { headerH5Font } from '@/components/theme/typography';
import { PICKING_TEST_IDS } from '@/orders/testIds';
import type { OrderJobGroup } from '@/orders/types';

function getLook({ isDelayed, count, showNotification }: OrderJobGroup) {
  if (isDelayed) return { tile: styles.delayed, badge: styles.delayedBadge, count: styles.delayedCount };
  if (count === 0) return { tile: styles.empty };
  if (showNotification) return { tile: styles.waiting, badge: styles.newBadge, count: styles.newCount };
  return { tile: styles.waiting, badge: styles.waitingBadge, count: styles.waitingCount };
}

interface Props {
  group: OrderJobGroup;
  onPress: (group: OrderJobGroup) => void;
}

/** A group of orders or tasks, as one button. */
export const JobGroupTile = memo(({ group, onPress }: Props) => {
  const look = getLook(group);
  return (
    <Tab
      containerStyle={[styles.tile, look.tile]}
      customView={
        group.count > 0 && (
          <Tag
            textStyles={[styles.count, look.count]}
            title={String(group.count)}
            wrapperStyles={[styles.badge, look.badge]}
          />
        )
      }
      iconHeight={20}
      onTabClick={() => onPress(group)}
      testId={PICKING_TEST_IDS.HOME_SCREEN.TAB}
      title={group.jobStateDesc}
      titleStyle={styles.title}
    />
  );
});

const { RED_1, RED_2, YELLOW_2 } = COLOR_TOKENS.SECONDARY;
const { WARNING } = COLOR_TOKENS.COMMS;

const styles = StyleSheet.create({
  tile: { marginHorizontal: 16, marginVertical: 6, minHeight: 64, paddingVertical: 10 },
  title: { ...headerH5Font(COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS), lineHeight: 24 },
  badge: { borderRadius: 18, borderWidth: 1, minHeight: 36, minWidth: 44, paddingHorizontal: 12 },
  count: { ...headerH5Font(undefined, FontFamily.Gilroy.Heavy), lineHeight: 22 },

  delayed: { backgroundColor: RED_2, borderColor: RED_1 },
  delayedBadge: { borderColor: RED_1 },
  delayedCount: { color: RED_1 },

  waiting: { backgroundColor: YELLOW_2, borderColor: WARNING },
  waitingBadge: { borderColor: WARNING },
  waitingCount: { color: WARNING },
  newBadge: { backgroundColor: RED_1, borderColor: RED_1 },
  newCount: { color: Colors.WHITE },

  empty: { backgroundColor: Colors.WHITE, borderColor: COLOR_TOKENS.DISABLED.SLATE_ALPHA_15 },
});
