import { memo } from 'react';
import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { navigateScreen } from '@/core/navigation/navigationService';
import { ScreenNames } from '@/core/navigation/screenNames';
import { format } from '@/core/utils/stringUtils';
import type { ReviewSku } from '@/features/reviews/types';
import { filterReviewItems } from '../pickingItemRules';
import { ORDER_PICKING_TEST_IDS } from '../testIds';
import { ORDER_PICKING_TEXTS } from '../texts';

interface ReviewBoxProps {
  skus?: readonly ReviewSku[];
  orderJobId?: string;
}

const SEPARATOR = ' . ';

/** How the order's reports stand. Opens their list. */
export const ReviewBox = memo(function ReviewBox({ skus = [], orderJobId = '' }: ReviewBoxProps) {
  const buckets = filterReviewItems(skus);
  const isOpen = buckets.pending.length > 0 || buckets.rejected.length > 0;
  const counts = Object.entries(buckets).flatMap(([name, reviews]) =>
    reviews.length > 0 ? [`${reviews.length} ${name}`] : [],
  );
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={0.8}
      onPress={() => navigateScreen(ScreenNames.ITEMS_WITH_MANAGER_FOR_REVIEW, { orderJobId })}
      style={[styles.box, { backgroundColor: isOpen ? Colors.Orange : Colors.BRAND_SUCCESS }]}
      testID={ORDER_PICKING_TEST_IDS.REVIEW_BOX.REVIEW_BOX}
    >
      <Text style={styles.title}>{ORDER_PICKING_TEXTS.REVIEW_BOX_TITLE}</Text>
      <Text style={styles.total}>{format(ORDER_PICKING_TEXTS.TOTAL_ITEMS, skus.length)}</Text>
      <View style={styles.rule} />
      <Text style={styles.counts}>{counts.join(SEPARATOR)}</Text>
    </TouchableOpacity>
  );
});

const styles = StyleSheet.create({
  box: { borderRadius: 12, padding: 16 },
  title: { color: Colors.WHITE, fontFamily: Fonts.Bold, fontSize: Fonts.Size.Large },
  total: { color: Colors.WHITE, fontFamily: Fonts.Medium, fontSize: Fonts.Size.Normal, marginTop: 4 },
  rule: { backgroundColor: Colors.WHITE, height: StyleSheet.hairlineWidth, marginVertical: 12, opacity: 0.6 },
  counts: {
    color: Colors.WHITE,
    fontFamily: Fonts.Bold,
    fontSize: Fonts.Size.Normal,
    textAlign: 'center',
  },
});
