import { memo, useEffect, useRef, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { useIsFocusedWrapper } from '@/core/navigation/navigationService';
import { useDebouncedEffect, useLatest } from '@/core/utils/timerHooks';
import { useTapProofField } from '@/platform/tapProofField';

const SCAN_PAUSE_IN_MS = 500;
/** Drawing a screen takes less, and nobody scans two labels that fast. */
const EMPTIED_WITHIN_MS = 500;

interface ScannerInputProps {
  /** Gets each scan exactly as the scanner typed it. */
  onScanned: (text: string) => void;
}

/** The scanner types into the field that has the focus, so the field takes it back when its screen returns. */
function ScannerField(props: TextInputProps) {
  const field = useRef<TextInput>(null);
  const ref = useTapProofField(field);
  const isFocused = useIsFocusedWrapper();
  useEffect(() => {
    if (isFocused) field.current?.focus();
  }, [isFocused]);
  return (
    <TextInput
      {...props}
      accessibilityLabel="Scanner"
      autoCapitalize="none"
      autoComplete="off"
      autoCorrect={false}
      autoFocus
      blurOnSubmit={false}
      caretHidden
      ref={ref}
      showSoftInputOnFocus={false}
      spellCheck={false}
      style={styles.field}
    />
  );
}

/**
 * The device empties the field only once the screen has been drawn again. A code scanned before that stands behind the
 * last one, which was handed over already.
 */
function useHandedOver() {
  const last = useRef({ text: '', time: 0 });
  return {
    note(text: string) {
      last.current = { text, time: Date.now() };
    },
    cutOff(text: string) {
      const { text: before, time } = last.current;
      const isStillThere =
        text !== before && text.startsWith(before) && Date.now() - time < EMPTIED_WITHIN_MS;
      return isStillThere ? text.slice(before.length) : text;
    },
  };
}

/** Collects what the scanner types and hands it over after a pause. */
export function HiddenInput({ onScanned }: ScannerInputProps) {
  const [text, setText] = useState('');
  const handedOver = useHandedOver();
  const latest = useLatest(onScanned);
  useDebouncedEffect(
    () => {
      if (!text) return;
      setText('');
      handedOver.note(text);
      latest.current(text);
    },
    SCAN_PAUSE_IN_MS,
    [text],
  );
  return (
    <ScannerField
      onChangeText={(changed) => setText(handedOver.cutOff(changed))}
      testID="hiddenInputTextVal"
      value={text}
    />
  );
}

/** Hands over every change of the field as one scan: the scanner puts a whole code in at once. */
export const HiddenInputWithoutDebounce = memo(function HiddenInputWithoutDebounce({
  onScanned,
}: ScannerInputProps) {
  const handedOver = useHandedOver();
  const onChangeText = (text: string) => {
    if (!text) return;
    const scanned = handedOver.cutOff(text);
    handedOver.note(text);
    onScanned(scanned);
  };
  return <ScannerField onChangeText={onChangeText} testID="hiddenInputWithoutDebounceTextVal" value="" />;
});

const styles = StyleSheet.create({
  // From Android 9 on a view without size can't hold the focus.
  field: { height: 1, left: 0, opacity: 0, padding: 0, position: 'absolute', top: 0, width: 1 },
});
