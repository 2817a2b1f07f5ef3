import { StyleSheet, Text, TouchableOpacity, View } from 'react-native';
import { HalfCardWithInput } from '@/components/reusable/HalfCardWithInput';
import { HeldForm } from '@/components/reusable/HeldForm';
import { InputField } from '@/components/reusable/InputField';
import { ItemCardBackground } from '@/components/reusable/ItemCardBackground';
import { ButtonSize, ReusableButton } from '@/components/reusable/ReusableButton';
import { Tag } from '@/components/reusable/widgets/Tag';
import { COLOR_TOKENS, Colors } from '@/components/theme/colors';
import { FontFamily } from '@/components/theme/fonts';
import { bodyFont, headerH4Font } from '@/components/theme/typography';
import { SYMBOL_TEXTS } from '@/core/texts/texts';
import { FullScreenNudge } from '../components/FullScreenNudge';
import { getDamagedInputText, getReceivedInputText } from '../dispositionRules';
import { getSkuIDFormatted, getSkuImage, getSkuName, getSkuVariant } from '../inwardingRules';
import { INWARDING_TEST_IDS } from '../testIds';
import { INWARDING_TEXTS } from '../texts';
import type { InwardingBatch } from '../types';
import { BatchSection } from './BatchSection';
import { ExcessScreen } from './ExcessScreen';
import { QuantityMismatchNudge } from './QuantityMismatchNudge';
import type { BatchEdits } from './useBatchInput';
import { useInwardingInputScreenController } from './useInwardingInputScreenController';

const TEST_ID = INWARDING_TEST_IDS.INPUT_SCREEN;
const { ORANGE_1, ORANGE_2 } = COLOR_TOKENS.PRIMARY;

/** Here a loader enters what he has put away at one location, batch by batch. */
export function InwardingInputScreen() {
  const input = useInwardingInputScreenController();
  const { ongoingTask, showExcessPopup, showLPNLevelMismatchNudge: mismatch } = input;
  return (
    <View style={styles.screen}>
      {showExcessPopup ? (
        <ExcessScreen
          onComplete={input.onComplete}
          ongoingTask={ongoingTask}
          remainingInwardableQty={input.remainingInwardableQty}
          showButtonLoading={input.showButtonLoading}
          showExcessPopup={showExcessPopup}
        />
      ) : (
        <>
          <ItemCardBackground
            itemImageUrl={getSkuImage(ongoingTask)}
            itemQty={input.remainingInwardableQty}
            itemTitle={getSkuName(ongoingTask)}
            itemVariant={getSkuVariant(ongoingTask)}
            onClose={input.onBackPress}
            shortDescription={getSkuIDFormatted(ongoingTask?.task_payload)}
          >
            <HeldForm isSending={input.showButtonLoading}>
              <LocationInput batches={input.batches} edits={input.edits} locationId={input.locationId} />
            </HeldForm>
          </ItemCardBackground>
          {input.showCTAs && (
            <Footer
              onComplete={() => input.onComplete()}
              onNextLocationPress={input.onNextLocationPress}
              showButtonLoading={input.showButtonLoading}
              showNextLocationCta={input.showNextLocationCta}
            />
          )}
          <HalfCardWithInput
            buttonCtaText={INWARDING_TEXTS.CONFIRM}
            decimals={0}
            disableCta={!input.isSafetyStockAllowed}
            forceShowInputDescription
            inputDesc={INWARDING_TEXTS.ADD_INPUT_OF_UNITS_ONLY_PLACED}
            inputLabel={INWARDING_TEXTS.ADD_EXCESS_UNITS}
            keyboardType="numeric"
            limit={input.safetyStockLimit}
            onChange={input.onSafetyStockChange}
            onClear={input.onSafetyStockClear}
            onClose={input.closeSafetyStockPopup}
            onSubmit={() => input.onSafetyStockConfirm()}
            show={input.showSafetyStockInput}
            subTitle={INWARDING_TEXTS.ACCOUNT_FOR_EXCESS_UNITS}
            title={INWARDING_TEXTS.SAFETY_STOCK}
            value={input.safetyStockInputValue}
          />
          {mismatch && (
            <QuantityMismatchNudge
              enteredUnit={mismatch.currentInwardQuantity}
              expectedUnit={mismatch.expectedQuantity}
              handleBack={input.hideLPNLevelMismatchNudge}
              onConfirmHandler={() =>
                input.showSafetyStockInput
                  ? input.onSafetyStockConfirm({ ignnoreQuantityMismatch: true })
                  : input.onComplete(false, true)
              }
            />
          )}
        </>
      )}
      {input.showCompleteNudge && <FullScreenNudge nudgeText={INWARDING_TEXTS.ITEM_PUTWAY_COMPLETE} />}
    </View>
  );
}

