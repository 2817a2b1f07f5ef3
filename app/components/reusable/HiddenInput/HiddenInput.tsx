import { memo, type RefObject, useEffect, useRef, useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { useIsFocusedWrapper } from '@/core/navigation/navigationService';
import { useDebouncedEffect } from '@/core/utils/timerHooks';
import { useTapProofField } from '@/platform/tapProofField';

const SCAN_PAUSE_IN_MS = 500;

interface ScannerInputProps {
  /** Gets each scan exactly as the scanner typed it. */
  onScanned: (text: string) => void;
}

/** The scanner types into the field that has the focus, so the field takes it back when its screen returns. */
function ScannerField({ field, ...props }: TextInputProps & { field: RefObject<TextInput | null> }) {
  const ref = useTapProofField(field);
  const isFocused = useIsFocusedWrapper();
  useEffect(() => {
    if (isFocused) field.current?.focus();
  }, [isFocused, field]);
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

/** Collects what the scanner types and hands it over after a pause. */
export function HiddenInput({ onScanned }: ScannerInputProps) {
  const field = useRef<TextInput>(null);
  const [text, setText] = useState('');
  useDebouncedEffect(
    () => {
      if (!text) return;
      setText('');
      onScanned(text);
    },
    SCAN_PAUSE_IN_MS,
    [text],
  );
  return <ScannerField field={field} onChangeText={setText} testID="hiddenInputTextVal" value={text} />;
}

/** Hands over every change of the field as one scan: the scanner puts a whole code in at once. */
export const HiddenInputWithoutDebounce = memo(function HiddenInputWithoutDebounce({
  onScanned,
}: ScannerInputProps) {
  const field = useRef<TextInput>(null);
  const onChangeText = (text: string) => {
    if (!text) return;
    onScanned(text);
    field.current?.clear();
  };
  return (
    <ScannerField
      field={field}
      onChangeText={onChangeText}
      testID="hiddenInputWithoutDebounceTextVal"
      value=""
    />
  );
});

const styles = StyleSheet.create({
  // From Android 9 on a view without size can't hold the focus.
  field: { height: 1, left: 0, opacity: 0, padding: 0, position: 'absolute', top: 0, width: 1 },
});
