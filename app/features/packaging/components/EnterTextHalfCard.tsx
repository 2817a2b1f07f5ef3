import { useState } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { BottomConfirmationPrompt } from '@/components/reusable/BottomConfirmationPrompt';
import { Colors } from '@/components/theme/colors';
import { typographyStyles } from '@/components/theme/typography';
import { createScreenEvents } from '@/core/logging/screenEvents';
import { useHardwareBackHandler } from '@/core/navigation/useHardwareBackHandler';
import { EMPTY_STRING } from '@/core/texts/texts';
import { ObjectNames } from '@/orders/packaging/analytics';
import { PACKAGING_TEXTS } from '@/orders/packaging/texts';
import { getScreenNameForGTM } from '../packagingPageRules';
import { TEST_IDS } from '../testIds';

const { CONFIRM, ENTER_BAG_QR_CODE } = PACKAGING_TEXTS.TEXTS;

interface EnterTextHalfCardProps {
  /** Gets the code exactly as it was typed, also an empty one. */
  onQrReceived: (code: string) => void;
  showReusable: boolean;
  orderId: string;
  /** Gets false whenever the sheet closes. */
  toggleManualEnterPage: (isOpen: boolean) => void;
}

/** Here the worker types the code of a bag that the scanner can't read. */
export function EnterTextHalfCard({
  onQrReceived,
  showReusable,
  orderId,
  toggleManualEnterPage,
}: EnterTextHalfCardProps) {
  const [text, setText] = useState(EMPTY_STRING);
  const [caret, setCaret] = useState<number>();
  const { logClick } = createScreenEvents(getScreenNameForGTM(showReusable), orderId);

  const close = () => {
    toggleManualEnterPage(false);
    setText(EMPTY_STRING);
    return true;
  };
  useHardwareBackHandler(close);

  const confirm = () => {
    close();
    onQrReceived(text);
    logClick(ObjectNames.MANUAL_BAG_QR, { enteredQrCode: text });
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
      {/* On Android, a field that shows capitals also changes the code. So the field is invisible, and these
          texts show in capitals what it holds. */}
      <View style={styles.box}>
        <Text aria-hidden ellipsizeMode="head" numberOfLines={1} style={styles.code}>
          {text.slice(0, caret)}
        </Text>
        <View style={styles.caret} />
        <Text aria-hidden numberOfLines={1} style={styles.code}>
          {text.slice(caret ?? text.length)}
        </Text>
        <TextInput
          accessibilityLabel={ENTER_BAG_QR_CODE}
          autoCapitalize="none"
          autoComplete="off"
          autoCorrect={false}
          autoFocus
          onChangeText={setText}
          onSelectionChange={({ nativeEvent }) => setCaret(nativeEvent.selection.end)}
          style={styles.input}
          testID={TEST_IDS.ENTER_QR_CODE_INPUT}
          value={text}
        />
      </View>
    </BottomConfirmationPrompt>
  );
}

const styles = StyleSheet.create({
  sheet: { height: 216 },
  content: { alignItems: 'stretch' },
  title: { ...typographyStyles.XTextBold, color: Colors.DarkBlue },
  box: {
    alignItems: 'center',
    borderColor: Colors.GREY_C,
    borderRadius: 6,
    borderWidth: 1,
    flexDirection: 'row',
    height: 48,
    marginTop: 16,
    paddingHorizontal: 12,
  },
  code: {
    ...typographyStyles.largeTextMedium,
    ...typographyStyles.uppercase,
    color: Colors.DarkBlue,
    flexShrink: 1,
  },
  caret: { backgroundColor: Colors.DarkBlue, height: 20, width: 1 },
  input: {
    ...StyleSheet.absoluteFill,
    ...typographyStyles.largeTextMedium,
    opacity: 0,
    paddingHorizontal: 12,
  },
});
