import { StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { getCompressedCdnImageURL } from '@/core/texts/resources';
import { useRunOnce } from '@/core/utils/timerHooks';
import { ObjectNames, ScreenNamesForInstrumentation } from '@/orders/packaging/analytics';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import { CONFIRM_PACKAGING_TRANSITION_DURATION, GIFT_IMAGES } from '../constants';
import { NudgePage } from './NudgePage';
import { ProgressButton } from './ProgressButton';

const { GIFT_BAG_TRANSITION_NOTE, PLACE_INSIDE_GIFT_BAG } = PACKAGING_TEXTS.TEXTS;

const BACKGROUND = getCompressedCdnImageURL(GIFT_IMAGES.TRANSITION_BACKGROUND, 400);

interface PackagingTransitionNudgeProps {
  handleShowTransitionScreen: (isOpen: boolean) => void;
  onConfirmPackaging: () => void;
  isConfirming?: boolean;
  orderId: string;
}

/** The last look at the order before its gift bags are closed. */
export function PackagingTransitionNudge({
  handleShowTransitionScreen,
  onConfirmPackaging,
  isConfirming = false,
  orderId,
}: PackagingTransitionNudgeProps) {
  const { logClick, logImpression } = createScreenEvents(
    ScreenNamesForInstrumentation.GIFT_BAG_SCREEN,
    orderId,
  );
  useRunOnce(() => logImpression(ObjectNames.GIFT_BAG_CONFIRM_NUDGE_IMPRESSION));
  return (
    <NudgePage
      background={<CachedImage resizeMode="cover" style={styles.background} url={BACKGROUND} />}
      onClose={() => handleShowTransitionScreen(false)}
      sheetStyle={styles.sheet}
    >
      <Text accessibilityRole="header" style={styles.title}>
        {PLACE_INSIDE_GIFT_BAG}
      </Text>
      <View style={styles.note}>
        <CachedImage resizeMode="contain" style={styles.image} url={GIFT_IMAGES.ICEBOX} />
        <Text style={styles.warning}>{GIFT_BAG_TRANSITION_NOTE}</Text>
      </View>
      <ProgressButton
        duration={CONFIRM_PACKAGING_TRANSITION_DURATION}
        isLoading={isConfirming}
        onClick={() => {
          logClick(ObjectNames.GIFT_BAG_CONFIRM_NUDGE_CLICK);
          onConfirmPackaging();
        }}
      />
    </NudgePage>
  );
}

const styles = StyleSheet.create({
  // Reaches under the sheet's round corners.
  background: { height: '64%', left: 0, position: 'absolute', right: 0, top: 0 },
  sheet: { gap: 12, justifyContent: 'space-between', minHeight: '40%' },
  title: { ...typographyStyles.XTextBold, color: Colors.DarkBlue, textAlign: 'center' },
  note: { alignItems: 'center', flexDirection: 'row' },
  image: { height: 80, marginRight: 12, width: 100 },
  warning: {
    ...typographyStyles.normalTextBold,
    color: COLOR_TOKENS.COMMS.NEGATIVE,
    flex: 1,
    lineHeight: 19,
  },
});
