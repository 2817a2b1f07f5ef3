import { useState } from 'react';
import { ScrollView, type StyleProp, Text, type TextStyle, TouchableOpacity } from 'react-native';
import { BottomSheet } from '@/components/reusable/BottomSheet/BottomSheet';
import { ConfirmFooter } from '@/components/reusable/ConfirmFooter';
import { HeldForm } from '@/components/reusable/HeldForm';
import { ItemCard } from '@/components/reusable/ItemCard/ItemCard';
import type { ItemCardDate } from '@/components/reusable/ItemCard/itemCardDate';
import type { ButtonText } from '@/components/reusable/ReusableButton/ReusableButton';
import { TEST_IDS } from '@/components/reusable/testIds';
import { styles } from './ChooseVariant.styles';
import { CHOOSE_VARIANT_TEXTS } from './ChooseVariant.texts';

const HEIGHT = 440;
const NONE = -1;
const TEST_ID = TEST_IDS.CHOOSE_VARIANT;

export interface VariantOption {
  imageUrl?: string;
  title?: string;
  shortDescription?: string;
  mrp?: string;
  variant?: string;
  date?: ItemCardDate;
  qty?: number;
}

export interface ChooseVariantProps {
  show?: boolean;
  items: readonly VariantOption[];
  /** "Go Back" and a tap beside the sheet. */
  onClose?: () => void;
  onSubmit?: (index: number) => void;
  loading?: boolean;
  height?: number;
  customTitle?: string;
  titleStyle?: StyleProp<TextStyle>;
  buttonText?: ButtonText;
  showQuantity?: boolean;
}

/** Lets the worker pick one of several products. The choice stays while the sheet is down. */
export function ChooseVariant({
  show = false,
  items,
  onClose,
  onSubmit,
  loading = false,
  height = HEIGHT,
  customTitle = CHOOSE_VARIANT_TEXTS.CHOOSE_VARIANT,
  titleStyle,
  buttonText,
  showQuantity = false,
}: ChooseVariantProps) {
  const [chosen, setChosen] = useState(NONE);
  // The list may have been replaced by a shorter one since.
  const isNoneChosen = items[chosen] === undefined;
  return (
    <BottomSheet
      containerStyles={styles.panel}
      hideDagger
      maxHeight={height}
      onClose={onClose}
      onExpand={show}
    >
      <ScrollView
        contentContainerStyle={styles.listContent}
        keyboardShouldPersistTaps="handled"
        persistentScrollbar
        showsVerticalScrollIndicator
        style={styles.list}
        testID={TEST_ID.SCROLL}
      >
        <Text accessibilityRole="header" style={[styles.title, titleStyle]}>
          {customTitle}
        </Text>
        <HeldForm isSending={loading}>
          {items.map(({ imageUrl, title, shortDescription, mrp, variant, date, qty }, index) => (
            <TouchableOpacity
              accessibilityRole="radio"
              accessibilityState={{ checked: index === chosen }}
              activeOpacity={0.8}
              key={index}
              onPress={() => setChosen(index)}
              style={styles.item}
              testID={TEST_ID.ITEM}
            >
              <ItemCard
                date={date}
                enableShadow={index !== chosen}
                extraStyles={index === chosen ? styles.chosenCard : styles.card}
                imageUrl={imageUrl}
                mrp={mrp}
                qty={showQuantity ? qty : undefined}
                shortDescription={shortDescription}
                title={title}
                variant={variant}
              />
            </TouchableOpacity>
          ))}
        </HeldForm>
      </ScrollView>
      <ConfirmFooter
        back={{ onPress: onClose, testId: TEST_ID.GO_BACK, title: CHOOSE_VARIANT_TEXTS.GO_BACK }}
        buttonText={buttonText}
        cannotConfirm={isNoneChosen}
        confirm={{
          isLoading: loading,
          onPress: () => onSubmit?.(chosen),
          testId: TEST_ID.CONFIRM,
          title: CHOOSE_VARIANT_TEXTS.SELECT_VARIANT,
        }}
        enableShadow
        style={styles.footer}
      />
    </BottomSheet>
  );
}
