import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { InputField } from '@/components/reusable/InputField';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { TickIcon } from '@/components/theme/icons';
import { typographyStyles } from '@/components/theme/typography';
import { EMPTY_STRING } from '@/core/texts/texts';
import { getDateText, getLabelColor, getReceivedInputText, isBatchExpired } from '../rtvBatchRules';
import { RTV_TEST_IDS } from '../testIds';
import { RTV_TEXTS } from '../texts';
import type { RTVInputBatch } from '../types';

const TEXTS = RTV_TEXTS.INPUT_SCREEN;
const TEST_ID = RTV_TEST_IDS.INPUT_SCREEN;

interface InputBatchProps {
  customBatch: RTVInputBatch;
  batchIndex: number;
  isLastBatch: boolean;
  showFocus: boolean;
  onDateTypeToggle: (index: number, batch: RTVInputBatch) => void;
  onReceivedChange: (text: string, index: number) => void;
}

/** Asks for the good units of one batch. */
export function InputBatch({
  customBatch: batch,
  batchIndex,
  isLastBatch,
  showFocus,
  onDateTypeToggle,
  onReceivedChange,
}: InputBatchProps) {
  const color = getLabelColor(batch);
  const isMfgDateShown = !isBatchExpired(batch);
  return (
    <View style={[styles.batch, !isLastBatch && styles.divided]}>
      <View style={styles.dateRow}>
        <Text style={styles.date}>{getDateText(batch)}</Text>
        {batch.ui_config.effectiveShelfLifeDays > 0 && (
          <TouchableOpacity
            accessibilityRole="checkbox"
            aria-checked={isMfgDateShown}
            onPress={() => onDateTypeToggle(batchIndex, batch)}
            style={styles.toggle}
            testID={TEST_ID.DATE_TYPE_TOGGLE}
          >
            <View style={[styles.box, isMfgDateShown && styles.tickedBox]}>
              {isMfgDateShown && <TickIcon color={Colors.WHITE} height={14} width={14} />}
            </View>
            <Text style={styles.toggleText}>{TEXTS.SWITCH_TO_MFD_DATE}</Text>
          </TouchableOpacity>
        )}
      </View>
      <InputField
        blurInputColor={color}
        customInputDescription={batch.ui_config.description}
        decimals={0}
        forceShowInputDescription
        inputColor={color}
        keyboardType="numeric"
        label={TEXTS.GOOD_UNITS_LABEL}
        labelActiveColor={color}
        labelColor={color}
        limit={batch.requested_quantity}
        onChange={(text) => onReceivedChange(text, batchIndex)}
        onClear={() => onReceivedChange(EMPTY_STRING, batchIndex)}
        showFocus={showFocus}
        testId={TEST_ID.INPUT_FIELD}
        value={getReceivedInputText(batch)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  batch: { gap: 12, paddingVertical: 16 },
  divided: { borderBottomColor: COLOR_TOKENS.DISABLED.SLATE_15, borderBottomWidth: 1 },
  dateRow: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  date: { ...typographyStyles.normalTextBold, color: COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS, flexShrink: 1 },
  toggle: { alignItems: 'center', flexDirection: 'row', gap: 6, minHeight: 44 },
  box: {
    alignItems: 'center',
    borderColor: COLOR_TOKENS.DISABLED.SLATE_ALPHA_30,
    borderRadius: 4,
    borderWidth: 1.5,
    height: 18,
    justifyContent: 'center',
    width: 18,
  },
  tickedBox: { backgroundColor: COLOR_TOKENS.PRIMARY.ORANGE_1, borderColor: COLOR_TOKENS.PRIMARY.ORANGE_1 },
  toggleText: { ...typographyStyles.smallTextMedium, color: COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS },
});
