import { Text, View } from 'react-native';
import { HalfCard } from '@/components/reusable/HalfCard';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { SYMBOL_TEXTS } from '@/core/texts/texts';
import { replaceWithParam } from '@/core/utils/stringUtils';
import { PICKING_TEST_IDS } from '@/orders/testIds';
import { PICKING_TEXTS } from '@/orders/texts';
import { styles } from './GigPayoutHalfCard.styles';
import { toMoney } from './metricsRules';
import type { PickerPayoutRow } from './metricsTypes';
import { WorkDone } from './PerformanceHistoryTab';

/** How a day's payout came about: by the orders, or by the hours that earn the minimum. */
function Breakdown({ item }: { item: PickerPayoutRow }) {
  const rate = toMoney(item.payout_per_order);
  const hours = item.login_hours_target;
  return (
    <View style={styles.breakdown}>
      <View style={styles.row}>
        <Text style={styles.reason}>
          {item.is_payout_lesser
            ? PICKING_TEXTS.MINIMUM_WAGE
            : `${rate} ${SYMBOL_TEXTS.SMALL_CROSS} ${item.orders_picked ?? 0}`}
        </Text>
        <Text style={styles.reason}>
          {toMoney(item.is_payout_lesser ? item.minimum_payout : item.payout)}
        </Text>
      </View>
      {!item.is_payout_lesser && <Text style={styles.rate}>{`${rate} ${PICKING_TEXTS.PER_ORDER}`}</Text>}
      {item.is_payout_lesser && hours !== undefined && (
        <Text style={styles.minimum}>{replaceWithParam(PICKING_TEXTS.MINIMUM_WAGE_PLACEHOLDER, hours)}</Text>
      )}
    </View>
  );
}

interface Props {
  item: PickerPayoutRow;
  setItem: (item: PickerPayoutRow | null) => void;
}

/** The breakdown of one day's payout. */
export const GigPayoutHalfCard = ({ item, setItem }: Props) => (
  <HalfCard
    firstCta={{
      title: PICKING_TEXTS.CLOSE_CC,
      onPress: () => setItem(null),
      backgroundColor: COLOR_TOKENS.PRIMARY.ORANGE_1,
      textColor: Colors.WHITE,
    }}
    hideHeader
  >
    <View style={styles.header} testID={PICKING_TEST_IDS.GIG_PAYOUT_HALF_CARD.BODY}>
      <View style={styles.row}>
        <Text style={styles.heavy}>{item.date}</Text>
        <Text style={styles.heavy}>{toMoney(item.payout)}</Text>
      </View>
      <View style={styles.work}>
        <WorkDone loginHours={item.total_login_duration_hrs} orders={item.orders_picked} />
      </View>
    </View>
    <Breakdown item={item} />
  </HalfCard>
);
