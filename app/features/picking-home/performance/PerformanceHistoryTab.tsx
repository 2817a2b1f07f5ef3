import { memo } from 'react';
import {
  type StyleProp,
  StyleSheet,
  Text,
  TouchableWithoutFeedback,
  View,
  type ViewStyle,
} from 'react-native';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { ChevronIcon, TimerIcon } from '@/components/theme/icons';
import { bodyFont } from '@/components/theme/typography';
import { ItemsIcon } from '@/orders/components/icons';
import { PICKING_TEST_IDS } from '@/orders/testIds';
import { PICKING_TEXTS } from '@/orders/texts';
import { ThinBrokenLine } from './FiguresSection';

interface WorkDoneProps {
  loginHours: string;
  orders?: number;
}

/** The hours and the orders of a period, in one line. */
export const WorkDone = ({ loginHours, orders }: WorkDoneProps) => (
  <>
    <TimerIcon color={COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS} height={16} width={16} />
    <Text style={styles.work}>{`${loginHours} ${PICKING_TEXTS.LOGIN_HRS}`}</Text>
    <ItemsIcon height={16} style={styles.secondIcon} width={16} />
    <Text style={styles.work}>{`${orders ?? ''} ${PICKING_TEXTS.ORDERS}`}</Text>
  </>
);

interface Props extends WorkDoneProps {
  date: string;
  /** An amount. */
  rightLabel?: string;
  showRightCTA?: boolean;
  showBottomDivider?: boolean;
  containerStyles?: StyleProp<ViewStyle>;
  onPress?: () => void;
}

/** What was done in a month or on a day. */
export const PerformanceHistoryTab = memo(
  ({ date, rightLabel, showRightCTA, showBottomDivider, containerStyles, onPress, ...work }: Props) => (
    <TouchableWithoutFeedback
      accessibilityRole={onPress && 'button'}
      onPress={onPress}
      testID={PICKING_TEST_IDS.PERFORMANCE_HISTORY_TAB}
    >
      <View style={[styles.tab, containerStyles]}>
        <View style={styles.row}>
          <Text style={[styles.bold, styles.date]}>{date}</Text>
          {rightLabel !== undefined && <Text style={styles.bold}>{rightLabel}</Text>}
        </View>
        <View style={[styles.row, styles.secondRow]}>
          <WorkDone {...work} />
          {showRightCTA && (
            <View style={styles.cta} testID={PICKING_TEST_IDS.PERFORMANCE_HISTORY_TAB_CTA}>
              <ChevronIcon
                color={COLOR_TOKENS.PRIMARY.ORANGE_1}
                height={12}
                style={styles.forward}
                width={12}
              />
            </View>
          )}
        </View>
        {showBottomDivider && <ThinBrokenLine />}
      </View>
    </TouchableWithoutFeedback>
  ),
);

const { HIGHEST_EMPHASIS, LIGHT_MEDIUM_EMPHASIS } = COLOR_TOKENS.TEXTS;

const styles = StyleSheet.create({
  tab: { backgroundColor: Colors.WHITE, paddingTop: 14 },
  row: { alignItems: 'center', flexDirection: 'row' },
  secondRow: { marginTop: 6, paddingBottom: 14 },
  bold: { ...bodyFont(FontSizeDLS.BODY_B1.SIZE, HIGHEST_EMPHASIS), lineHeight: 20 },
  date: { flex: 1 },
  work: {
    ...bodyFont(FontSizeDLS.BODY_B2.SIZE, LIGHT_MEDIUM_EMPHASIS, FontFamily.Gilroy.Medium),
    lineHeight: 18,
    marginLeft: 6,
  },
  secondIcon: { marginLeft: 16 },
  cta: {
    alignItems: 'center',
    backgroundColor: COLOR_TOKENS.PRIMARY.ORANGE_2,
    borderRadius: 10,
    height: 20,
    justifyContent: 'center',
    marginLeft: 'auto',
    width: 20,
  },
  forward: { transform: [{ rotate: '180deg' }] },
});
