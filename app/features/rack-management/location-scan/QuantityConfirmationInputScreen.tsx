import type { ReactNode } from 'react';
import { Keyboard, ScrollView, type StyleProp, Text, type TextStyle, View } from 'react-native';
import { HeldForm } from '@/components/reusable/HeldForm';
import { HiddenInput } from '@/components/reusable/HiddenInput';
import { QuantityInput } from '@/components/reusable/QuantityInput';
import { CloseButton } from '@/components/reusable/widgets/CloseButton';
import { Colors } from '@/components/theme/colors';
import { ERROR_TEXTS } from '@/core/texts/errorTexts';
import { BUTTON_TEXTS, TEXTS } from '@/core/texts/texts';
import { MAX_QTY_ALLOWED } from '@/core/utils/numberUtils';
import { ExpandableItemCard } from '@/task-service/components/ExpandableItemCard';
import type { SkuMetadata } from '@/task-service/racks/rackLocationTypes';
import type { SkuInfo } from '@/task-service/racks/skuTypes';
import { FooterButton } from '../components/FooterButton';
import { styles } from './quantityPanels.styles';
import { type QuantityRules, useQuantities } from './useQuantities';

interface QuantityConfirmationInputScreenProps extends QuantityRules {
  hide?: boolean;
  header?: ReactNode;
  item?: SkuInfo | null;
  skuMetadata?: SkuMetadata | null;
  subTitle?: string;
  locationId?: string;
  addQtyHeaderText?: string;
  addQtyHeaderText2?: string;
  disableInput?: boolean;
  buttonText?: string;
  buttonColor?: string;
  buttonLoading?: boolean;
  buttonDisabled?: boolean;
  onSubmit?: (quantity: number, quantity2: number) => void;
  /** Allows the message that no more can be counted. */
  showQtyErrorMsg?: boolean;
  maxQtyErrorText?: string;
  maxQtyErrorStyle?: StyleProp<TextStyle>;
}

/** Lies over the scan and asks for a quantity, or two. */
export function QuantityConfirmationInputScreen({
  hide = false,
  addQtyHeaderText = TEXTS.QUANTITY,
  addQtyHeaderText2 = TEXTS.QUANTITY,
  buttonText = BUTTON_TEXTS.CONFIRM,
  buttonColor = Colors.Orange,
  buttonDisabled = false,
  ...props
}: QuantityConfirmationInputScreenProps) {
  const quantities = useQuantities(props);
  if (hide) return null;
  const { first, second, isMessageShown, hideMessage } = quantities;
  const submit = () => {
    // Only if a keyboard is open. The scanner's hidden field opens none, and would lose the focus.
    if (Keyboard.isVisible()) Keyboard.dismiss();
    props.onSubmit?.(first.value, second.value);
  };
  return (
    <View style={styles.panel}>
      {props.scanEnabled?.enabled && <HiddenInput onScanned={quantities.countScan} />}
      {props.header}
      <ScrollView
        contentContainerStyle={styles.inputContent}
        keyboardShouldPersistTaps="handled"
        style={styles.body}
      >
        <ExpandableItemCard item={props.item} skuMetadata={props.skuMetadata} />
        <View style={styles.strip} />
        <View style={styles.section}>
          <Text style={styles.subTitle}>{props.subTitle}</Text>
          <Text style={styles.locationId}>{props.locationId}</Text>
          <HeldForm isSending={Boolean(props.buttonLoading)} style={styles.inputs}>
            <Text style={styles.inputsTitle}>Enter rack mapping details</Text>
            {props.showSecondaryInput && (
              <Quantity heading={addQtyHeaderText2} isEditable={!props.disableInput} {...second} />
            )}
            <Quantity heading={addQtyHeaderText} isEditable={!props.disableInput} {...first} />
          </HeldForm>
          {props.showQtyErrorMsg && isMessageShown && (
            <View accessibilityLiveRegion="polite" style={styles.message}>
              <Text style={[styles.messageText, props.maxQtyErrorStyle]}>
                {props.maxQtyErrorText ||
                  `${ERROR_TEXTS.MAX_QUANTITY_MESSAGE}${props.maxQtyAllowed || MAX_QTY_ALLOWED}`}
              </Text>
              <View style={styles.messageRule} />
              <CloseButton color={Colors.WHITE} onPress={hideMessage} size={12} />
            </View>
          )}
        </View>
      </ScrollView>
      <FooterButton
        color={buttonColor}
        disabled={buttonDisabled || !quantities.isAcceptable}
        isLoading={props.buttonLoading}
        onPress={submit}
        title={buttonText}
      />
    </View>
  );
}

interface QuantityProps {
  heading: string;
  value: number;
  limit: number;
  onChange: (text: string) => void;
  isEditable: boolean;
}

const Quantity = ({ heading, ...input }: QuantityProps) => (
  <View style={styles.quantity}>
    <Text style={styles.heading}>{heading}</Text>
    <View style={styles.input}>
      <QuantityInput extraInputStyle={styles.inputText} textAlign="left" {...input} />
    </View>
  </View>
);
