import { Text, View } from 'react-native';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { PICKING_TEXTS } from '@/orders/texts';
import { GiftIcon } from '../components/icons';
import { MetricCard } from '../components/MetricCard';
import { MetricCounts } from '../components/MetricCounts';
import { DaysIcon, HoursIcon } from './FiguresSection';
import { getIncentiveProgressBarIntervalValue } from './metricsRules';
import type { PickerIncentiveRow } from './metricsTypes';
import { styles } from './OrderProgramCard.styles';
import { SectionProgressBar } from './SectionProgressBar';

/** From this share of the bar on, a centred bubble would reach beyond the card. */
const NEAR_END = 0.85;

interface ValueBubbleProps {
  value: string;
  isAtEnd: boolean;
}

/** What the programme pays, pointing at its target on the bar. */
const ValueBubble = ({ value, isAtEnd }: ValueBubbleProps) => (
  <>
    <View style={[styles.bubble, isAtEnd && styles.bubbleAtEnd]}>
      <GiftIcon color={COLOR_TOKENS.SECONDARY.YELLOW_1} height={15} width={15} />
      <Text style={styles.value}>{value}</Text>
    </View>
    <View style={styles.triangle} />
  </>
);

/** The running month's order programme. */
export function OrderProgramCard({ month }: { month: PickerIncentiveRow }) {
  const { order_program_max_orders: maxOrders = 0, order_program_target: target } = month;
  return (
    <View style={styles.margins}>
      <MetricCard
        rightLabel={
          <Text style={[styles.status, { color: month.status_color }]}>{month.status_message}</Text>
        }
        title={PICKING_TEXTS.ORDER_PROGRAM}
      >
        <SectionProgressBar
          currentValue={month.orders_picked ?? 0}
          maxValue={maxOrders}
          pointers={getIncentiveProgressBarIntervalValue(month.order_program_num_intervals ?? 0, maxOrders)}
          progressBarColor={month.status_color}
          target={
            target === undefined
              ? undefined
              : {
                  value: target,
                  label: String(target),
                  customElm: (
                    <ValueBubble
                      isAtEnd={target > NEAR_END * maxOrders}
                      value={month.order_program_target_value}
                    />
                  ),
                }
          }
        />
        <MetricCounts
          metrics={[
            {
              title: PICKING_TEXTS.LOGIN_HOURS,
              count: month.total_login_duration_hrs_unformatted,
              targetCount: month.total_login_duration_hrs_target,
              icon: <HoursIcon />,
            },
            {
              title: PICKING_TEXTS.LOGIN_DAYS,
              count: month.total_login_days,
              targetCount: month.total_login_days_target,
              icon: <DaysIcon />,
            },
          ]}
          style={styles.counts}
        />
      </MetricCard>
    </View>
  );
}
