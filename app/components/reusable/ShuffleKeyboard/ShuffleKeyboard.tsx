import { memo, useEffect, useMemo } from 'react';
import { Animated, Keyboard, Text, TouchableOpacity, View } from 'react-native';
import { shouldUseNativeDriver, slideFrom, useProgress } from '@/components/reusable/animations';
import { TEST_IDS } from '@/components/reusable/testIds';
import { useClearOfToast } from '@/components/theme/toastPlace';
import { TEXTS } from '@/core/texts/texts';
import { getShuffledKeyboardNumpadLayout } from '@/core/utils/numberUtils';
import { takesRepeats } from '@/platform/strayPress';
import { BackKeyIcon, EnterKeyIcon } from './KeyIcons';
import { SHUFFLE_KEYBOARD_HEIGHT, styles } from './ShuffleKeyboard.styles';

export { SHUFFLE_KEYBOARD_HEIGHT };

const SLIDE_IN_MS = 255;
const HIDDEN_OFFSET = 500;
const TEST_ID = TEST_IDS.SHUFFLE_NUMERIC_KEYBOARD;

export interface ShuffleKeyboardProps {
  onKeyPress: (digit: string) => void;
  onBackPress: () => void;
  onSubmit: () => void;
  /** Slides the keypad away. */
  dismissKeyboard?: boolean;
  disableShuffle?: boolean;
}

/** The app's own numeric keypad, for fields that keep the system keyboard closed. It holds no text. */
export const ShuffleKeyboard = memo(function ShuffleKeyboard({
  onKeyPress,
  onBackPress,
  onSubmit,
  dismissKeyboard = false,
  disableShuffle,
}: ShuffleKeyboardProps) {
  const clearOfToast = useClearOfToast();
  const rows = useMemo(() => getShuffledKeyboardNumpadLayout(disableShuffle), [disableShuffle]);
  const progress = useProgress(!dismissKeyboard, {
    upInMs: SLIDE_IN_MS,
    useNativeDriver: shouldUseNativeDriver(),
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: it runs whenever the keypad comes or goes
  useEffect(() => {
    // Without an open keyboard this would only take the focus from the field that the keypad types into.
    if (Keyboard.isVisible()) Keyboard.dismiss();
  }, [dismissKeyboard]);

  const renderKey = (label: string) => {
    const key =
      label === TEXTS.BACK
        ? { testID: TEST_ID.BACK, name: 'Delete', onPress: onBackPress, face: <BackKeyIcon /> }
        : label === TEXTS.ENTER
          ? { testID: TEST_ID.SUBMIT, name: 'Enter', onPress: onSubmit, face: <EnterKeyIcon /> }
          : {
              testID: TEST_ID.NUMS,
              name: label,
              onPress: () => onKeyPress(label),
              face: <Text style={styles.digit}>{label}</Text>,
            };
    return (
      <TouchableOpacity
        accessibilityLabel={key.name}
        accessibilityRole="keyboardkey"
        activeOpacity={0.4}
        key={label}
        onPress={key.onPress}
        style={styles.key}
        testID={key.testID}
      >
        {key.face}
      </TouchableOpacity>
    );
  };

  return (
    <Animated.View
      aria-hidden={dismissKeyboard}
      ref={clearOfToast}
      style={[styles.keypad, { transform: [{ translateY: slideFrom(progress, HIDDEN_OFFSET) }] }]}
      testID={TEST_ID.KEYBOARD}
    >
      <View ref={takesRepeats} style={styles.keys}>
        {rows.map((row, index) => (
          <View key={index} style={styles.row} testID={TEST_ID.NUMS_ROW}>
            {row.map(renderKey)}
          </View>
        ))}
      </View>
    </Animated.View>
  );
});
