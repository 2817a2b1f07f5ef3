import { Text } from 'react-native';
import { PICKING_TEST_IDS } from '@/orders/testIds';
import { PICKING_TEXTS } from '@/orders/texts';
import { FiguresPage } from './FiguresPage';
import { FiguresSection, ThinBrokenLine, TotalCounts } from './FiguresSection';
import { styles } from './GigIncentiveScreen.styles';
import { GigPayoutHalfCard } from './GigPayoutHalfCard';
import { IncentivePayout } from './IncentivePayout';
import { OrderProgramCard } from './OrderProgramCard';
import { PerformanceHistoryTab } from './PerformanceHistoryTab';
import { useGigIncentiveScreenViewController } from './useGigIncentiveScreenViewController';

const TEST_IDS = PICKING_TEST_IDS.GIG_INCENTIVE_SCREEN;

/** What the picker earns: the running order programme, the last week, and the months before. */
export function GigIncentiveScreen() {
  const { showList, isLastIndex, toggleGigPayoutPopup, selectedPayoutItem, ...incentives } =
    useGigIncentiveScreenViewController();
  const { metrics, aggregate } = incentives.pickerMonthlyIncentiveMetrics;
  const [currentMonth] = metrics;

  return (
    <>
      <FiguresPage
        caption={PICKING_TEXTS.CURRENT_MONTHS_INCENTIVE}
        goBack={incentives.goBack}
        image={require('@/assets/images/IncentiveMoneyBag.webp')}
        imageStyle={styles.image}
        isAwaited={incentives.isAwaited}
        keyExtractor={incentives.keyExtractor}
        renderRow={({ item, index }) => (
          <PerformanceHistoryTab
            containerStyles={styles.month}
            date={item.date}
            loginHours={item.total_login_duration_hrs}
            orders={item.orders_picked}
            rightLabel={item.order_incentive}
            showBottomDivider={!isLastIndex(index)}
          />
        )}
        rows={showList ? metrics : []}
        testID={TEST_IDS.MAIN}
        title={incentives.hasEarnings ? PICKING_TEXTS.INCENTIVES_AND_EARNINGS : PICKING_TEXTS.INCENTIVES}
        tryAgain={incentives.tryAgain}
      >
        {currentMonth && <OrderProgramCard month={currentMonth} />}
        {incentives.showPayoutList && (
          <IncentivePayout
            onItemSelect={toggleGigPayoutPopup}
            pickerMonthlyIncentivePayoutMetrics={incentives.pickerMonthlyIncentivePayoutMetrics}
          />
        )}
        {showList && (
          <FiguresSection caption={PICKING_TEXTS.TOTAL_INCENTIVES} testID={TEST_IDS.LIST_HEADER}>
            <Text style={styles.total}>{aggregate?.order_incentive}</Text>
            <TotalCounts totals={aggregate} />
            <ThinBrokenLine />
          </FiguresSection>
        )}
      </FiguresPage>
      {selectedPayoutItem && <GigPayoutHalfCard item={selectedPayoutItem} setItem={toggleGigPayoutPopup} />}
    </>
  );
}
