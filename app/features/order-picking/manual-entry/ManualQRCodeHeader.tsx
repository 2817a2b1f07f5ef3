import { Text, View } from 'react-native';
import { InputField } from '@/components/reusable/InputField';
import { CloseButton } from '@/components/reusable/widgets/CloseButton';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { ORDER_PICKING_TEST_IDS } from '../testIds';
import { MANUAL_QR_TEXTS } from '../texts';
import { BARCODE_TAIL_LENGTH } from './barcodeTailRules';
import { styles } from './ManualQRCode.styles';

const TEST_ID = ORDER_PICKING_TEST_IDS.MANUAL_QR_HEADER;

const DESCRIPTION = {
  text_color: COLOR_TOKENS.TEXTS.LIGHT_MEDIUM_EMPHASIS,
  messages: [MANUAL_QR_TEXTS.INPUT_BARCODE_PLACEHOLDER],
  background: COLOR_TOKENS.BACKGROUND.SECONDARY_ALPHA,
};

interface ManualQRCodeHeaderProps {
  onCloseHandler: () => void;
  val: string;
  changeHandler: (text: string) => void;
  headerText?: string;
}

export const ManualQRCodeHeader = ({
  onCloseHandler,
  val,
  changeHandler,
  headerText = MANUAL_QR_TEXTS.HEADER_TEXT,
}: ManualQRCodeHeaderProps) => (
  <View style={styles.header}>
    <View style={styles.titleRow}>
      <CloseButton onPress={onCloseHandler} size={20} style={styles.close} testID={TEST_ID.CLOSE_BUTTON} />
      <Text accessibilityRole="header" style={styles.title}>
        {headerText}
      </Text>
    </View>
    <InputField
      customInputDescription={DESCRIPTION}
      forceShowInputDescription
      hideLabelOnFocus
      inputColor={COLOR_TOKENS.DISABLED.SLATE_15}
      keyboardType="number-pad"
      onChange={changeHandler}
      onClear={() => changeHandler('')}
      showFocus
      testId={TEST_ID.INPUT_FIELD}
      textInputMaxLength={BARCODE_TAIL_LENGTH}
      value={val}
    />
  </View>
);
