import { StyleSheet, Text, View } from 'react-native';
import { HeaderBarCustom2 } from '@/components/reusable/HeaderBarCustom2';
import { ReusableButton } from '@/components/reusable/ReusableButton';
import { Colors } from '@/components/theme/colors';
import { Fonts } from '@/components/theme/fonts';
import { typographyStyles } from '@/components/theme/typography';
import type { PickerOrderJob } from '@/orders/types';
import { Image } from '@/platform/Image';
import { getAttachedTitle, getHeaderSubtitle, getOrderHeaderTitle } from '../pickingItemRules';
import { ORDER_PICKING_TEST_IDS } from '../testIds';
import { ORDER_PICKING_TEXTS } from '../texts';

const { BULK_ORDER_RECEIVED, PLEASE_USE_TROLLEY, CLOTH_BAGS, WHILE_PACKAGING, START_PICKING } =
  ORDER_PICKING_TEXTS;

interface BulkOrderNudgeProps {
  currentOrderJob?: Pick<PickerOrderJob, 'orderJobId' | 'orderJobCreateTime'>;
  onCloseNudge: () => void;
}

/** Tells the picker to use a trolley, since the order is large. */
export const BulkOrderNudge = ({ currentOrderJob, onCloseNudge }: BulkOrderNudgeProps) => (
  <View style={styles.nudge}>
    <HeaderBarCustom2
      attachedTitleText={getAttachedTitle(currentOrderJob?.orderJobId)}
      attachedTitleTextStyle={styles.attachedTitle}
      subTitle={getHeaderSubtitle(currentOrderJob?.orderJobCreateTime)}
      title={getOrderHeaderTitle(currentOrderJob?.orderJobId)}
    />
    <View style={styles.content}>
      <Image source={require('@/assets/images/trolley.webp')} style={styles.trolley} />
      <Text style={styles.title}>{BULK_ORDER_RECEIVED}</Text>
      <Text style={styles.advice}>
        {PLEASE_USE_TROLLEY}
        <Text style={styles.bags}>{CLOTH_BAGS}</Text>
        {WHILE_PACKAGING}
      </Text>
    </View>
    <ReusableButton
      customStyles={styles.button}
      onPress={onCloseNudge}
      testId={ORDER_PICKING_TEST_IDS.BULK_ORDER_NUDGE.BUTTON}
      title={START_PICKING}
    />
  </View>
);

const styles = StyleSheet.create({
  nudge: { flex: 1 },
  attachedTitle: { color: Colors.ORANGE_PRIMARY },
  content: { alignItems: 'center', flex: 1, justifyContent: 'center', padding: 32 },
  trolley: { height: 140, width: 140 },
  title: { ...typographyStyles.size24TextBold, color: Colors.WHITE, marginTop: 24, textAlign: 'center' },
  advice: {
    color: Colors.WHITE,
    fontFamily: Fonts.Regular,
    fontSize: Fonts.Size.Large,
    lineHeight: 24,
    marginTop: 12,
    textAlign: 'center',
  },
  bags: { fontFamily: Fonts.Bold },
  button: { margin: 20 },
});
