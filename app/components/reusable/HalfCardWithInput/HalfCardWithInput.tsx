import { type KeyboardTypeOptions, Text, View } from 'react-native';
import { BottomSheet } from '@/components/reusable/BottomSheet/BottomSheet';
import { InputField } from '@/components/reusable/InputField/InputField';
import { greyedOut, ReusableButton } from '@/components/reusable/ReusableButton/ReusableButton';
import { TEST_IDS } from '@/components/reusable/testIds';
import type { NumberRules } from '@/components/reusable/useNumberField';
import { styles } from './HalfCardWithInput.styles';

const HEIGHT = 300;
const TEST_ID = TEST_IDS.HALF_CARD_WITH_INPUT;

export interface HalfCardWithInputProps extends NumberRules {
  show?: boolean;
  title?: string;
  /** A warning line. */
  subTitle?: string;
  value?: string;
  inputLabel?: string;
  inputDesc?: string;
  forceShowInputDescription?: boolean;
  keyboardType?: KeyboardTypeOptions;
  onChange?: (text: string) => void;
  onClear?: () => void;
  buttonCtaText?: string;
  disableCta?: boolean;
  isLoading?: boolean;
  onSubmit?: () => void;
  /** A tap beside the sheet. */
  onClose?: () => void;
}

/** Asks for one value. The caller keeps the text in `value`, and opens and closes the sheet by `show`. */
export function HalfCardWithInput({
  show = false,
  title,
  subTitle,
  value,
  inputLabel,
  inputDesc,
  forceShowInputDescription = false,
  keyboardType,
  decimals,
  limit,
  onChange,
  onClear,
  buttonCtaText,
  disableCta = false,
  isLoading = false,
  onSubmit,
  onClose,
}: HalfCardWithInputProps) {
  return (
    <BottomSheet
      containerStyles={styles.panel}
      hideDagger
      maxHeight={HEIGHT}
      onClose={onClose}
      onExpand={show}
    >
      <View style={styles.content} testID={TEST_ID.MAIN}>
        <Text accessibilityRole="header" style={styles.title}>
          {title}
        </Text>
        {Boolean(subTitle) && <Text style={styles.subTitle}>{subTitle}</Text>}
        <View style={styles.field}>
          <InputField
            decimals={decimals}
            forceShowInputDescription={forceShowInputDescription}
            inputDescription={inputDesc}
            keyboardType={keyboardType}
            label={inputLabel}
            limit={limit}
            onChange={onChange}
            onClear={onClear}
            value={value}
          />
        </View>
        <View style={styles.gap} />
        <ReusableButton
          enableShadow
          isLoading={isLoading}
          onPress={onSubmit}
          testId={TEST_ID.SUBMIT}
          title={buttonCtaText}
          {...greyedOut(disableCta)}
        />
      </View>
    </BottomSheet>
  );
}
