import { useEffect, useRef } from 'react';
import { Keyboard, View, type ViewProps } from 'react-native';
import { getFocusedField } from '@/platform/focusedField';

interface HeldFormProps extends ViewProps {
  isSending: boolean;
}

/** Locks a form while it is being sent: nothing inside takes a touch, or a key from a keyboard still open. */
export function HeldForm({ isSending, ...view }: HeldFormProps) {
  const fieldInside = useRef<ReturnType<typeof getFocusedField>>(null);
  useEffect(() => {
    // A scanner's field beside the form keeps the focus.
    if (isSending && getFocusedField() === fieldInside.current) Keyboard.dismiss();
  }, [isSending]);
  return (
    // Without `collapsable={false}` Android detaches all that is inside, and attaches it again, at each
    // change of `pointerEvents`.
    <View
      {...view}
      collapsable={false}
      onFocus={() => {
        fieldInside.current = getFocusedField();
      }}
      pointerEvents={isSending ? 'none' : 'auto'}
    />
  );
}
