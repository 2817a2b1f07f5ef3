import { useState } from 'react';
import { extractNumbers } from './numberUtils';

/**
 * The text of a field whose owner takes only whole numbers. A point or a minus stays in the field, so that the owner
 * refuses the digits after it. If it were dropped, 2.5 typed key by key would become 25.
 */
export function useWholeNumberField(value: string, onChange: (text: string) => void) {
  const [typed, setTyped] = useState('');
  const endsInSign = /\D$/.test(typed) && Number(typed.slice(0, -1)) === Number(value);
  return {
    text: endsInSign ? typed : value,
    onType(text: string) {
      const isShown = /^\d*\D?$/.test(text);
      if (isShown) setTyped(text);
      onChange(isShown ? extractNumbers(text) : text);
    },
    dropSign: () => setTyped(''),
  };
}
