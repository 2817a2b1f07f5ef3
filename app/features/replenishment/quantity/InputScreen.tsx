import { StyleSheet, Text, View } from 'react-native';
import { HalfCard } from '@/components/reusable/HalfCard';
import { InputField } from '@/components/reusable/InputField';
import { ItemCardBackground } from '@/components/reusable/ItemCardBackground';
import { RadioButton } from '@/components/reusable/RadioButton';
import { ButtonSize, ReusableButton } from '@/components/reusable/ReusableButton';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { headerH2Font } from '@/components/theme/typography';
import { BatchDateType } from '@/core/texts/skuVocabulary';
import { REPLENISHMENT_FLOW_TEST_IDS } from '../testIds';
import { REPLENISHMENT_FLOW_TEXTS } from '../texts';
import { LESS_QTY_REASON } from '../types';
import { EScreen4InputScreenModals, useInputScreenViewController } from './useInputScreenViewController';

const TEXTS = REPLENISHMENT_FLOW_TEXTS;
const TEST_ID = REPLENISHMENT_FLOW_TEST_IDS.SCREEN_4_INPUT_SCREEN;
const REASONS_HEIGHT = 400;

/** How many units the picker takes from the pickup location, and why they are fewer than asked for. */
export function InputScreen() {
  const { lessQtyReason, setLessQtyReason, ...pickup } = useInputScreenViewController();
  return (
    <View style={styles.screen} testID={TEST_ID.MAIN}>
      <ItemCardBackground
        itemDate={{ date: pickup.expiryDate, dateType: BatchDateType.EXPIRY }}
        itemImageUrl={pickup.image}
        itemQty={pickup.quantity}
        itemTitle={pickup.productName}
        itemVariant={pickup.variant}
        onClose={pickup.onBackPress}
      >
        <View style={styles.body}>
          <Text style={styles.location}>{pickup.locationId}</Text>
          <InputField
            decimals={0}
            forceShowInputDescription
            inputDescription={TEXTS.ADD_INPUT_OF_UNITS_THAT_ARE_BEING_PICKED_UP}
            keyboardType="numeric"
            label={TEXTS.PICKED_UP_UNITS}
            limit={pickup.quantity}
            onChange={pickup.onInputChange}
            onClear={pickup.onInputClear}
            showFocus
            testId={TEST_ID.INPUT_FIELD}
            value={pickup.userInputQty}
          />
        </View>
      </ItemCardBackground>
      {pickup.showConfirmCTA && (
        <View style={styles.footer} testID={TEST_ID.FOOTER}>
          <ReusableButton
            buttonSize={ButtonSize.SMALL}
            enableShadow
            onPress={pickup.onConfirm}
            testId={TEST_ID.CONFIRM}
            title={TEXTS.CONFIRM}
          />
        </View>
      )}
      {pickup.modal === EScreen4InputScreenModals.LESS_QTY_PICKED_POPUP && (
        <HalfCard
          firstCta={{ title: TEXTS.GO_BACK, onPress: pickup.closeModal }}
          height={REASONS_HEIGHT}
          secondCta={{ title: TEXTS.CONFIRM, onPress: pickup.onLessQtyConfirm, isDisabled: !lessQtyReason }}
          subTitle={TEXTS.PLEASE_SELECT_REASON_BELOW}
          title={TEXTS.PICKED_UP_QTY_IS_LESSER_THAN_EXPECTED_QTY}
        >
          <View accessibilityRole="radiogroup" style={styles.reasons}>
            {LESS_QTY_REASON.map((reason) => (
              <RadioButton
                isSelected={reason === lessQtyReason}
                key={reason}
                onChange={() => setLessQtyReason(reason)}
                title={reason}
              />
            ))}
          </View>
        </HalfCard>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.WHITE, flex: 1 },
  body: { paddingHorizontal: 24, paddingTop: 32 },
  location: {
    ...headerH2Font(COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS),
    letterSpacing: 4,
    marginBottom: 32,
    textAlign: 'center',
  },
  footer: { padding: 16 },
  reasons: { paddingHorizontal: 16, paddingTop: 12 },
});
