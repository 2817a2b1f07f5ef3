import { useState } from 'react';

/** As many characters as the shortest barcodes of products have. Nobody types so many keys at once. */
const SHORTEST_SCAN = 8;

/** Whether a field's text was changed by the scanner, which types into whichever field has the focus, in one go. */
export const isScan = (changed: string, before: string) =>
  changed.length >= SHORTEST_SCAN && changed.length > before.length + 1;

const NO_NUMBER = String(Number.NaN);

export interface NumberRules {
  /** How many decimals the number may have. Without it the field takes any text. */
  decimals?: number;
  /** A typed number above it is shown as refused. */
  limit?: number;
}

interface NumberField extends NumberRules {
  value?: string;
  onChange?: (text: string) => void;
}

/** The number as the app writes it: "5" for "05", "12.5" for "12,5". */
function readNumber(text: string, decimals: number) {
  if (text === '') return text;
  const pattern = decimals > 0 ? new RegExp(`^\\d*[.,]?\\d{0,${decimals}}$`) : /^\d+$/;
  return pattern.test(text) ? String(Number(`0${text.replace(',', '.')}`)) : NO_NUMBER;
}

interface Typed {
  text: string;
  /** The `value` that the screen gave in answer to the text. While it gives no other, the text stays in sight. */
  answer?: string;
}

/**
 * The text of a field for a number. All that was typed stays in sight, even a wrong key: if the point of 2.5
 * were dropped, 25 would be left. `onChange` gets the number, also one above the limit, or "NaN" for a text
 * that is no number. The screen keeps that as its `value`, and must not let the worker go on with one that it
 * can't use.
 */
export function useNumberField({ value = '', onChange, decimals, limit = Infinity }: NumberField) {
  const [typed, setTyped] = useState<Typed>();
  if (decimals === undefined) return { text: value, onType: onChange, forget() {}, isRefused: false };

  // `onChange` has told the screen of the text, so this is the first `value` after it.
  if (typed && typed.answer === undefined) setTyped({ ...typed, answer: value });
  const isTyped = typed?.answer === value;
  const text = isTyped ? typed.text : value.replace(NO_NUMBER, '');
  return {
    text,
    isRefused: isTyped && !(Number(readNumber(text, decimals)) <= limit),
    onType(changed: string) {
      if (isScan(changed, text)) return;
      // The 0 that some screens show for an emptied field gives way to the next digit.
      const shown = changed.replace(/^0+(?=\d)/, '');
      setTyped(shown === '' ? undefined : { text: shown });
      onChange?.(readNumber(shown, decimals));
    },
    /** For the button that clears the field. */
    forget: () => setTyped(undefined),
  };
}
