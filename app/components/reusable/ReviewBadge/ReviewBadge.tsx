import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { isManagerRole } from '@/core/session/userRules';
import type { RootState } from '@/core/store/store';
import { useSelectorWrapper } from '@/core/store/storeHooks';

const MOST_SHOWN = 10;

/** How many reviews wait for a manager. The counts outlast his logout, and a loader must not see them. */
function countReviews({ Auth, ItemReviewsFlow: flow }: RootState) {
  if (!isManagerRole(Auth.userRole)) return 0;
  return flow.itemsCount + flow.imageUploadIssueCount + flow.packagingItemsCount;
}

/** Lies over the menu button in a screen's top corner. */
export function ReviewBadge() {
  const count = useSelectorWrapper(countReviews);
  if (count === 0) return null;
  return (
    <View style={styles.badge} testID="reviewCount">
      <Text style={styles.text}>{count > MOST_SHOWN ? `${MOST_SHOWN}+` : count}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    backgroundColor: Colors.REDISH_PINK,
    borderRadius: 9,
    height: 18,
    justifyContent: 'center',
    left: 32,
    pointerEvents: 'none',
    position: 'absolute',
    top: 8,
    width: 18,
  },
  text: { color: Colors.WHITE, fontFamily: Fonts.Bold, fontSize: Fonts.Size.XS },
});
