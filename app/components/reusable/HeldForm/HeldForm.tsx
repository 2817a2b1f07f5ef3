import { useEffect, useRef } from 'react';
import { Keyboard, View, type ViewProps } from 'react-native';
import { getFocusedField } from '@/platform/focusedField';

interface HeldFormProps extends ViewProps {
  isSending: boolean;
}

/** Keeps what is being sent as it was sent: nothing inside takes a touch, nor a key from a keyboard that is still open. */
export function HeldForm({ isSending, ...view }: HeldFormProps) {
  const fieldInside = useRef<ReturnType<typeof getFocusedField>>(null);
  useEffect(() => {
    // A scanner's field beside the form keeps the focus.
    if (isSending && getFocusedField() === fieldInside.current) Keyboard.dismiss();
  }, [isSending]);
  return (
    // Android would otherwise detach all that is inside, and attach it again, at each change of `pointerEvents`.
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
