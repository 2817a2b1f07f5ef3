import { StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { FullPageModal } from '@/components/reusable/FullPageModal';
import { Colors } from '@/components/theme/colors';
import { DoneIcon } from '@/components/theme/icons';
import { bodyFont, headerH3Font, typographyStyles } from '@/components/theme/typography';
import { getCdnImageURL } from '@/core/texts/resources';
import { type DateOrTime, formatTimeRemaining } from '@/core/utils/dateUtils';
import { SUCCESS_HAND_IMG } from '../constants';
import { getTimeDiffInSecs } from '../cycleCountRules';
import { CYCLE_COUNT_TEXTS } from '../texts';

interface SuccessImpressionProps {
  itemImage: string;
  startTime: DateOrTime;
  endTime: DateOrTime;
  isVisible: boolean;
}

export const SuccessImpression = ({ itemImage, startTime, endTime, isVisible }: SuccessImpressionProps) => (
  <FullPageModal modalContainerStyles={styles.page} visible={isVisible}>
    <View style={styles.top}>
      <View style={styles.timeTexts}>
        <Text style={styles.caption}>{CYCLE_COUNT_TEXTS.YOU_FINISHED_COUNTING_IN}</Text>
        <Text style={styles.time}>{formatTimeRemaining(getTimeDiffInSecs(startTime, endTime))}</Text>
      </View>
      <CachedImage style={styles.hand} url={getCdnImageURL(SUCCESS_HAND_IMG)} />
    </View>
    <View style={styles.card}>
      <View>
        <CachedImage resizeMode="contain" style={styles.item} url={itemImage} />
        <DoneIcon height={28} style={styles.check} width={28} />
      </View>
      <View style={styles.cardTexts}>
        <Text accessibilityRole="header" style={styles.title}>
          {CYCLE_COUNT_TEXTS.GOOD_JOB}
        </Text>
        <Text style={styles.subtitle}>{CYCLE_COUNT_TEXTS.COUNTING_DONE_FOR_ITEM}</Text>
      </View>
    </View>
  </FullPageModal>
);

const styles = StyleSheet.create({
  page: { backgroundColor: Colors.DarkBlue, justifyContent: 'center', overflow: 'hidden', padding: 16 },
  top: { height: 204, justifyContent: 'center' },
  timeTexts: { width: 190, zIndex: 1 },
  caption: { ...typographyStyles.largeTextMedium, color: Colors.WHITE },
  time: {
    color: Colors.YELLOW,
    fontFamily: typographyStyles.size32ExtraBold.fontFamily,
    fontSize: 32,
    fontStyle: 'italic',
    marginTop: 8,
  },
  // Wider than the room beside the texts: the arm runs out of the page.
  hand: { height: 200, left: 150, position: 'absolute', width: 300 },
  card: {
    alignItems: 'center',
    backgroundColor: Colors.WHITE,
    borderRadius: 16,
    flexDirection: 'row',
    gap: 20,
    marginTop: 16,
    padding: 20,
  },
  item: { height: 110, width: 100 },
  check: { position: 'absolute', right: -8, top: -8 },
  cardTexts: { flex: 1, gap: 4 },
  title: headerH3Font(Colors.DarkBlue),
  subtitle: bodyFont(16, Colors.GRAY_80, typographyStyles.largeTextMedium.fontFamily),
});
