import { useEffect, useMemo, useState } from 'react';
import { Keyboard, ScrollView, Text, TouchableOpacity, View } from 'react-native';
import { ItemCard } from '@/components/reusable/ItemCard';
import { ButtonSize, greyedOut, ReusableButton } from '@/components/reusable/ReusableButton';
import { TEST_IDS } from '@/components/reusable/testIds';
import type { PickingItem } from '@/orders/types';
import { transformItemToIItemList } from '../pickingItemRules';
import { MANUAL_QR_TEXTS } from '../texts';
import { styles } from './ManualQRCode.styles';
import { ManualQRCodeHeader } from './ManualQRCodeHeader';

interface ManualQRCodeProps {
  onClose: () => void;
  /** Gets the text after every change of it. */
  onInputHandler: (text: string) => void;
  filteredItems: readonly PickingItem[];
  onSelectedTaskCTAClick: (itemId: string) => void;
  isManagerRole: boolean;
  showQuantity?: boolean;
}

function getLabel(rowCount: number, text: string) {
  if (rowCount > 0) return MANUAL_QR_TEXTS.MANUAL_CHOOSE_VARIANT_TEXT;
  return text && MANUAL_QR_TEXTS.NO_MATCHING_RESULT;
}

/** The field for the last digits of a barcode, and the items found for them, to choose from. */
export function ManualQRCode({
  onClose,
  onInputHandler,
  filteredItems,
  onSelectedTaskCTAClick,
  isManagerRole,
  showQuantity = false,
}: ManualQRCodeProps) {
  const [text, setText] = useState('');
  const rows = useMemo(
    () => transformItemToIItemList(filteredItems, isManagerRole),
    [filteredItems, isManagerRole],
  );
  // The choice belongs to the rows it was made among.
  const [choice, setChoice] = useState<{ rows: typeof rows; taskId: string }>();
  const chosenId = choice?.rows === rows ? choice.taskId : undefined;

  useEffect(() => {
    if (rows.length > 0) Keyboard.dismiss();
  }, [rows]);

  const changeText = (changed: string) => {
    setText(changed);
    onInputHandler(changed);
  };
  const close = () => {
    changeText('');
    onClose();
  };
  const label = getLabel(rows.length, text);
  return (
    <View style={styles.page}>
      <ManualQRCodeHeader changeHandler={changeText} onCloseHandler={close} val={text} />
      {Boolean(label) && <Text style={styles.label}>{label}</Text>}
      <ScrollView
        contentContainerStyle={styles.rows}
        keyboardShouldPersistTaps="handled"
        persistentScrollbar
        style={styles.list}
        testID={TEST_IDS.CHOOSE_VARIANT.SCROLL}
      >
        {rows.map(({ task_id, qty, ...row }) => (
          <TouchableOpacity
            accessibilityRole="radio"
            activeOpacity={0.8}
            aria-checked={task_id === chosenId}
            key={task_id}
            onPress={() => setChoice({ rows, taskId: task_id })}
            testID={TEST_IDS.MODAL.ITEM}
          >
            <ItemCard
              {...row}
              enableShadow={task_id !== chosenId}
              extraStyles={task_id === chosenId ? styles.chosenCard : styles.card}
              qty={showQuantity ? qty : undefined}
            />
          </TouchableOpacity>
        ))}
      </ScrollView>
      {rows.length > 0 && (
        <View style={styles.footer}>
          <ReusableButton
            buttonSize={ButtonSize.SMALL}
            enableShadow
            onPress={() => chosenId && onSelectedTaskCTAClick(chosenId)}
            testId={TEST_IDS.CHOOSE_VARIANT.CONFIRM}
            title={MANUAL_QR_TEXTS.SLECT_MANUAL_CTA_TEXT}
            {...greyedOut(!chosenId)}
          />
        </View>
      )}
    </View>
  );
}
