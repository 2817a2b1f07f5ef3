import { type ReactNode, useEffect, useState } from 'react';
import { Keyboard, Pressable, ScrollView, Text, TouchableOpacity, View } from 'react-native';
import { InputField } from '@/components/reusable/InputField';
import { ItemCard } from '@/components/reusable/ItemCard';
import type { ItemCardDate } from '@/components/reusable/ItemCard/itemCardDate';
import { ButtonSize, greyedOut, ReusableButton } from '@/components/reusable/ReusableButton';
import { TEST_IDS } from '@/components/reusable/testIds';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { CloseIcon, type IconProps } from '@/components/theme/icons';
import { styles } from './EnterManualCode.styles';
import {
  ENTER_MANUAL_CODE_CROSS_ICON_SIZE,
  ENTER_MANUAL_CODE_MIN_LENGTH_FOR_SEARCH,
  ENTER_MANUAL_CODE_TEXTS,
} from './enterManualCodeTexts';

const ids = TEST_IDS.ENTER_MANUAL_CODE;
const NONE = -1;

interface TextLabels {
  headerTitle?: string;
  inputLabel?: string;
  chooseItemLabel?: string;
  errorTitle?: string;
  errorDescription?: string;
}

interface EnterManualCodeProps<Item> {
  list: Item[];
  minLengthForSearch?: number;
  filterFunction: (text: string, list: Item[]) => Item[];
  textLabels?: TextLabels;
  /** The content of a row. */
  renderProp: (item: Item, isSelected: boolean) => ReactNode;
  onConfirm: (item: Item) => void;
  handleClose: () => void;
  button?: { title?: string; loading?: boolean; isDisabled?: boolean };
}

const Cross = ({ color, style }: Pick<IconProps, 'color' | 'style'>) => (
  <CloseIcon
    color={color}
    height={ENTER_MANUAL_CODE_CROSS_ICON_SIZE}
    style={style}
    width={ENTER_MANUAL_CODE_CROSS_ICON_SIZE}
  />
);

/** Finds an item by a typed part of its code. */
function EnterManualCodeRoot<Item>({
  list,
  minLengthForSearch = ENTER_MANUAL_CODE_MIN_LENGTH_FOR_SEARCH,
  filterFunction,
  textLabels = {},
  renderProp,
  onConfirm,
  handleClose,
  button = {},
}: EnterManualCodeProps<Item>) {
  const [text, setText] = useState('');
  const [results, setResults] = useState<Item[]>([]);
  const [selectedIndex, setSelectedIndex] = useState(NONE);
  const isSearching = text !== '' && text.length >= minLengthForSearch;

  useEffect(() => {
    setResults(isSearching ? filterFunction(text, list) : []);
    setSelectedIndex(NONE);
  }, [text, list, filterFunction, isSearching]);

  const selected = results[selectedIndex];
  const isBlocked = Boolean(button.loading || button.isDisabled);
  return (
    <View style={styles.page} testID={ids.MAIN}>
      <View style={styles.header}>
        <TouchableOpacity
          accessibilityLabel="Close"
          accessibilityRole="button"
          onPress={handleClose}
          style={styles.close}
          testID={ids.HEADER_CTA}
        >
          <Cross />
        </TouchableOpacity>
        <Text accessibilityRole="header" style={styles.title}>
          {textLabels.headerTitle ?? ENTER_MANUAL_CODE_TEXTS.ENTER_BARCODE_MANUALLY}
        </Text>
      </View>
      <View style={styles.content}>
        <InputField
          customClearIcon={<Cross color={COLOR_TOKENS.TEXTS.LOW_EMPHASIS} style={styles.clear} />}
          hideLabelOnFocus
          keyboardType="number-pad"
          label={textLabels.inputLabel ?? ENTER_MANUAL_CODE_TEXTS.ENTER_BARCODE_HERE}
          onChange={setText}
          onClear={() => setText('')}
          showFocus
          testId={ids.INPUT_FIELD}
          value={text}
        />
        {isSearching && results.length > 0 && (
          <Text style={styles.label} testID={ids.PLACEHOLDER}>
            {textLabels.chooseItemLabel ?? ENTER_MANUAL_CODE_TEXTS.CHOOSE_VARIANT}
          </Text>
        )}
        {isSearching && results.length === 0 && (
          <View style={styles.nothing}>
            <Text style={styles.nothingTitle} testID={ids.ERROR}>
              {textLabels.errorTitle ?? ENTER_MANUAL_CODE_TEXTS.OOPS_NO_MATCHING_RESULTS_FOUND}
            </Text>
            <Text style={styles.nothingText}>
              {textLabels.errorDescription ?? ENTER_MANUAL_CODE_TEXTS.TRY_MODIFYING_BARCODE}
            </Text>
          </View>
        )}
      </View>
      <ScrollView
        contentContainerStyle={styles.results}
        keyboardShouldPersistTaps="handled"
        persistentScrollbar
        testID={ids.SCROLL}
      >
        {results.map((item, index) => (
          <Pressable
            accessibilityRole="radio"
            aria-checked={index === selectedIndex}
            key={index}
            onPress={() => {
              setSelectedIndex(index);
              Keyboard.dismiss();
            }}
            testID={ids.ITEM}
          >
            {renderProp(item, index === selectedIndex)}
          </Pressable>
        ))}
      </ScrollView>
      {selected !== undefined && (
        <View style={styles.footer} testID={ids.FOOTER}>
          <ReusableButton
            buttonSize={ButtonSize.SMALL}
            disable={isBlocked}
            enableShadow
            isLoading={button.loading}
            onPress={() => onConfirm(selected)}
            testId={ids.CONFIRM}
            title={button.title ?? ENTER_MANUAL_CODE_TEXTS.PROCEED_WITH_VARIANT}
            {...greyedOut(button.isDisabled)}
          />
        </View>
      )}
    </View>
  );
}

interface EnterManualCodeItemCardProps {
  imageUrl?: string;
  title?: string;
  mrp?: string | number;
  variant?: string;
  date?: ItemCardDate;
  isSelected: boolean;
}

const EnterManualCodeItemCard = ({ isSelected, ...item }: EnterManualCodeItemCardProps) => (
  <View style={styles.row}>
    <ItemCard
      {...item}
      enableShadow={!isSelected}
      extraStyles={[styles.card, isSelected && styles.selectedCard]}
      titleStyle={styles.cardTitle}
      variantCustomStyle={styles.cardVariant}
    />
  </View>
);

export const EnterManualCode = { Root: EnterManualCodeRoot, ItemCard: EnterManualCodeItemCard };
