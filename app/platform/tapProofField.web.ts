import type { Ref, RefObject } from 'react';
import type { TextInput } from 'react-native';

/** In the browser no tap moves the focus: `handheld.web.ts` sees to that. */
export const useTapProofField = (field: RefObject<TextInput | null>): Ref<TextInput> => field;
