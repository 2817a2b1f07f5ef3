import { useEffect, useRef } from 'react';
import type { TextInput } from 'react-native';

/** How often a text field has got the focus. The scanner's own field doesn't count: others may take it over. */
let focusCount = 0;

/**
 * Gives a text field the focus `delayInMs` after `isWanted` turns true, when what it lies on has come up. If the
 * worker has chosen another text field by then, that one keeps it, or the rest of its text would land here.
 */
export function useLateFocus(isWanted: boolean, delayInMs: number) {
  const field = useRef<TextInput>(null);
  useEffect(() => {
    if (!isWanted) return;
    const countBefore = focusCount;
    const timer = setTimeout(() => {
      if (focusCount === countBefore) field.current?.focus();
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