interface LocationInputProps {
  locationId: string;
  batches: readonly InwardingBatch[];
  edits: BatchEdits;
}

function LocationInput({ locationId, batches, edits }: LocationInputProps) {
  const [firstBatch] = batches;
  const operationType = firstBatch?.ui_config?.primaryFcOperationType;
  return (
    <View style={styles.body}>
      <View style={styles.heading}>
        <Text accessibilityRole="header" style={styles.location}>
          {locationId}
        </Text>
        {operationType ? (
          <Tag textStyles={styles.operationText} title={operationType} wrapperStyles={styles.operation} />
        ) : null}
      </View>
      {firstBatch && (
        <>
          <InputField
            decimals={0}
            forceShowInputDescription
            inputDescription={INWARDING_TEXTS.ADD_INPUT_OF_UNITS_ONLY_PLACED_AT_BIN}
            keyboardType="numeric"
            label={INWARDING_TEXTS.PUTAWAY_UNITS}
            limit={edits.limit}
            onChange={(text) => edits.onReceivedChange(text, 0)}
            onClear={() => edits.onReceivedChange('', 0)}
            showFocus
            testId={TEST_ID.RECEIVED_INPUT}
            value={getReceivedInputText(firstBatch)}
          />
          {firstBatch.ui_config?.showDamage ? (
            <InputField
              decimals={0}
              keyboardType="numeric"
              label={INWARDING_TEXTS.DAMAGED_UNITS}
              limit={edits.limit}
              onChange={edits.onDamageChange}
              onClear={() => edits.onDamageChange('')}
              testId={TEST_ID.DAMAGE_INPUT}
              value={getDamagedInputText(firstBatch)}
            />
          ) : (
            <OrangeLink onPress={edits.onShowDamagePress} text={INWARDING_TEXTS.FOUND_DAMAGED_UNITS} />
          )}
        </>
      )}
      {batches.map((batch, index) => (
        <BatchSection batch={batch} edits={edits} index={index} key={index} />
      ))}
      <OrangeLink onPress={edits.onAddBatch} text={`${SYMBOL_TEXTS.PLUS} ${INWARDING_TEXTS.ADD_BATCH}`} />
    </View>
  );
}

const OrangeLink = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <TouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.link}>
    <Text style={styles.linkText}>{text}</Text>
  </TouchableOpacity>
);

interface FooterProps {
  showNextLocationCta: boolean;
  showButtonLoading: boolean;
  onNextLocationPress: () => void;
  onComplete: () => void;
}

const Footer = ({ showNextLocationCta, showButtonLoading, onNextLocationPress, onComplete }: FooterProps) => (
  <View style={styles.footer}>
    {showNextLocationCta && (
      <ReusableButton
        backgroundColor={ORANGE_2}
        borderColor={ORANGE_1}
        buttonSize={ButtonSize.SMALL}
        customStyles={styles.button}
        disable={showButtonLoading}
        onPress={onNextLocationPress}
        testId={TEST_ID.NEXT_LOCATION_BUTTON}
        title={INWARDING_TEXTS.NEXT_LOCATION}
        titleColor={ORANGE_1}
      />
    )}
    <ReusableButton
      buttonSize={ButtonSize.SMALL}
      customStyles={styles.button}
      disable={showButtonLoading}
      isLoading={showButtonLoading}
      onPress={onComplete}
      testId={TEST_ID.COMPLETE_BUTTON}
      title={INWARDING_TEXTS.NEXT_ITEM}
    />
  </View>
);

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.WHITE, flex: 1 },
  body: { gap: 8, paddingBottom: 24, paddingHorizontal: 24, paddingTop: 20 },
  heading: { alignItems: 'center', flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  location: headerH4Font(COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS),
  operation: { backgroundColor: COLOR_TOKENS.SECONDARY.TEAL_2, paddingHorizontal: 10 },
  operationText: { color: COLOR_TOKENS.SECONDARY.TEAL_3, textTransform: 'capitalize' },
  link: { alignSelf: 'flex-start', justifyContent: 'center', minHeight: 44 },
  linkText: bodyFont(undefined, ORANGE_1, FontFamily.Gilroy.Bold),
  footer: { backgroundColor: Colors.WHITE, flexDirection: 'row', gap: 12, padding: 16 },
  button: { flex: 1 },
});
