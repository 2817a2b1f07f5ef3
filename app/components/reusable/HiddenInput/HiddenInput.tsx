import { memo, useEffect, useLayoutEffect, useRef, useState } from 'react';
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

interface ScannerFieldProps extends Pick<TextInputProps, 'testID' | 'value'> {
  /** Gets the field's whole text, and when it was typed: a busy app hears of it much later. */
  onType: (text: string, at: number) => void;
}

/** The scanner types into the field that has the focus, so the field takes it back when its screen returns. */
function ScannerField({ onType, ...props }: ScannerFieldProps) {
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
  /** What was handed over and may still stand there, and from when on it surely doesn't. */
  const last = useRef({ text: '', emptyFrom: 0 });
  const [drawn, draw] = useState(last.current);
  // Only now is the device told to empty the field, however long the last code kept the app busy.
  useLayoutEffect(() => {
    drawn.emptyFrom = performance.now() + EMPTIED_WITHIN_MS;
  }, [drawn]);
  return {
    /** To be called at every change: finds out whether the last code still stands before the text. */
    look(text: string, at: number) {
      const { text: before, emptyFrom } = last.current;
      const isStillThere = text !== before && text.startsWith(before) && at < emptyFrom;
      // As long as further keys come in, the device leaves the field alone.
      last.current = { text: isStillThere ? before : '', emptyFrom: Number.POSITIVE_INFINITY };
    },
    /** Gives what is new in the field's text, which counts as handed over from here on. */
    take(text: string) {
      const scanned = text.slice(last.current.text.length);
      last.current = { text, emptyFrom: Number.POSITIVE_INFINITY };
      draw(last.current);
      return scanned;
    },
  };
}

/** Collects what the scanner types and hands it over after a pause. */
export function HiddenInput({ onScanned }: ScannerInputProps) {
  const [text, setText] = useState('');
  const typed = useRef({ text: '', at: 0 });
  const handedOver = useHandedOver();
  const latest = useLatest(onScanned);
  const handOver = () => {
    if (!typed.current.text) return;
    const scanned = handedOver.take(typed.current.text);
    typed.current.text = '';
    setText('');
    latest.current(scanned);
  };
  useDebouncedEffect(handOver, SCAN_PAUSE_IN_MS, [text]);
  const onType = (changed: string, at: number) => {
    // The app may have been too busy to notice the pause.
    if (at - typed.current.at >= SCAN_PAUSE_IN_MS) handOver();
    handedOver.look(changed, at);
    typed.current = { text: changed, at };
    setText(changed);
  };
  return <ScannerField onType={onType} testID="hiddenInputTextVal" value={text} />;
}

/** Hands over every change of the field as one scan: the scanner puts a whole code in at once. */
export const HiddenInputWithoutDebounce = memo(function HiddenInputWithoutDebounce({
  onScanned,
}: ScannerInputProps) {
  const handedOver = useHandedOver();
  const onType = (text: string, at: number) => {
    if (!text) return;
    handedOver.look(text, at);
    onScanned(handedOver.take(text));
  };
  return <ScannerField onType={onType} testID="hiddenInputWithoutDebounceTextVal" value="" />;
});

const styles = StyleSheet.create({
  // From Android 9 on a view without size can't hold the focus.
  field: { height: 1, left: 0, opacity: 0, padding: 0, position: 'absolute', top: 0, width: 1 },
});
