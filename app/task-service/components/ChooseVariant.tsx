import { useState } from 'react';
import {
  Animated,
  ScrollView,
  Text,
  TouchableWithoutFeedback,
  useWindowDimensions,
  View,
} from 'react-native';
import { slideFrom, useProgress } from '@/components/reusable/animations';
import { ItemDetailsCard } from '@/components/reusable/ItemDetailsCard';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { I18n } from '@/core/texts/cardTexts';
import { BUTTON_TEXTS } from '@/core/texts/texts';
import { styles } from './ChooseVariant.styles';
import { type CardItem, describeItem } from './itemCardRules';

const SLIDE_IN_MS = 300;
const SLIDE_OUT_IN_MS = 200;
const HIDDEN_OFFSET = 500;
const LARGEST_SHARE_OF_SCREEN = 0.45;

export interface ChooseVariantProps {
  /** SKUs or tasks that share a barcode; a task's id stands in `sku_id`, its SKU in `copyFromSkuId`. */
  items: readonly CardItem[];
  /** Key of the text that heads the sheet. */
  title: string;
  /** Key of the text above the sheet; with `i18disabled` the text itself. */
  backDropTitle?: string;
  i18disabled?: boolean;
  /** Called once the sheet has slid out. */
  onClose: () => void;
  onSubmit: (skuId: string) => void;
  onItemSelectionHover?: (skuId: string) => void;
  isItemQC?: boolean;
  /** For item QC: the number of units of each item, at the item's position in `items`. */
  totalQtyArrMapping?: readonly number[];
  hideQty?: boolean;
}

/** Lies over its whole screen until the caller removes it. */
export function ChooseVariant({
  items,
  title,
  backDropTitle,
  i18disabled = false,
  onClose,
  onSubmit,
  onItemSelectionHover,
  isItemQC = false,
  totalQtyArrMapping,
  hideQty = false,
}: ChooseVariantProps) {
  const [selectedId, setSelectedId] = useState(items[0]?.sku_id ?? '');
  const [isIn, setIn] = useState(true);
  const progress = useProgress(isIn, { upInMs: SLIDE_IN_MS, downInMs: SLIDE_OUT_IN_MS });
  const translateY = slideFrom(progress, HIDDEN_OFFSET);
  const { height } = useWindowDimensions();

  const goBack = () => {
    setIn(false);
    setTimeout(onClose, SLIDE_OUT_IN_MS);
  };
  const select = (skuId = '') => {
    setSelectedId(skuId);
    onItemSelectionHover?.(skuId);
  };

  return (
    <View style={styles.layer}>
      <TouchableWithoutFeedback accessibilityLabel="Close" accessibilityRole="button" onPress={goBack}>
        <View style={styles.backdrop}>
          {Boolean(backDropTitle) && (
            <Text style={styles.backdropTitle}>{i18disabled ? backDropTitle : I18n.t(backDropTitle)}</Text>
          )}
        </View>
      </TouchableWithoutFeedback>
      <Animated.View
        style={[styles.sheet, { maxHeight: height * LARGEST_SHARE_OF_SCREEN, transform: [{ translateY }] }]}
      >
        <View style={styles.grabBar} />
        <Text accessibilityRole="header" style={styles.title}>
          {I18n.t(title)}
        </Text>
        <ScrollView style={styles.list}>
          {items.map((item, index) => (
            <ItemDetailsCard
              {...describeItem(item)}
              applyBorder
              hideMRP={isItemQC}
              itemCount={isItemQC ? (totalQtyArrMapping?.[index] ?? 0) : item.total_quantity}
              itemIndex={index}
              key={index}
              mfgDate={isItemQC ? undefined : item.expiry_date}
              onItemSelect={select}
              pricePerUnit={item.price}
              showQuantity={!hideQty}
              showSelected={selectedId}
              style={styles.card}
              wrapper={isItemQC && styles.compactTexts}
            />
          ))}
        </ScrollView>
      </Animated.View>
      <View style={styles.buttons}>
        <Button
          defaultColor={Colors.GRAY_20}
          onPress={goBack}
          style={styles.button}
          testId="goBackBtnChooseVariant"
          textStyle={styles.goBackText}
          title={BUTTON_TEXTS.GO_BACK}
        />
        <Button
          defaultColor={Colors.BRAND_SUCCESS}
          onPress={() => onSubmit(selectedId)}
          style={styles.button}
          testId="selectBtnChooseVariant"
          title={BUTTON_TEXTS.SELECT}
        />
      </View>
    </View>
  );
}
