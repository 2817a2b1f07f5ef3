import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { getFocusedField } from '@/platform/focusedField';

type Field = ReturnType<typeof getFocusedField>;

/**
 * Gives the focus back to the field that had it before the sheet came up, as a rule the scanner's, unless a
 * field outside the sheet has taken it meanwhile. The result goes to the view around the sheet's content.
 */
export function useFocusReturn(isUp: boolean) {
  const [wasUp, setWasUp] = useState(false);
  const fieldBefore = useRef<Field>(null);
  const fieldInside = useRef<Field>(null);
  // Fields of the sheet may take the focus as soon as they are drawn, so an effect would look too late.
  if (isUp !== wasUp) {
    setWasUp(isUp);
    if (isUp) fieldBefore.current = getFocusedField();
  }

  useEffect(() => {
    if (!isUp) return;
    // The keyboard of a field that the sheet covers would only take the sheet's room.
    const focused = getFocusedField();
    if (Keyboard.isVisible() && focused === fieldBefore.current && focused !== fieldInside.current)
      Keyboard.dismiss();
    return () => {
      const field = getFocusedField();
      if (field && field !== fieldInside.current) return;
      if (field) Keyboard.dismiss();
      fieldBefore.current?.focus();
    };
  }, [isUp]);

  return {
    onFocus() {
      fieldInside.current = getFocusedField();
    },
  };
}
