import { useState } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { FullPageModal } from '@/components/reusable/FullPageModal';
import { type CustomInputDescription, InputField } from '@/components/reusable/InputField/InputField';
import { ItemCardBackground } from '@/components/reusable/ItemCardBackground';
import { ReusableButton } from '@/components/reusable/ReusableButton';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { SuccessMark } from '@/components/theme/illustrations';
import { bodyFont, headerH3Font, headerH4Font, subHeaderFont } from '@/components/theme/typography';
import { SYMBOL_TEXTS } from '@/core/texts/texts';
import { useRunOnce, useTimeout } from '@/core/utils/timerHooks';
import type { PickingItem } from '@/orders/types';
import { PickingObjectNames } from '../analytics';
import { createPickingEvents } from '../pickingEvents';
import { getItemImage, getItemQty } from '../pickingItemRules';
import { ORDER_PICKING_TEST_IDS } from '../testIds';
import { MULTI_QTY_TEXTS } from '../texts';

const SUCCESS_IN_MS = 1000;
const TEST_ID = ORDER_PICKING_TEST_IDS.MULTI_QTY_INPUT;

const HINT: CustomInputDescription = {
  text_color: COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS,
  messages: [MULTI_QTY_TEXTS.ADD_INPUT_UNITS_PLACED],
  background: COLOR_TOKENS.BACKGROUND.SECONDARY_ALPHA,
};
const WRONG_COUNT: CustomInputDescription = {
  text_color: COLOR_TOKENS.SECONDARY.RED_1,
  messages: [MULTI_QTY_TEXTS.CHECK_FOR_RIGHT_QTY],
  background: COLOR_TOKENS.SECONDARY.RED_2,
};

export interface MultiQuantityInputProps {
  item: PickingItem;
  onConfirm: () => void;
  orderJobId: string;
}

const Success = () => (
  <View style={styles.success}>
    <Text style={styles.successText}>{MULTI_QTY_TEXTS.CORRECT_QUANTITY_PICKED}</Text>
    <SuccessMark height={100} width={100} />
  </View>
);

/** Makes the picker count the units in the bag. Only the right count leads on. */
export function MultiQuantityInput({ item: { itemData }, onConfirm, orderJobId }: MultiQuantityInputProps) {
  const [text, setText] = useState('');
  const [isWrong, setWrong] = useState(false);
  const [isRight, setRight] = useState(false);
  const { name, itemId } = itemData;
  const units = getItemQty(itemData);

  const { logClick, logImpression } = createPickingEvents(orderJobId);
  useRunOnce(() =>
    logImpression(PickingObjectNames.MULTI_QTY_DISPLAY, { name, itemId, quantityToInput: units }),
  );
  useTimeout(onConfirm, isRight && SUCCESS_IN_MS);

  const checkCount = () => {
    if (Number(text) === units) {
      setRight(true);
      return;
    }
    // The keyboard would hide the message and the right count.
    Keyboard.dismiss();
    setWrong(true);
    logClick(PickingObjectNames.MULTI_QTY_DISPLAY, { name, itemId, value: text, quantityToInput: units });
  };

  return (
    <FullPageModal visible>
      {isRight ? (
        <Success />
      ) : (
        <>
          <ItemCardBackground
            hideClose
            itemImageUrl={getItemImage(itemData)}
            itemMrp={String(itemData.storePrice ?? '')}
            itemTitle={itemData.name}
            itemVariant={itemData.variant}
          >
            <View style={styles.form}>
              <Text accessibilityRole="header" style={styles.heading}>
                {MULTI_QTY_TEXTS.ENTER_QUANTITY_PICKED}
              </Text>
              <InputField
                customInputDescription={isWrong ? WRONG_COUNT : HINT}
                decimals={0}
                forceShowInputDescription
                keyboardType="number-pad"
                label={MULTI_QTY_TEXTS.ITEM_UNITS}
                onChange={setText}
                onClear={() => setText('')}
                showFocus
                testId={TEST_ID.MULTI_QTY_INPUT}
                value={text}
              />
              {isWrong && (
                <View style={styles.target}>
                  <Text style={styles.targetText}>{MULTI_QTY_TEXTS.QUANTITY_TO_BE_PICKED}</Text>
                  <Text style={styles.targetUnits}>{`${SYMBOL_TEXTS.SMALL_CROSS} ${units}`}</Text>
                </View>
              )}
            </View>
          </ItemCardBackground>
          {/* Outside of what scrolls, so that it stays above the keyboard. */}
          <View style={styles.footer}>
            <ReusableButton
              onPress={checkCount}
              testId={TEST_ID.MULT_QTY_INPUT_CTA}
              title={MULTI_QTY_TEXTS.CONFIRM}
            />
          </View>
        </>
      )}
    </FullPageModal>
  );
}

const styles = StyleSheet.create({
  form: { gap: 20, padding: 24 },
  footer: { paddingBottom: 16, paddingHorizontal: 24, paddingTop: 8 },
  heading: headerH4Font(),
  target: { alignItems: 'center', flexDirection: 'row', justifyContent: 'space-between' },
  targetText: bodyFont(16),
  targetUnits: {
    ...subHeaderFont(Colors.WHITE),
    backgroundColor: COLOR_TOKENS.PRIMARY.GREEN_3,
    borderRadius: 14,
    overflow: 'hidden',
    paddingHorizontal: 14,
    paddingVertical: 4,
  },
  success: { alignItems: 'center', flex: 1, gap: 24, justifyContent: 'center', padding: 24 },
  successText: { ...headerH3Font(), textAlign: 'center' },
});
