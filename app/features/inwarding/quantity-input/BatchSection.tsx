import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { DateInput } from '@/components/reusable/DateInput';
import { InputField } from '@/components/reusable/InputField';
import { ToggleSwitch } from '@/components/reusable/ToggleSwitch';
import { Tag } from '@/components/reusable/widgets/Tag';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { FontFamily } from '@/components/theme/fonts';
import { ArrowIcon, ChevronIcon } from '@/components/theme/icons';
import { bodyFont } from '@/components/theme/typography';
import { BatchDateType, BatchDateTypeTextV2 } from '@/core/texts/skuVocabulary';
import { SYMBOL_TEXTS } from '@/core/texts/texts';
import {
  getDateTypeToggleSwitchValue,
  getInwardingDate,
  getInwardingDateText,
  getMinimumDate,
  getReceivedInputText,
  isBatchDateTypePackaging,
} from '../dispositionRules';
import { INWARDING_TEST_IDS } from '../testIds';
import { INWARDING_TEXTS } from '../texts';
import type { InwardingBatch } from '../types';
import type { BatchEdits } from './useBatchInput';

const TEST_ID = INWARDING_TEST_IDS.INPUT_SCREEN;
const { ORANGE_1 } = COLOR_TOKENS.PRIMARY;
const { RED_1, RED_2 } = COLOR_TOKENS.SECONDARY;

interface BatchSectionProps {
  batch: InwardingBatch;
  index: number;
  edits: BatchEdits;
}

function BatchDetails({ batch, index, edits }: BatchSectionProps) {
  const config = batch.ui_config;
  const isPackaging = isBatchDateTypePackaging(batch);
  const switchText = isPackaging ? INWARDING_TEXTS.SWITCH_TO_EXP_DATE : INWARDING_TEXTS.SWITCH_TO_MFD_DATE;
  return (
    <>
      <DateInput
        date={getInwardingDate(batch)}
        disabled={!config?.isExpiryDateEditable}
        label={BatchDateTypeTextV2[config?.date_type ?? BatchDateType.EXPIRY]}
        minimumDate={getMinimumDate(batch)}
        onDateChange={(_event, date) => edits.onDateChange(date, index, batch)}
        onPress={() => edits.openDatePicker(index)}
        show={config?.showDatePicker}
        value={getInwardingDateText(batch)}
        {...(config?.isExpired && {
          customStyleColor: RED_1,
          inputDescription: INWARDING_TEXTS.EXPIRED_BATCH_INPUT_DESC,
          inputDescriptionStyles: styles.expiredNote,
          labelColor: RED_1,
        })}
      />
      {Boolean(config?.effectiveShelfLifeDays) && (
        <View style={styles.switchRow}>
          <Text style={styles.text}>{switchText}</Text>
          <ToggleSwitch
            accessibilityLabel={switchText}
            moveToPosition={getDateTypeToggleSwitchValue(batch)}
            testId={TEST_ID.DATE_TYPE_TOGGLE}
            toggleSwitch={() => edits.onDateTypeToggle(index)}
            trackStyles={isPackaging && styles.packagingTrack}
          />
        </View>
      )}
      {index > 0 && (
        <TouchableOpacity
          accessibilityRole="button"
          onPress={() => edits.onRemoveBatch(index)}
          style={styles.link}
          testID={TEST_ID.REMOVE_BATCH_PRESS}
        >
          <Text style={styles.remove}>
            {`${SYMBOL_TEXTS.MINUS} ${INWARDING_TEXTS.REMOVE_BATCH} ${index + 1}`}
          </Text>
        </TouchableOpacity>
      )}
    </>
  );
}

/** One batch at the location. The units of the first one are asked for above. */
export function BatchSection({ batch, index, edits }: BatchSectionProps) {
  const isOpen = batch.ui_config?.isUnCollapsed ?? false;
  const visibility = isOpen ? INWARDING_TEXTS.HIDE_BATCH : INWARDING_TEXTS.SHOW_BATCH;
  return (
    <View style={styles.section} testID={TEST_ID.BATCHES}>
      {index > 0 && (
        <>
          <Tag
            textStyles={styles.nextBatchText}
            title={INWARDING_TEXTS.NEXT_BATCH}
            wrapperStyles={styles.nextBatch}
          >
            <ArrowIcon color={ORANGE_1} height={14} style={styles.pointDown} width={14} />
          </Tag>
          <InputField
            decimals={0}
            inputDescription={INWARDING_TEXTS.ADD_INPUT_OF_UNITS_ONLY_PLACED_AT_BIN}
            keyboardType="numeric"
            label={INWARDING_TEXTS.PUTAWAY_UNITS}
            limit={edits.limit}
            onChange={(text) => edits.onReceivedChange(text, index)}
            onClear={() => edits.onReceivedChange('', index)}
            value={getReceivedInputText(batch)}
          />
        </>
      )}
      <TouchableOpacity
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={() => edits.onToggleBatchDetailsView(index)}
        style={styles.header}
        testID={`${TEST_ID.SHOW_BATCH}-${index}`}
      >
        <Text style={styles.headerText}>{`${visibility} ${index + 1} ${INWARDING_TEXTS.DETAILS}`}</Text>
        <ChevronIcon
          color={COLOR_TOKENS.TEXTS.HIGH_EMPHASIS}
          height={16}
          style={isOpen ? styles.up : styles.down}
          width={16}
        />
      </TouchableOpacity>
      {isOpen && <BatchDetails batch={batch} edits={edits} index={index} />}
    </View>
  );
}

const styles = StyleSheet.create({
  section: { gap: 8 },
  nextBatch: {
    alignSelf: 'flex-start',
    backgroundColor: COLOR_TOKENS.PRIMARY.ORANGE_2,
    flexDirection: 'row',
    gap: 6,
    marginTop: 8,
    paddingHorizontal: 10,
  },
  nextBatchText: { color: ORANGE_1 },
  pointDown: { transform: [{ rotate: '-90deg' }] },
  header: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    minHeight: 44,
  },
  headerText: bodyFont(undefined, COLOR_TOKENS.TEXTS.HIGH_EMPHASIS, FontFamily.Gilroy.Bold),
  up: { transform: [{ rotate: '90deg' }] },
  down: { transform: [{ rotate: '-90deg' }] },
  expiredNote: { backgroundColor: RED_2 },
  switchRow: {
    alignItems: 'center',
    flexDirection: 'row',
    justifyContent: 'space-between',
    minHeight: 44,
  },
  text: bodyFont(undefined, COLOR_TOKENS.TEXTS.HIGH_EMPHASIS),
  packagingTrack: { backgroundColor: ORANGE_1 },
  link: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44 },
  remove: bodyFont(undefined, RED_1, FontFamily.Gilroy.Bold),
});
