import { memo } from 'react';
import { type StyleProp, StyleSheet, Text, TouchableOpacity, View, type ViewStyle } from 'react-native';
import { InsightViewCard } from '@/components/reusable/InsightViewCard';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontSizeDLS } from '@/components/theme/fonts';
import { BellIcon, ChevronIcon } from '@/components/theme/icons';
import { allCapsFont, bodyFont } from '@/components/theme/typography';
import { formatEpochTimeAgo } from '@/core/utils/dateUtils';
import { LinearGradient } from '@/platform/LinearGradient';
import { MAVLO_SDK_TEST_IDS, MAVLO_SDK_TEXTS } from './trainingVocabulary';
import { useMavloSDKInsightViewController } from './useMavloSDKInsightViewController';

const TEST_IDS = MAVLO_SDK_TEST_IDS.MAVLO_SDK_INSIGHT_VIEW_CARD;

/** The latest announcement of the training SDK. */
export const MavloSDKInsightView = memo(({ containerStyles }: { containerStyles?: StyleProp<ViewStyle> }) => {
  const { enableAnnouncement, announcementDetails, ...actions } = useMavloSDKInsightViewController();
  const announcement = announcementDetails.announcementObject;
  if (!enableAnnouncement || !announcement) return null;
  return (
    <LinearGradient
      colors={Colors.ANNOUNCEMENT_GRADIENT}
      end={{ x: 1, y: 0 }}
      start={{ x: 0, y: 0 }}
      style={[styles.card, containerStyles]}
      testID={TEST_IDS.MAIN}
    >
      <View style={styles.header}>
        <Text style={styles.caption}>{MAVLO_SDK_TEXTS.ANNOUNCEMENT_CAPS}</Text>
        <TouchableOpacity
          accessibilityRole="button"
          hitSlop={12}
          onPress={actions.goToMavloAnnouncementScreen}
          style={styles.seeAll}
          testID={TEST_IDS.SEE_ALL}
        >
          <Text style={styles.seeAllText}>{MAVLO_SDK_TEXTS.SEE_ALL}</Text>
          <ChevronIcon color={Colors.WHITE} height={14} style={styles.forward} width={14} />
        </TouchableOpacity>
      </View>
      <InsightViewCard
        ctaText={MAVLO_SDK_TEXTS.READ_ANNOUNCEMENT}
        goToPress={() => actions.goToSingleAnnouncementScreen(announcement)}
        headerText={announcement.createdAt ? formatEpochTimeAgo(announcement.createdAt) : ''}
        icon={<BellIcon color={COLOR_TOKENS.TEXTS.LOW_EMPHASIS} height={12} width={12} />}
        imageUrl={announcement.miniThumbnail}
        title={announcement.name}
      />
    </LinearGradient>
  );
});

const styles = StyleSheet.create({
  card: { borderRadius: 20, padding: 12 },
  header: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    marginBottom: 12,
    paddingHorizontal: 4,
  },
  caption: { ...allCapsFont(Colors.WHITE, 1), lineHeight: 16 },
  seeAll: { alignItems: 'center', flexDirection: 'row', gap: 4 },
  seeAllText: { ...bodyFont(FontSizeDLS.BODY_B2.SIZE, Colors.WHITE), lineHeight: 18 },
  forward: { transform: [{ rotate: '180deg' }] },
});
