import { StyleSheet, Text, View } from 'react-native';
import { HalfCard } from '@/components/reusable/HalfCard';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { FontFamily } from '@/components/theme/fonts';
import { WarningTriangleIcon } from '@/components/theme/icons';
import { bodyFont } from '@/components/theme/typography';
import { format } from '@/core/utils/stringUtils';
import { MAX_HEIGHT_BOTTOMSHEET } from '../constants';
import { INWARDING_TEXTS } from '../texts';

interface QuantityMismatchNudgeProps {
  handleBack: () => void;
  onConfirmHandler: () => void;
  enteredUnit: number;
  expectedUnit: number;
}

const Units = ({ label, units, color }: { label: string; units: number; color: string }) => (
  <View style={styles.column}>
    <Text style={styles.label}>{label}</Text>
    <View style={[styles.badge, { backgroundColor: color }]}>
      <Text style={styles.units}>{format(INWARDING_TEXTS.QUANTITY, units)}</Text>
    </View>
  </View>
);

/** Asks about a crate that brought more or fewer units than it should. */
export function QuantityMismatchNudge({
  handleBack,
  onConfirmHandler,
  enteredUnit,
  expectedUnit,
}: QuantityMismatchNudgeProps) {
  return (
    <HalfCard
      extraTitleIcon={<WarningTriangleIcon color={COLOR_TOKENS.SECONDARY.RED_1} height={24} width={24} />}
      firstCta={{ title: INWARDING_TEXTS.GO_BACK, onPress: handleBack }}
      height={MAX_HEIGHT_BOTTOMSHEET}
      secondCta={{ title: INWARDING_TEXTS.CONFIRM, onPress: onConfirmHandler }}
      subTitle={INWARDING_TEXTS.QUANTITY_MISMATCH_DESCRIPTION}
      title={INWARDING_TEXTS.QUANTITY_MISMATCH}
    >
      <View style={styles.columns}>
        <Units
          color={COLOR_TOKENS.SECONDARY.RED_2}
          label={INWARDING_TEXTS.TOTAL_ENTERED_UNITS}
          units={enteredUnit}
        />
        <Units
          color={COLOR_TOKENS.PRIMARY.GREEN_2}
          label={INWARDING_TEXTS.EXPECTED_UNITS}
          units={expectedUnit}
        />
      </View>
    </HalfCard>
  );
}

const styles = StyleSheet.create({
  columns: { flexDirection: 'row', gap: 16, marginTop: 12 },
  column: { alignItems: 'center', flex: 1, gap: 8 },
  label: bodyFont(undefined, COLOR_TOKENS.TEXTS.HIGH_EMPHASIS),
  badge: { borderRadius: 20, paddingHorizontal: 20, paddingVertical: 8 },
  units: bodyFont(undefined, COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS, FontFamily.Gilroy.Bold),
});
