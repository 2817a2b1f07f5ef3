import { StyleSheet, View } from 'react-native';
import { BusyOverlay } from '@/components/reusable/BusyOverlay';
import { HeldForm } from '@/components/reusable/HeldForm';
import { InputField } from '@/components/reusable/InputField';
import { ItemCardBackground } from '@/components/reusable/ItemCardBackground';
import { ButtonType, ReusableButton } from '@/components/reusable/ReusableButton';
import { Colors } from '@/components/theme/colors';
import { getSkuIDFormatted, getSkuImage, getSkuName, getSkuVariant } from '../../inwardingRules';
import { INWARDING_TEXTS } from '../../texts';
import { useInwardingManagerDispositionScreenController } from './useInwardingManagerDispositionScreenController';

/** Here a manager corrects how many units of a batch were reported as damaged, expired or excess. */
export function InwardingManagerDispositionScreen() {
  const { ongoingTask, ...disposition } = useInwardingManagerDispositionScreenController();
  const inputs = Object.values(disposition.dispositionInputData).filter((input) => input.showInputField);
  return (
    <View style={styles.screen}>
      <ItemCardBackground
        itemImageUrl={getSkuImage(ongoingTask)}
        itemQty={ongoingTask?.task_payload?.total_invoice_qty ?? 0}
        itemTitle={getSkuName(ongoingTask)}
        itemVariant={getSkuVariant(ongoingTask)}
        onClose={disposition.goBack}
        shortDescription={getSkuIDFormatted(ongoingTask?.task_payload)}
      >
        <HeldForm isSending={disposition.isTaskBeingPartiallyCompleted} style={styles.inputs}>
          {inputs.map(({ type, inputTitle, managerInputQty, defaultReportedQty }) => (
            <InputField
              decimals={0}
              forceShowInputDescription
              inputDescription={`${defaultReportedQty} was reported`}
              key={type}
              keyboardType="numeric"
              label={inputTitle}
              limit={disposition.inputLimit}
              onBlur={() => disposition.handleInputBlur(type)}
              onChange={(text) => disposition.handleInputChange(text, type)}
              onClear={() => disposition.handleInputChange('', type)}
              value={String(managerInputQty)}
            />
          ))}
        </HeldForm>
      </ItemCardBackground>
      <View style={styles.footer}>
        <ReusableButton
          buttonType={ButtonType.RIGHT_LABEL}
          onPress={disposition.updateDisposition}
          rightLabelText={INWARDING_TEXTS.COMPLETE_INWARDING}
          title={INWARDING_TEXTS.CONFIRM}
        />
      </View>
      {disposition.isTaskBeingPartiallyCompleted && <BusyOverlay />}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { backgroundColor: Colors.WHITE, flex: 1 },
  inputs: { gap: 16, paddingBottom: 24, paddingHorizontal: 24, paddingTop: 24 },
  footer: { backgroundColor: Colors.WHITE, padding: 16 },
});
