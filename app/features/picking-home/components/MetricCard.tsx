import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Card } from '@/components/reusable/Card';
import { ButtonType, ReusableButton } from '@/components/reusable/ReusableButton';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily, FontSizeDLS } from '@/components/theme/fonts';
import { bodyFont, headerH5Font } from '@/components/theme/typography';
import { PICKING_TEST_IDS } from '@/orders/testIds';
import { CalendarIcon } from './icons';

const TEST_IDS = PICKING_TEST_IDS.METRIC_CARD;

interface Props {
  title: string;
  date?: string;
  /** Stands in place of the date. */
  rightLabel?: ReactNode;
  children?: ReactNode;
  showCta?: boolean;
  ctaLabel?: string;
  onCTAPress?: () => void;
}

/** The frame of a picker's figures. */
export const MetricCard = ({
  title,
  date,
  rightLabel,
  children,
  showCta = false,
  ctaLabel,
  onCTAPress,
}: Props) => (
  <Card style={styles.card}>
    <View testID={TEST_IDS.BODY}>
      <View style={styles.header}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {rightLabel ?? (
          <View style={styles.dateRow}>
            <CalendarIcon height={16} width={16} />
            <Text style={styles.date}>{date}</Text>
          </View>
        )}
      </View>
      {children}
      {showCta && (
        <ReusableButton
          backgroundColor={Colors.WHITE}
          borderColor={COLOR_TOKENS.DISABLED.SLATE_15}
          buttonType={ButtonType.RIGHT_LABEL}
          customStyles={styles.button}
          onPress={onCTAPress}
          testId={TEST_IDS.CTA}
          title={ctaLabel}
          titleColor={COLOR_TOKENS.PRIMARY.ORANGE_1}
        />
      )}
    </View>
  </Card>
);

const styles = StyleSheet.create({
  card: { paddingHorizontal: 16, paddingVertical: 14 },
  header: {
    alignItems: 'center',
    borderBottomColor: COLOR_TOKENS.DISABLED.SLATE_15,
    borderBottomWidth: 1,
    flexDirection: 'row',
    gap: 12,
    justifyContent: 'space-between',
    marginBottom: 14,
    paddingBottom: 12,
  },
  title: { ...headerH5Font(COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS), flexShrink: 1, lineHeight: 22 },
  dateRow: { alignItems: 'center', flexDirection: 'row', gap: 6 },
  date: {
    ...bodyFont(FontSizeDLS.BODY_B2.SIZE, COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS, FontFamily.Gilroy.Medium),
    lineHeight: 18,
  },
  button: { marginTop: 16, paddingVertical: 12 },
});
