import { StyleSheet, Text, View } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { getCompressedCdnImageURL, ResourceURL } from '@/core/texts/resources';
import { ReviewState } from '@/core/texts/reviewVocabulary';
import { getImage } from '@/orders/packaging/bagRules';
import type { PackagingBag } from '@/orders/packaging/types';
import { TEST_IDS } from '../testIds';
import { getItemCardTitle } from './packagingReviewRules';
import { ReviewBanner } from './ReviewBanner';

const IMAGE_RENDITION = 200;

interface ApprovedStatePackagingReviewListProps {
  packagingReviewList: readonly PackagingBag[];
}

/** The bags that the manager has taken off the order. Nothing is left to do about them. */
export function ApprovedStatePackagingReviewList({
  packagingReviewList,
}: ApprovedStatePackagingReviewListProps) {
  if (packagingReviewList.length === 0) return null;
  return (
    <View>
      <ReviewBanner state={ReviewState.APPROVED} />
      <View style={styles.box}>
        {packagingReviewList.map((bag) => (
          <View key={bag.id} style={styles.row} testID={TEST_IDS.APPROVED_BAG}>
            <CachedImage
              style={styles.image}
              url={getCompressedCdnImageURL(getImage(bag) || ResourceURL.PLACE_HOLDER_IMAGE, IMAGE_RENDITION)}
            />
            <Text numberOfLines={1} style={styles.title}>
              {getItemCardTitle(bag)}
            </Text>
            <View pointerEvents="none" style={styles.overlay} />
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: {
    backgroundColor: Colors.WHITE,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
    borderColor: COLOR_TOKENS.PRIMARY.GREEN_1,
    borderStyle: 'dashed',
    borderWidth: 1,
    overflow: 'hidden',
  },
  row: { alignItems: 'center', flexDirection: 'row', padding: 12 },
  image: { borderRadius: 8, height: 48, width: 48 },
  title: { ...typographyStyles.titleLarge, color: Colors.DarkBlue, flex: 1, marginLeft: 12 },
  overlay: { ...StyleSheet.absoluteFill, backgroundColor: Colors.WHITE, opacity: 0.5 },
});
