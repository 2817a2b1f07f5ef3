import type { ReactNode } from 'react';
import { ScrollView, Text, View } from 'react-native';
import { QuantityInput } from '@/components/reusable/QuantityInput';
import { CloseButton } from '@/components/reusable/widgets/CloseButton';
import { Button } from '@/components/theme/Button';
import { Colors } from '@/components/theme/colors';
import { I18n } from '@/core/texts/cardTexts';
import { ItemPlaced } from '@/task-service/components/ItemPlaced';
import { styles } from './QuantityConfirmation.styles';
import { RemainderPrompt } from './RemainderPrompt';
import { type QuantityConfirmationInput, useQuantityConfirmation } from './useQuantityConfirmation';

interface Props extends QuantityConfirmationInput {
  disableReportItemInPutaway: boolean;
  renderItemCardLabelUI: (text: string) => ReactNode;
}

/** How many units of an item go into the unlocked bin, and where the rest goes. */
export function QuantityConfirmation({ disableReportItemInPutaway, renderItemCardLabelUI, ...input }: Props) {
  const confirmation = useQuantityConfirmation(input);
  const { quantity, maxQuantity, notice } = confirmation;
  return (
    <View style={styles.panel}>
      <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
        <ItemPlaced
          hideIcon
          item={input.item}
          itemCardContainerSpacingStyle={styles.card}
          renderItemCardLabelUI={renderItemCardLabelUI}
          showCapacity
          showQuantity
        />
        <Text style={styles.quantityTitle}>{I18n.t('PUT_AWAY_QUANTITY')}</Text>
        <View style={styles.quantity}>
          <QuantityInput
            limit={maxQuantity}
            maxQty={maxQuantity}
            onChange={confirmation.handleQtyChange}
            onChangeByButton={confirmation.handleQtyChangeByBtn}
            value={quantity}
          />
        </View>
      </ScrollView>
      {notice && (
        <View accessibilityLiveRegion="assertive" style={styles.notice}>
          <Text style={styles.noticeText} testID="minQtyAllowedQtyConfirmation">
            {notice}
          </Text>
          <CloseButton color={Colors.WHITE} hitSlop={12} onPress={confirmation.closeToast} size={14} />
        </View>
      )}
      <Button
        defaultColor={Colors.Orange}
        isLoading={confirmation.isAddingItem}
        onPress={confirmation.onAddItemClick}
        style={styles.button}
        testId="addItemBtnQtyConfirmation"
        title={I18n.t('PLACE_ITEM')}
      />
      <RemainderPrompt
        onAlternate={confirmation.setAlternateLocation}
        onClose={confirmation.onBottomSheetClose}
        onFindAlternate={confirmation.findAlternateLocation}
        onReport={confirmation.setLostFoundItemsStock}
        onReportIssue={disableReportItemInPutaway ? undefined : confirmation.reportIssue}
        onSafetyStock={confirmation.setSafetyStock}
        placed={confirmation.placed}
        prompt={confirmation.prompt}
        remainder={confirmation.remainder}
      />
    </View>
  );
}
