import { type Ref, type RefObject, useCallback, useEffect } from 'react';
import { TextInput } from 'react-native';

interface Register {
  isTextInput(field: TextInput): boolean;
  unregisterInput(field: TextInput | null): void;
}

const textFields: Register =
  // biome-ignore lint/suspicious/noReactNativeDeepImports: it has no public name; a test notices when it moves.
  require('react-native/Libraries/Components/TextInput/TextInputState').default;

/**
 * The `ref` for a field without keyboard that must keep the focus whatever is tapped. Up to Android 10 a list
 * takes any focused text field for an open keyboard: it swallows the next tap and blurs the field. So the
 * field is removed from React Native's register of text fields, and lists leave it alone.
 */
export function useTapProofField(field: RefObject<TextInput | null>): Ref<TextInput> {
  // A field is entered in the register after it is mounted, and again with its ref after each change of its text.
  useEffect(() => textFields.unregisterInput(field.current), [field]);
  return useCallback(
    (input: TextInput | null) => {
      field.current = input;
      if (!input || !textFields.isTextInput(input)) return;
      textFields.unregisterInput(input);
      // The field's own `focus` and `blur` work only while it is in the register.
      input.focus = () => TextInput.State.focusTextInput(field.current ?? undefined);
      input.blur = () => TextInput.State.blurTextInput(field.current ?? undefined);
    },
    [field],
  );
}
