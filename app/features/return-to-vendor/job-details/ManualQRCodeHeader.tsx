import { StyleSheet, Text, View } from 'react-native';
import { InputField } from '@/components/reusable/InputField';
import { CloseButton } from '@/components/reusable/widgets/CloseButton';
import { COLOR_TOKENS } from '@/components/theme/colors';
import { CloseIcon } from '@/components/theme/icons';
import { headerH4Font } from '@/components/theme/typography';
import { EMPTY_STRING } from '@/core/texts/texts';
import { RTV_TEST_IDS } from '../testIds';
import { RTV_TEXTS } from '../texts';

interface ManualQRCodeHeaderProps {
  val: string;
  changeHandler: (text: string) => void;
  onCloseHandler: () => void;
}

export const ManualQRCodeHeader = ({ val, changeHandler, onCloseHandler }: ManualQRCodeHeaderProps) => (
  <View style={styles.header}>
    <View style={styles.titleRow}>
      <CloseButton onPress={onCloseHandler} size={18} style={styles.close} />
      <Text accessibilityRole="header" style={styles.title}>
        {RTV_TEXTS.JOB_DETAILS_SCREEN.ENTER_MANUALLY_LABEL}
      </Text>
    </View>
    <InputField
      customClearIcon={<CloseIcon height={14} style={styles.clear} width={14} />}
      hideLabelOnFocus
      keyboardType="number-pad"
      label={RTV_TEXTS.JOB_DETAILS_SCREEN.MANUAL_INPUT_LABEL}
      onChange={changeHandler}
      onClear={() => changeHandler(EMPTY_STRING)}
      showFocus
      testId={RTV_TEST_IDS.MANUAL_QR_HEADER.INPUT_FIELD}
      value={val}
    />
  </View>
);

const styles = StyleSheet.create({
  header: { gap: 12, paddingHorizontal: 16, paddingTop: 8 },
  titleRow: { alignItems: 'center', flexDirection: 'row' },
  close: { alignItems: 'center', height: 48, justifyContent: 'center', marginLeft: -12, width: 48 },
  clear: { marginTop: 10 },
  title: headerH4Font(COLOR_TOKENS.TEXTS.HIGHEST_EMPHASIS),
});
