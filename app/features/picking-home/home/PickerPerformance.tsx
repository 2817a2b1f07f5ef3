import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { ProgressBar } from '@/components/reusable/ProgressBar';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { TimerIcon } from '@/components/theme/icons';
import { bodyFont, headerH4Font } from '@/components/theme/typography';
import { formatHours } from '@/core/utils/dateUtils';
import { PICKING_TEST_IDS } from '@/orders/testIds';
import { PICKING_TEXTS } from '@/orders/texts';
import { MetricCard } from '../components/MetricCard';
import { MetricCounts } from '../components/MetricCounts';
import {
  LOGIN_HOURS_MAX_DURATION_HRS,
  MINIMUM_PICKER_PERFORMANCE_HOURS,
  PICKER_METRICS_LOGIN_HOURS_POINTER,
  RECOMMENDED_LOGIN_HOURS,
} from '../constants';
import type { PickerHomeMetrics } from '../performance/metricsTypes';

const TEST_IDS = PICKING_TEST_IDS.PICKER_PERFORMANCE;

function LoginHours({ hours }: { hours: number }) {
  const isBelowTarget = hours < RECOMMENDED_LOGIN_HOURS;
  return (
    <View style={[styles.panel, isBelowTarget && styles.belowTarget]}>
      <ProgressBar
        currentValue={hours}
        iconStyle={hours < MINIMUM_PICKER_PERFORMANCE_HOURS && styles.pinned}
        maxValue={LOGIN_HOURS_MAX_DURATION_HRS}
        pointers={PICKER_METRICS_LOGIN_HOURS_POINTER}
        progressBarColor={isBelowTarget ? COLOR_TOKENS.COMMS.WARNING : undefined}
      />
    </View>
  );
}

interface Props {
  pickerMetrics: PickerHomeMetrics | null;
  onCTAPress: () => void;
}

/** The picker's day so far. */
export const PickerPerformance = memo(({ pickerMetrics, onCTAPress }: Props) => {
  if (!pickerMetrics) return null;
  const { currentDate, loginDurationHrs, pickingHrs, ordersPicked, c2bTimeMins, igccCount } = pickerMetrics;
  const counts = [
    { title: PICKING_TEXTS.ORDERS, count: ordersPicked },
    { title: PICKING_TEXTS.C2B, count: `${c2bTimeMins}m` },
    { title: PICKING_TEXTS.IGCC_ORDERS, count: igccCount },
  ];
  return (
    <MetricCard
      ctaLabel={PICKING_TEXTS.PERFORMANCE}
      date={currentDate}
      onCTAPress={onCTAPress}
      showCta
      title={PICKING_TEXTS.TODAYS_PERFORMANCE}
    >
      <View testID={TEST_IDS.MAIN}>
        <View style={styles.row}>
          <Text style={styles.label}>{PICKING_TEXTS.LOGIN_HOURS}</Text>
          <TimerIcon color={COLOR_TOKENS.TEXTS.HIGH_EMPHASIS} height={18} width={18} />
          <Text style={styles.hours} testID={TEST_IDS.DATE}>
            {formatHours(loginDurationHrs)}
          </Text>
        </View>
        <LoginHours hours={loginDurationHrs} />
        <View style={styles.row}>
          <Text style={styles.label}>{PICKING_TEXTS.PICKING_HOURS}</Text>
          <Text style={styles.hours}>{formatHours(pickingHrs)}</Text>
          <View style={styles.rule} />
        </View>
        <MetricCounts metrics={counts} style={styles.counts} />
      </View>
    </MetricCard>
  );
});

const styles = StyleSheet.create({
  row: { alignItems: 'center', flexDirection: 'row', gap: 6 },
  label: {
    ...bodyFont(FontSizeDLS.BODY_B1.SIZE, COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS, FontFamily.Gilroy.Medium),
    lineHeight: 20,
  },
  hours: { ...headerH4Font(COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS, FontFamily.Gilroy.Heavy), lineHeight: 26 },
  panel: {
    backgroundColor: COLOR_TOKENS.PRIMARY.GREEN_2,
    borderRadius: 12,
    marginVertical: 12,
    paddingBottom: 10,
    paddingHorizontal: 16,
    paddingTop: 20,
  },
  belowTarget: { backgroundColor: COLOR_TOKENS.SECONDARY.YELLOW_2 },
  pinned: { left: 1, position: 'absolute' },
  rule: { backgroundColor: COLOR_TOKENS.DISABLED.SLATE_15, flex: 1, height: 1, marginLeft: 6 },
  counts: { marginTop: 12 },
});
