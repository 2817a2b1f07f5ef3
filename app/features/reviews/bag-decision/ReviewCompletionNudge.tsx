import { StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { Popup } from '@/components/reusable/Popup';
import { Colors } from '@/components/theme/colors';
import { SuccessMark } from '@/components/theme/illustrations';
import { typographyStyles } from '@/components/theme/typography';
import { useScreenTimeout } from '@/core/navigation/screenFocus';
import { TEXTS } from '@/core/texts/texts';
import { getMediaURL } from '@/orders/packaging/constants';

const REVIEW_IMAGES = { REJECTED: getMediaURL('review-rejected.png') };
const SHOWN_IN_MS = 2000;

/** Tells for a moment what the manager decided. */
export function ReviewCompletionNudge({ isApproval, onClose }: { isApproval: boolean; onClose: () => void }) {
  useScreenTimeout(onClose, SHOWN_IN_MS);
  return (
    <Popup disableBackDropClose hideCloseCTA isVisible>
      <View style={[styles.picture, isApproval ? styles.tick : styles.cross]}>
        {isApproval ? (
          <SuccessMark height={80} width={80} />
        ) : (
          <CachedImage style={styles.rejected} url={REVIEW_IMAGES.REJECTED} />
        )}
      </View>
      <Text style={styles.text}>
        {isApproval
          ? TEXTS.PACKAGING_REVIEWS_FLOW.APPROVED_REMOVAL
          : TEXTS.PACKAGING_REVIEWS_FLOW.REJECTED_REMOVAL}
      </Text>
    </Popup>
  );
}

const styles = StyleSheet.create({
  picture: { alignSelf: 'center', position: 'absolute' },
  tick: { top: -40 },
  cross: { top: -50 },
  rejected: { height: 100, width: 110 },
  text: {
    ...typographyStyles.XLTextBold,
    color: Colors.DarkBlue,
    marginBottom: 20,
    marginTop: 48,
    textAlign: 'center',
  },
});
