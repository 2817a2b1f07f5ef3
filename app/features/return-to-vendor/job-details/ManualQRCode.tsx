import { useMemo, useState } from 'react';
import { FlatList, StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { ItemCard } from '@/components/reusable/ItemCard';
import { ButtonSize, greyedOut, ReusableButton } from '@/components/reusable/ReusableButton';
import { TEST_IDS } from '@/components/reusable/testIds';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { headerH5Font, typographyStyles } from '@/components/theme/typography';
import { EMPTY_STRING } from '@/core/texts/texts';
import { transformTaskToItemList } from '../rtvRules';
import { RTV_TEXTS } from '../texts';
import { ActionNames, type RTVTask } from '../types';
import { ManualQRCodeHeader } from './ManualQRCodeHeader';

const TEXTS = RTV_TEXTS.JOB_DETAILS_SCREEN;
const { ORANGE_1 } = COLOR_TOKENS.PRIMARY;

interface ManualQRCodeProps {
  /** The tasks that fit the typed text. */
  filteredTask: RTVTask[];
  onInputHandler: (text: string) => void;
  onSelectedTaskCTAClick: (taskId: string, actionName: ActionNames) => void;
  onClose: () => void;
  loading: boolean;
}

function Caption({ hasMatches, typed }: { hasMatches: boolean; typed: string }) {
  if (hasMatches) return <Text style={styles.caption}>{TEXTS.MANUAL_CHOOSE_VARIANT_TEXT}</Text>;
  if (!typed) return null;
  return (
    <View style={styles.noMatch}>
      <Text style={styles.caption}>{TEXTS.NO_MATCHING_RESULT}</Text>
      <Text style={styles.advice}>{TEXTS.TRY_MODIFYING_BARCODE}</Text>
    </View>
  );
}

/** Here the worker types a barcode that can't be scanned, and chooses among the items that fit. */
export function ManualQRCode({
  filteredTask,
  onInputHandler,
  onSelectedTaskCTAClick,
  onClose,
  loading,
}: ManualQRCodeProps) {
  const [typed, setTyped] = useState(EMPTY_STRING);
  const [chosenId, setChosenId] = useState(EMPTY_STRING);
  const matches = useMemo(() => transformTaskToItemList(filteredTask), [filteredTask]);
  // A choice counts only while it is on the list.
  const isNoneChosen = !matches.some(({ task_id }) => task_id === chosenId);

  const type = (text: string) => {
    setTyped(text);
    onInputHandler(text);
  };

  return (
    <View style={styles.page}>
      <ManualQRCodeHeader
        changeHandler={type}
        onCloseHandler={() => {
          type(EMPTY_STRING);
          onClose();
        }}
        val={typed}
      />
      <Caption hasMatches={matches.length > 0} typed={typed} />
      <FlatList
        contentContainerStyle={styles.listContent}
        data={matches}
        extraData={chosenId}
        keyboardShouldPersistTaps="handled"
        keyExtractor={({ task_id }) => task_id}
        persistentScrollbar
        renderItem={({ item: { task_id, imageUrl, title, mrp, variant } }) => {
          const isChosen = task_id === chosenId;
          return (
            <TouchableOpacity
              accessibilityRole="radio"
              activeOpacity={0.8}
              aria-checked={isChosen}
              onPress={() => setChosenId(task_id)}
              testID="variant-modal-item"
            >
              <ItemCard
                enableShadow={!isChosen}
                extraStyles={[styles.card, isChosen && styles.chosenCard]}
                imageUrl={imageUrl}
                mrp={mrp}
                title={title}
                variant={variant}
              />
            </TouchableOpacity>
          );
        }}
        style={styles.list}
        testID={TEST_IDS.CHOOSE_VARIANT.SCROLL}
      />
      {matches.length > 0 && (
        <ReusableButton
          buttonSize={ButtonSize.SMALL}
          customStyles={styles.confirm}
          disable={loading}
          isLoading={loading}
          onPress={() => onSelectedTaskCTAClick(chosenId, ActionNames.ENTER_BARCODE_MANUALLY)}
          testId={TEST_IDS.CHOOSE_VARIANT.CONFIRM}
          title={TEXTS.SLECT_MANUAL_CTA_TEXT}
          {...greyedOut(isNoneChosen)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  caption: {
    ...headerH5Font(COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS),
    paddingHorizontal: 16,
    paddingTop: 16,
  },
  noMatch: { gap: 4 },
  advice: {
    ...typographyStyles.normalTextMedium,
    color: COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS,
    paddingHorizontal: 16,
  },
  list: { flex: 1 },
  listContent: { gap: 16, padding: 16 },
  card: { borderColor: Colors.WHITE, borderWidth: 1 },
  chosenCard: { borderColor: ORANGE_1 },
  confirm: { margin: 16 },
});
