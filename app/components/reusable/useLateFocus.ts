import { useEffect, useRef } from 'react';
import { Keyboard, Platform, type TextInput } from 'react-native';

/**
 * Android opens no keyboard for a field of a window that hasn't got the system's focus yet. After this time it has, and
 * a keyboard that did come is open.
 */
const KEYBOARD_IS_OPEN_AFTER_MS = 500;

/** How often a text field has got the focus. The scanner's own field doesn't count: others may take it over. */
let focusCount = 0;

/** Choosing the field anew asks for the keyboard once more. */
function openKeyboard(field: TextInput | null) {
  if (Keyboard.isVisible() || !field?.isFocused()) return;
  field.blur();
  field.focus();
}

/**
 * Gives a text field the focus `delayInMs` after `isWanted` turns true, when what it lies on has come up. If the
 * worker has chosen another text field by then, that one keeps it, or the rest of its text would land here.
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
