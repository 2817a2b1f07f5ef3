import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { BrokenLine } from '@/components/reusable/widgets/BrokenLine';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont, headerH5Font } from '@/components/theme/typography';
import { PICKING_TEST_IDS } from '@/orders/testIds';
import { PICKING_TEXTS } from '@/orders/texts';
import { FiguresSection, ThinBrokenLine, TotalCounts } from './FiguresSection';
import { toMoney } from './metricsRules';
import type { PickerMonthlyIncentivePayoutMetrics, PickerPayoutRow } from './metricsTypes';
import { PerformanceHistoryTab } from './PerformanceHistoryTab';
import { SingleTab } from './SingleTab';

interface Props {
  pickerMonthlyIncentivePayoutMetrics: PickerMonthlyIncentivePayoutMetrics;
  onItemSelect: (row: PickerPayoutRow) => void;
}

/** What the last seven days paid. */
export const IncentivePayout = memo(({ pickerMonthlyIncentivePayoutMetrics, onItemSelect }: Props) => {
  const { metrics, aggregate } = pickerMonthlyIncentivePayoutMetrics;
  return (
    <FiguresSection caption={PICKING_TEXTS.YOUR_EARNINGS} testID={PICKING_TEST_IDS.INCENTIVE_PAYOUT.MAIN}>
      <SingleTab title={PICKING_TEXTS.THIS_WEEK} />
      <TotalCounts totals={aggregate} />
      <BrokenLine color={COLOR_TOKENS.TEXTS.HIGH_EMPHASIS} thickness={2} />
      <View style={styles.total}>
        <Text style={styles.label}>{PICKING_TEXTS.TOTAL_EARNINGS_THIS_WEEK}</Text>
        <Text style={styles.amount}>{aggregate?.payout}</Text>
      </View>
      <ThinBrokenLine />
      {metrics.map((row, index) => (
        <PerformanceHistoryTab
          date={row.date}
          key={index}
          loginHours={row.total_login_duration_hrs}
          onPress={() => onItemSelect(row)}
          orders={row.orders_picked}
          rightLabel={toMoney(row.payout)}
          showBottomDivider={index < metrics.length - 1}
          showRightCTA
        />
      ))}
    </FiguresSection>
  );
});

const { HIGHEST_EMPHASIS, HIGH_EMPHASIS } = COLOR_TOKENS.TEXTS;

const styles = StyleSheet.create({
  total: {
    alignItems: 'center',
    flexDirection: 'row',
    gap: 12,
    justifyContent: 'space-between',
    paddingVertical: 14,
  },
  label: {
    ...bodyFont(FontSizeDLS.BODY_B1.SIZE, HIGH_EMPHASIS, FontFamily.Gilroy.Medium),
    flexShrink: 1,
    lineHeight: 20,
  },
  amount: { ...headerH5Font(HIGHEST_EMPHASIS, FontFamily.Gilroy.Heavy), lineHeight: 22 },
});
