import { StyleSheet, Text, View } from 'react-native';
import { Checkbox } from '@/components/reusable/Checkbox';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { lowerCaseAllWordsExceptFirstLetters } from '@/core/utils/stringUtils';
import { CYCLE_COUNT_TEXTS } from '../texts';
import type { InventoryReportBatch } from '../types';

interface BatchDateHeaderProps {
  selectedBatch: Partial<InventoryReportBatch>;
  handleBatchNotFound?: (isBatchNotFound: boolean) => void;
  isShowingExpiryDateView: boolean;
  showBatchNotFoundOption?: boolean;
}

export function BatchDateHeader({
  selectedBatch,
  handleBatchNotFound,
  isShowingExpiryDateView,
  showBatchNotFoundOption = true,
}: BatchDateHeaderProps) {
  const { EXPIRY_DATE, PACKAGING_DATE, BATCH_NOT_FOUND } = CYCLE_COUNT_TEXTS;
  const { ui_expiry_date, ui_packaging_date, ui_batch_not_found } = selectedBatch;
  return (
    <View style={styles.panel}>
      <Text style={styles.label}>
        {lowerCaseAllWordsExceptFirstLetters(isShowingExpiryDateView ? EXPIRY_DATE : PACKAGING_DATE)}
      </Text>
      <Text style={styles.date}>{isShowingExpiryDateView ? ui_expiry_date : ui_packaging_date}</Text>
      {showBatchNotFoundOption && (
        <View style={styles.option}>
          <Checkbox
            checkBoxText={BATCH_NOT_FOUND}
            checkBoxTextStyle={[styles.optionText, ui_batch_not_found && styles.notFound]}
            getCheckboxState={handleBatchNotFound}
            isDefaultChecked={ui_batch_not_found ?? false}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { backgroundColor: Colors.LIGHT_GREY, borderRadius: 12, padding: 16 },
  label: { ...typographyStyles.normalTextMedium, color: Colors.GRAY_80 },
  date: { ...typographyStyles.size24TextExtraBold, color: Colors.DarkBlue, marginTop: 4 },
  option: { borderColor: Colors.SILVER, borderTopWidth: 1, marginTop: 12, paddingTop: 14 },
  optionText: { ...typographyStyles.largeTextMedium, color: Colors.DarkBlue, lineHeight: 20 },
  notFound: { color: COLOR_TOKENS.COMMS.NEGATIVE },
});
