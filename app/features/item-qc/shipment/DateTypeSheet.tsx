import { StyleSheet, Text, TouchableOpacity } from 'react-native';
import { Colors } from '@/components/theme/colors';
import { TickIcon } from '@/components/theme/icons';
import { typographyStyles } from '@/components/theme/typography';
import { BatchDateType, BatchDateTypeText } from '@/core/texts/skuVocabulary';
import { TEXTS } from '@/core/texts/texts';
import { DismissableButtonSheet } from '@/task-service/components/DismissableButtonSheet';

interface DateTypeSheetProps {
  current: BatchDateType;
  onChoose: (dateType: BatchDateType) => void;
  onClose: () => void;
}

/** Asks which date a batch's label shows. */
export const DateTypeSheet = ({ current, onChoose, onClose }: DateTypeSheetProps) => (
  <DismissableButtonSheet
    containerStyles={styles.sheet}
    hideCloseBtn
    isVisible
    minimumHeight={130}
    onClose={onClose}
  >
    <Text accessibilityRole="header" style={styles.title}>
      {TEXTS.CHANGE_EXPIRY_TYPE}
    </Text>
    {Object.values(BatchDateType).map((dateType) => (
      <TouchableOpacity
        accessibilityRole="radio"
        aria-checked={dateType === current}
        key={dateType}
        onPress={() => onChoose(dateType)}
        style={styles.option}
      >
        <Text style={dateType === current ? styles.current : styles.other}>
          {BatchDateTypeText[dateType]}
        </Text>
        {dateType === current && <TickIcon color={Colors.Orange} />}
      </TouchableOpacity>
    ))}
  </DismissableButtonSheet>
);

const styles = StyleSheet.create({
  sheet: { alignItems: 'stretch' },
  title: { ...typographyStyles.titleX, marginBottom: 8 },
  option: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between', minHeight: 52 },
  current: { ...typographyStyles.titleLarge, color: Colors.Orange },
  other: { ...typographyStyles.largeTextMedium, color: Colors.DARK_GREY_TITLE },
});
