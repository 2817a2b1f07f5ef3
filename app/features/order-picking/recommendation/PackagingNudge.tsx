import { ScrollView, Text, View } from 'react-native';
import { CachedImage } from '@/components/reusable/CachedImage';
import { ReusableButton } from '@/components/reusable/ReusableButton';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { getCdnImageURL, ResourceURL } from '@/core/texts/resources';
import { format } from '@/core/utils/stringUtils';
import type { PackagingBag } from '@/orders/packaging/types';
import { IMAGE_ASSETS } from '../constants';
import { ORDER_PICKING_TEST_IDS } from '../testIds';
import { NUDGE_HEADER_TEXT, ORDER_PICKING_TEXTS } from '../texts';
import { ENudgeType } from '../types';
import { GreenBag } from './GreenBag';
import { styles } from './PackagingNudge.styles';

const TEST_ID = ORDER_PICKING_TEST_IDS.PKG_RECOMMENDATION;

interface PackagingNudgeProps {
  nudgeType: ENudgeType;
  packagingRecommendation: readonly PackagingBag[];
  orderJobId: string;
  onCloseNudge: () => void;
}

/** The bags to take along. */
export function PackagingNudge({
  nudgeType,
  packagingRecommendation,
  orderJobId,
  onCloseNudge,
}: PackagingNudgeProps) {
  const isReusable = nudgeType === ENudgeType.REUSABLE_NUDGE;
  const accent = isReusable ? Colors.YELLOW_20 : COLOR_TOKENS.PRIMARY.GREEN_1;
  return (
    <View style={styles.nudge} testID={TEST_ID.PKG_RECOMMENDATION}>
      <View style={styles.band}>
        <View style={[styles.disc, { backgroundColor: accent }]} />
        <View style={styles.order}>
          <Text style={[styles.newOrder, { color: accent }]}>{ORDER_PICKING_TEXTS.NEW_ORDER}</Text>
          <Text accessibilityRole="header" style={styles.orderId}>
            {format(ORDER_PICKING_TEXTS.ORDER_HASH, orderJobId)}
          </Text>
        </View>
        {isReusable ? (
          <CachedImage
            resizeMode="contain"
            style={styles.picture}
            url={getCdnImageURL(IMAGE_ASSETS.REUSABLE_BAG_IAMGE)}
          />
        ) : (
          <View>
            <GreenBag />
          </View>
        )}
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        <Text style={styles.heading}>{NUDGE_HEADER_TEXT[nudgeType]}</Text>
        <View style={styles.bags}>
          {packagingRecommendation.map((bag, index) => (
            <BagTile bag={bag} key={index} />
          ))}
        </View>
      </ScrollView>
      <ReusableButton
        customStyles={styles.button}
        onPress={onCloseNudge}
        testId={TEST_ID.PKG_RECOMMENDATION_CTA}
        title={ORDER_PICKING_TEXTS.START_PICKING}
      />
    </View>
  );
}

const BagTile = ({ bag }: { bag: PackagingBag }) => (
  <View style={styles.tile} testID={TEST_ID.PKG_RECOMMENDATION_ITEM}>
    <View style={styles.card}>
      <CachedImage
        resizeMode="contain"
        style={styles.bag}
        url={getCdnImageURL(bag.images?.[0] || ResourceURL.PLACE_HOLDER_IMAGE)}
      />
    </View>
    <Text style={styles.quantity}>{format(ORDER_PICKING_TEXTS.QUANTITY, bag.quantity)}</Text>
    <Text style={styles.material}>{bag.packagingMaterialType}</Text>
  </View>
);
