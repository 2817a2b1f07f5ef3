import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { FigureIcon } from '@/components/theme/icons';
import { bodyFont, headerH4Font } from '@/components/theme/typography';
import { TEST_IDS } from '../testIds';

export interface MetricCountProps {
  title?: string;
  count?: string | number;
  /** Shown when it is neither empty nor 0. */
  targetCount?: string | number;
  icon?: ReactNode;
  titleStyles?: StyleProp<TextStyle>;
  headerTextStyles?: StyleProp<TextStyle>;
  iconStyles?: StyleProp<ViewStyle>;
}

export const MetricCount = ({
  title,
  count,
  targetCount,
  icon,
  titleStyles,
  headerTextStyles,
  iconStyles,
}: MetricCountProps) => (
  <View testID={TEST_IDS.METRIC_COUNT.MAIN}>
    <Text style={[styles.title, titleStyles]}>{title}</Text>
    <View style={styles.row}>
      {icon ?? (
        <View style={iconStyles}>
          <FigureIcon color={COLOR_TOKENS.COMMS.POSITIVE} height={18} width={18} />
        </View>
      )}
      <Text style={[styles.count, headerTextStyles]} testID={TEST_IDS.METRIC_COUNT.TITLE}>
        {count}
        {targetCount ? <Text style={styles.target}>{`/${targetCount}`}</Text> : null}
      </Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  title: {
    ...bodyFont(FontSizeDLS.BODY_B3.SIZE, COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS, FontFamily.Gilroy.Medium),
    lineHeight: 16,
  },
  row: { alignItems: 'center', flexDirection: 'row', gap: 6, marginTop: 4 },
  count: { ...headerH4Font(), lineHeight: 24 },
  target: bodyFont(FontSizeDLS.BODY_B2.SIZE, COLOR_TOKENS.TEXTS.LOW_EMPHASIS, FontFamily.Gilroy.Medium),
});
