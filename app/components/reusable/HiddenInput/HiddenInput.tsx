import { memo, useEffect, useRef, useState } from 'react';
import { Platform, StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { useIsFocusedWrapper } from '@/core/navigation/navigationService';
import { useDebouncedEffect, useLatest } from '@/core/utils/timerHooks';
import { useTapProofField } from '@/platform/tapProofField';

const SCAN_PAUSE_IN_MS = 500;

interface ScannerInputProps {
  /** Gets each scan exactly as the scanner typed it. */
  onScanned: (text: string) => void;
}

interface ScannerFieldProps extends Pick<TextInputProps, 'testID' | 'value'> {
  /** Gets the field's whole text, and when it was typed: a busy app hears of it much later. */
  onType: (text: string, at: number) => void;
  /** Called when the device has emptied the field. */
  onEmptied: () => void;
}

/** The scanner types into the field that has the focus. So this one takes it back when its screen returns. */
function ScannerField({ onType, onEmptied, ...props }: ScannerFieldProps) {
  const field = useRef<TextInput>(null);
  const typedAt = useRef(0);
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
      onChange={({ timeStamp }) => {
        typedAt.current = timeStamp;
      }}
      onChangeText={(text) => onType(text, typedAt.current)}
      onSelectionChange={({ nativeEvent }) => {
        // The cursor stands behind the text, so at 0 the field is empty.
        if (nativeEvent.selection.end === 0) onEmptied();
      }}
      ref={ref}
      showSoftInputOnFocus={false}
      spellCheck={false}
      style={styles.field}
    />
  );
}

/**
 * The device empties the field a moment after a scan. A scan that comes sooner stands behind the one before,
 * which is cut off here.
 */
function useHandedOver() {
  const handedOver = useRef('');
  return {
    /** Gives what is new in the field's text, and counts it as handed over. */
    take(text: string) {
      const before = handedOver.current;
      // A browser empties the field at once, and doesn't report it.
      handedOver.current = Platform.OS === 'web' ? '' : text;
      const isBehind = text.length > before.length && text.startsWith(before);
      return isBehind ? text.slice(before.length) : text;
    },
    forget() {
      handedOver.current = '';
    },
  };
}

/** Collects what the scanner types and hands it over after a pause. */
export function HiddenInput({ onScanned }: ScannerInputProps) {
  const [text, setText] = useState('');
  const typed = useRef({ text: '', at: 0 });
  const { take, forget } = useHandedOver();
  const latest = useLatest(onScanned);
  const handOver = () => {
    if (!typed.current.text) return;
    const scanned = take(typed.current.text);
    typed.current.text = '';
    setText('');
    latest.current(scanned);
  };
  const endPause = () => {
    // If the texts differ, another key has just come in, and the pause begins anew.
    if (typed.current.text === text) handOver();
  };
  useDebouncedEffect(endPause, SCAN_PAUSE_IN_MS, [text]);
  const onType = (changed: string, at: number) => {
    // The app may have been too busy to notice the pause.
    if (at - typed.current.at >= SCAN_PAUSE_IN_MS) handOver();
    typed.current = { text: changed, at };
    setText(changed);
  };
  return <ScannerField onEmptied={forget} onType={onType} testID="hiddenInputTextVal" value={text} />;
}

/** Hands over every change of the field as one scan: the scanner puts a whole code in at once. */
export const HiddenInputWithoutDebounce = memo(function HiddenInputWithoutDebounce({
  onScanned,
}: ScannerInputProps) {
  const { take, forget } = useHandedOver();
  const onType = (text: string) => {
    if (text) onScanned(take(text));
  };
  return (
    <ScannerField onEmptied={forget} onType={onType} testID="hiddenInputWithoutDebounceTextVal" value="" />
  );
});

const styles = StyleSheet.create({
  // From Android 9 on a view without size can't hold the focus.
  field: { height: 1, left: 0, opacity: 0, padding: 0, position: 'absolute', top: 0, width: 1 },
});
