import { useCallback, useState } from 'react';
import { StyleSheet, Text, TextInput } from 'react-native';
import { BottomConfirmationPrompt } from '@/components/reusable/BottomConfirmationPrompt';
import { Colors } from '@/components/theme/colors';
import { useHardwareBackHandler } from '@/components/theme/timerHooks';
import { typographyStyles } from '@/components/theme/typography';
import { logGTMEvent } from '@/core/logging/analyticsEvents';
import { EMPTY_STRING } from '@/core/texts/texts';
import { ObjectNames } from '../analytics';
import { getScreenNameForGTM } from '../bagRules';
import { TEST_IDS } from '../testIds';
import { PACKAGING_TEXTS } from '../texts';

const { CONFIRM, ENTER_BAG_QR_CODE } = PACKAGING_TEXTS.TEXTS;

interface EnterTextHalfCardProps {
  /** Gets the code exactly as it was typed, also an empty one. */
  onQrReceived: (code: string) => void;
  showReusable: boolean;
  orderId: string;
  /** Gets false whenever the sheet closes. */
  toggleManualEnterPage: (isOpen: boolean) => void;
}

/** Takes the code of a bag that the scanner can't read. */
export function EnterTextHalfCard({
  onQrReceived,
  showReusable,
  orderId,
  toggleManualEnterPage,
}: EnterTextHalfCardProps) {
  const [text, setText] = useState(EMPTY_STRING);

  const close = useCallback(() => {
    toggleManualEnterPage(false);
    setText(EMPTY_STRING);
    return true;
  }, [toggleManualEnterPage]);
  useHardwareBackHandler(close);

  const confirm = () => {
    close();
    onQrReceived(text);
    logGTMEvent({
      screenName: getScreenNameForGTM(showReusable),
      objectName: ObjectNames.MANUAL_BAG_QR,
      objectValue: { enteredQrCode: text },
      context: orderId,
    });
  };

  return (
    <BottomConfirmationPrompt
      containerStyles={styles.sheet}
      onClose={close}
      onConfirm={confirm}
      showSingleBtn
      submitButtonTitle={CONFIRM}
      titleStyle={styles.content}
    >
      <Text accessibilityRole="header" style={styles.title}>
        {ENTER_BAG_QR_CODE}
      </Text>
      <TextInput
        accessibilityLabel={ENTER_BAG_QR_CODE}
        autoCapitalize="none"
        autoComplete="off"
        autoCorrect={false}
        autoFocus
        onChangeText={setText}
        style={styles.input}
        testID={TEST_IDS.ENTER_QR_CODE_INPUT}
        value={text}
      />
    </BottomConfirmationPrompt>
  );
}

const styles = StyleSheet.create({
  sheet: { height: 216 },
  content: { alignItems: 'stretch' },
  title: { ...typographyStyles.XTextBold, color: Colors.DarkBlue },
  input: {
    ...typographyStyles.largeTextMedium,
    borderColor: Colors.GREY_C,
    borderRadius: 6,
    borderWidth: 1,
    color: Colors.DarkBlue,
    height: 48,
    marginTop: 16,
    paddingHorizontal: 12,
    textTransform: 'uppercase',
  },
});
