import { useEffect, useRef } from 'react';
import { Keyboard, Platform, type TextInput } from 'react-native';

/**
 * Android opens no keyboard for a field whose window doesn't have the system's focus yet. After this time the
 * window has it. So if no keyboard is open by then, none will come by itself.
 */
const KEYBOARD_IS_OPEN_AFTER_MS = 500;

/**
 * How often a field with this hook has got the focus. The scanner's hidden field doesn't count: every field
 * may take the focus from it.
 */
let focusCount = 0;

/** Focusing the field again makes Android try once more to open the keyboard. */
function openKeyboard(field: TextInput | null) {
  if (Keyboard.isVisible() || !field?.isFocused()) return;
  field.blur();
  field.focus();
}

/**
 * Gives a text field the focus `delayInMs` after `isWanted` turns true, so that what it lies on can come up
 * first. If the worker has chosen another field with this hook by then, that one keeps the focus. Otherwise
 * the rest of what he types there would land here.
 */
export function useLateFocus(isWanted: boolean, delayInMs: number) {
  const field = useRef<TextInput>(null);
  useEffect(() => {
    if (!isWanted) return;
    const countBefore = focusCount;
    let timer = setTimeout(() => {
      if (focusCount !== countBefore) return;
      field.current?.focus();
      if (Platform.OS !== 'web')
        timer = setTimeout(() => openKeyboard(field.current), KEYBOARD_IS_OPEN_AFTER_MS);
    }, delayInMs);
    return () => clearTimeout(timer);
  }, [isWanted, delayInMs]);
  return {
    field,
    noteFocus() {
      focusCount += 1;
    },
  };
}
