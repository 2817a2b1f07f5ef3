import { createElement, useState } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';
import type { DatePickerProps } from './datePickerTypes';
import { ModalWindow } from './ModalWindow';

export type * from './datePickerTypes';

const two = (value: number) => String(value).padStart(2, '0');
const toText = (date: Date) => `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;

/** A date dialog around the browser's own date field; it opens when drawn. */
export function DatePicker({ date, minimumDate, maximumDate, onChange, testID }: DatePickerProps) {
  const [text, setText] = useState(toText(date));
  const chosen = new Date(`${text}T00:00:00`);
  const isAllowed =
    !Number.isNaN(chosen.getTime()) &&
    (!minimumDate || text >= toText(minimumDate)) &&
    (!maximumDate || text <= toText(maximumDate));
  const dismiss = () => onChange({ type: 'dismissed' });
  return (
    <ModalWindow animationType="none" onRequestClose={dismiss} transparent visible>
      <View style={styles.backdrop}>
        <View style={styles.dialog} testID={testID}>
          {createElement('input', {
            type: 'date',
            'aria-label': 'Date',
            value: text,
            min: minimumDate && toText(minimumDate),
            max: maximumDate && toText(maximumDate),
            onChange: (event: { target: { value: string } }) => setText(event.target.value),
            style: { font: 'inherit', fontSize: 18, padding: 10 },
          })}
          <View style={styles.buttons}>
            <Pressable role="button" style={styles.button} onPress={dismiss}>
              <Text>CANCEL</Text>
            </Pressable>
            <Pressable
              role="button"
              style={[styles.button, !isAllowed && styles.disabled]}
              disabled={!isAllowed}
              onPress={() => onChange({ type: 'set' }, chosen)}
            >
              <Text>OK</Text>
            </Pressable>
          </View>
        </View>
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, justifyContent: 'center', alignItems: 'center', backgroundColor: '#0008' },
  dialog: { width: 280, padding: 20, gap: 16, borderRadius: 8, backgroundColor: '#fff' },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 12 },
  button: { padding: 12 },
  disabled: { opacity: 0.4 },
});
