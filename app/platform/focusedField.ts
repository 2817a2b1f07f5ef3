import { TextInput } from 'react-native';

/** The text field that takes what is typed or scanned now. */
export const getFocusedField = (): { focus(): void } | null =>
  TextInput.State.currentlyFocusedInput() ?? null;
