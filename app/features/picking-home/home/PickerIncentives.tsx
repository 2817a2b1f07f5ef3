import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { LockIcon } from '@/components/theme/icons';
import { bodyFont, headerH2Font } from '@/components/theme/typography';
import { replaceWithParam } from '@/core/utils/stringUtils';
import { PICKING_TEST_IDS } from '@/orders/testIds';
import { PICKING_TEXTS } from '@/orders/texts';
import { MetricCard } from '../components/MetricCard';
import type { PickerHomeIncentives } from '../performance/metricsTypes';

interface Props {
  pickerIncentives: PickerHomeIncentives | null;
  isGigWorker: boolean;
  onCTAPress: () => void;
}

/** What the order programme pays this month, and what is still to be done for it. */
export const PickerIncentives = memo(({ pickerIncentives, isGigWorker, onCTAPress }: Props) => {
  if (!pickerIncentives) return null;
  const { orderProgramUnlocked, orderProgramRemainingTarget } = pickerIncentives;
  return (
    <View style={styles.gap}>
      <MetricCard
        ctaLabel={isGigWorker ? PICKING_TEXTS.INCENTIVES_AND_EARNINGS : PICKING_TEXTS.INCENTIVES}
        date={pickerIncentives.currentDate}
        onCTAPress={onCTAPress}
        showCta
        title={PICKING_TEXTS.TODAYS_INCENTIVES}
      >
        <View testID={PICKING_TEST_IDS.PICKER_INCENTIVES.MAIN}>
          <Text style={styles.caption}>{PICKING_TEXTS.ORDER_PROGRAM}</Text>
          <View style={styles.row}>
            <Text style={[styles.value, !orderProgramUnlocked && styles.notEarned]}>
              {pickerIncentives.orderProgramValueRs}
            </Text>
            {!orderProgramUnlocked && <LockIcon height={26} width={26} />}
          </View>
          <Text style={[styles.status, { color: pickerIncentives.orderProgramStatusColor }]}>
            {pickerIncentives.orderProgramStatus}
          </Text>
          {orderProgramRemainingTarget ? (
            <Text style={styles.remaining}>
              {replaceWithParam(
                PICKING_TEXTS.COMPLETE_X_ORDERS_TO_GET_INCENTIVES,
                String(orderProgramRemainingTarget),
              )}
            </Text>
          ) : null}
        </View>
      </MetricCard>
    </View>
  );
});

const { HIGHEST_EMPHASIS, HIGH_EMPHASIS, LIGHT_MEDIUM_EMPHASIS } = COLOR_TOKENS.TEXTS;

const styles = StyleSheet.create({
  gap: { marginTop: 16 },
  caption: {
    ...bodyFont(FontSizeDLS.BODY_B1.SIZE, LIGHT_MEDIUM_EMPHASIS, FontFamily.Gilroy.Medium),
    lineHeight: 20,
  },
  row: { alignItems: 'center', flexDirection: 'row', gap: 8 },
  value: { ...headerH2Font(HIGHEST_EMPHASIS), lineHeight: 36 },
  notEarned: { color: COLOR_TOKENS.DISABLED.SLATE_ALPHA_60 },
  status: { ...bodyFont(FontSizeDLS.BODY_B1.SIZE), lineHeight: 20 },
  remaining: {
    ...bodyFont(FontSizeDLS.BODY_B2.SIZE, HIGH_EMPHASIS, FontFamily.Gilroy.Medium),
    lineHeight: 20,
    marginTop: 8,
  },
});
