import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { MetricCountProps } from '@/components/reusable/MetricCount';
import { BrokenLine } from '@/components/reusable/widgets/BrokenLine';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { TimerIcon } from '@/components/theme/icons';
import { allCapsFont } from '@/components/theme/typography';
import { PICKING_TEXTS } from '@/orders/texts';
import { CalendarIcon } from '../components/icons';
import { MetricCounts } from '../components/MetricCounts';

const LINE = COLOR_TOKENS.DISABLED.SLATE_ALPHA_30;

export const ThinBrokenLine = () => <BrokenLine color={LINE} />;

/** The icon of login hours. */
export const HoursIcon = () => <TimerIcon color={COLOR_TOKENS.PRIMARY.ORANGE_1} height={18} width={18} />;

export const DaysIcon = () => <CalendarIcon color={COLOR_TOKENS.PRIMARY.ORANGE_1} height={18} width={18} />;

interface Totals {
  total_login_duration: string;
  orders_picked?: number;
}

/** Blank without totals. */
export function TotalCounts({ totals }: { totals: Totals | null }) {
  const metrics: MetricCountProps[] = [
    { title: PICKING_TEXTS.TOTAL_LOGIN_HOURS, count: totals?.total_login_duration, icon: <HoursIcon /> },
    { title: PICKING_TEXTS.TOTAL_ORDERS_PICKED, count: totals?.orders_picked },
  ];
  return <MetricCounts metrics={metrics} style={styles.counts} />;
}

interface Props {
  caption: string;
  children: ReactNode;
  testID: string;
}

/** Figures on white below a caption that sits on a line. */
export const FiguresSection = ({ caption, children, testID }: Props) => (
  <View style={styles.section} testID={testID}>
    <View style={styles.captionRow}>
      <View style={styles.line}>
        <ThinBrokenLine />
      </View>
      <Text accessibilityRole="header" style={styles.caption}>
        {caption}
      </Text>
      <View style={styles.line}>
        <ThinBrokenLine />
      </View>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: {
    backgroundColor: Colors.WHITE,
    borderTopColor: Colors.LIGHT_GREY,
    borderTopWidth: 8,
    paddingHorizontal: 16,
    paddingTop: 20,
  },
  captionRow: { alignItems: 'center', flexDirection: 'row', gap: 12 },
  line: { flex: 1 },
  caption: { ...allCapsFont(COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS, 2), lineHeight: 16 },
  counts: { marginVertical: 16 },
});
