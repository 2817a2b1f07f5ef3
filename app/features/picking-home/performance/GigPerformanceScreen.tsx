import { View } from 'react-native';
import { Card } from '@/components/reusable/Card';
import { MetricCount } from '@/components/reusable/MetricCount';
import { PICKING_TEST_IDS } from '@/orders/testIds';
import { PICKING_TEXTS } from '@/orders/texts';
import { FiguresPage } from './FiguresPage';
import { FiguresSection, ThinBrokenLine, TotalCounts } from './FiguresSection';
import { styles } from './GigPerformanceScreen.styles';
import type { PickerPerformanceRow } from './metricsTypes';
import { PerformanceHistoryTab } from './PerformanceHistoryTab';
import { useGigPerformanceScreenViewController } from './useGigPerformanceScreenViewController';

const TEST_IDS = PICKING_TEST_IDS.GIG_PERFORMANCE_SCREEN;

const CurrentMonth = ({ month }: { month?: PickerPerformanceRow }) => (
  <Card style={styles.card}>
    <View style={styles.counts}>
      <View style={styles.left}>
        <MetricCount count={month?.login_days} title={PICKING_TEXTS.LOGIN_DAYS} />
      </View>
      <MetricCount count={month?.avg_login_hours} title={PICKING_TEXTS.AVG_LOGIN_HOURS} />
    </View>
    <ThinBrokenLine />
    <View style={styles.counts}>
      <View style={styles.left}>
        <MetricCount count={month?.orders_picked} title={PICKING_TEXTS.ORDER_COLON} />
      </View>
      <MetricCount count={month?.avg_c2b_time_mins} title={PICKING_TEXTS.C2B_COLON} />
    </View>
  </Card>
);

/** The picker's work, month by month. */
export function GigPerformanceScreen() {
  const { pickerMonthlyPerformanceMetrics, showList, isLastIndex, ...page } =
    useGigPerformanceScreenViewController();
  const { metrics, aggregate } = pickerMonthlyPerformanceMetrics;
  return (
    <FiguresPage
      caption={PICKING_TEXTS.CURRENT_MONTHS_PERFORMANCE}
      goBack={page.goBack}
      image={require('@/assets/images/DartImagePerformance.webp')}
      imageStyle={styles.image}
      isAwaited={page.isAwaited}
      keyExtractor={page.keyExtractor}
      renderRow={({ item, index }) => (
        <PerformanceHistoryTab
          containerStyles={styles.month}
          date={item.date}
          loginHours={item.total_login_duration_hrs}
          orders={item.orders_picked}
          showBottomDivider={!isLastIndex(index)}
        />
      )}
      rows={showList ? metrics : []}
      testID={TEST_IDS.MAIN}
      title={PICKING_TEXTS.PERFORMANCE}
      tryAgain={page.tryAgain}
    >
      <CurrentMonth month={metrics[0]} />
      {showList && (
        <FiguresSection caption={PICKING_TEXTS.PERFORMANC_TILL_DATE} testID={TEST_IDS.LIST_HEADER}>
          <TotalCounts totals={aggregate} />
          <ThinBrokenLine />
        </FiguresSection>
      )}
    </FiguresPage>
  );
}
