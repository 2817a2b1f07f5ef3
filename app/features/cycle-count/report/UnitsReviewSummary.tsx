import { StyleSheet, Text, View } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { getUnitsText } from '../cycleCountRules';
import { CYCLE_COUNT_TEXTS } from '../texts';

interface UnitsReviewSummaryProps {
  acceptedUnits: number;
  damagedUnits: number;
}

export const UnitsReviewSummary = ({ acceptedUnits, damagedUnits }: UnitsReviewSummaryProps) => (
  <View style={styles.card}>
    <Text accessibilityRole="header" style={styles.title}>
      {CYCLE_COUNT_TEXTS.REVIEW_SUMMARY}
    </Text>
    <View style={styles.box}>
      <View style={styles.row}>
        <Text style={styles.text}>{CYCLE_COUNT_TEXTS.ACCEPTED_UNITS}</Text>
        <Text style={styles.count}>{getUnitsText(acceptedUnits)}</Text>
      </View>
      <View style={styles.row}>
        <Text style={[styles.text, styles.damaged]}>{CYCLE_COUNT_TEXTS.DAMAGED_UNITS}</Text>
        <Text style={[styles.count, styles.damaged]}>{getUnitsText(damagedUnits)}</Text>
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: { backgroundColor: Colors.WHITE, borderRadius: 12, gap: 12, padding: 16 },
  title: typographyStyles.titleLarge,
  box: { borderColor: Colors.SEPERAOR_BORDER, borderRadius: 8, borderWidth: 1, gap: 16, padding: 16 },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  text: { ...typographyStyles.largeTextMedium, color: Colors.DarkBlue },
  count: { ...typographyStyles.titleLarge, color: Colors.DarkBlue },
  damaged: { color: Colors.VALIDATION_ERROR },
});
