import type { Ref, RefObject } from 'react';
import type { TextInput } from 'react-native';

/** In the browser `handheld.web.ts` sees to this: only a tap on another text field moves the focus. */
export const useTapProofField = (field: RefObject<TextInput | null>): Ref<TextInput> => field;
